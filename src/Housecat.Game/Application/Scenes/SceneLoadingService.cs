using Housecat.Engine.Scenes;
using Housecat.Game.Application.Services;

namespace Housecat.Game.Application.Scenes;

/// <summary>Loads scenes by type, and tells the other services when a load starts and ends.</summary>
public sealed class SceneLoadingService : Behaviour, IGlobalInitializable
{
    public const string SplashScreenSceneName = "SplashScene";
    public const string SecretRoomSceneName = "SecretRoomScene";
    public const string TutorialSceneName = "TutorialScene";
    public const string GrannyHouseSceneName = "GrannyHouseScene";
    public const string GrannyGarageSceneName = "GrannyGarageScene";
    public const string OutsideSceneName = "OutsideScene";
    public const string ButcherShopSceneName = "ButcherShopScene";
    public const string WardrobeSceneName = "WardrobeScene";
    public const string MainSceneGrannyName = "MainScene-Granny";
    public const string MainMenuSceneName = "MainMenu";

    /// <summary>
    /// Of tweens. It ends the longest, an engine that is let down into its car, within half a second.
    /// </summary>
    private const float SettlingSpeed = 20f;

    private static readonly Dictionary<SceneType, string> Names = new()
    {
        [SceneType.SplashScene] = SplashScreenSceneName,
        [SceneType.SecretRoomScene] = SecretRoomSceneName,
        [SceneType.TutorialScene] = TutorialSceneName,
        [SceneType.GrannyHouseScene] = GrannyHouseSceneName,
        [SceneType.GrannyGarageScene] = GrannyGarageSceneName,
        [SceneType.OutsideScene] = OutsideSceneName,
        [SceneType.ButcherShopScene] = ButcherShopSceneName,
        [SceneType.WardrobeScene] = WardrobeSceneName,
        [SceneType.MainGrannyScene] = MainSceneGrannyName,
        [SceneType.MainMenu] = MainMenuSceneName,
    };

    /// <summary>The old scene still exists, but the scene types already describe the change.</summary>
    public event Action? OnStartSceneLoading;

    /// <summary>The new scene's objects are awake and have not started yet.</summary>
    public event Action? OnEndSceneLoading;

    /// <summary>The scene that is loaded or being loaded.</summary>
    public SceneType CurrentSceneType { get; private set; } = SceneType.SplashScene;

    public SceneType PreviousSceneType { get; private set; } = SceneType.SplashScene;

    /// <summary>
    /// A new scene is still in the dark, and what earlier visits changed is being changed again. That is no news: the
    /// event hub is silent, nothing makes a noise, whatever starts to move is there at once, and time runs as fast as
    /// it can.
    /// </summary>
    public bool IsSettling
    {
        get;
        internal set
        {
            field = value;
            Tweens.Speed = value ? SettlingSpeed : 1f;
            Runtime.Loop.IsHurried = value;
        }
    }

    /// <summary>Null for a type that has no scene of its own.</summary>
    public static string? NameOf(SceneType type) => Names.GetValueOrDefault(type);

    public void OnInitialize()
    {
        CurrentSceneType = GetCurrentSceneType();
        Runtime.Scenes.OnSceneLoaded += AnnounceEnd;
    }

    /// <summary><see cref="SceneType.None"/> in a scene that the game does not know.</summary>
    public SceneType GetCurrentSceneType() => TypeOf(Scene.Name);

    /// <summary>The one way to change scenes. It begins on the next frame.</summary>
    public void LoadScene(SceneType type)
    {
        if (SceneNameFor(type) is { } name)
            After(0f, () => BeginLoading(name));
    }

    /// <summary>A bare load: it raises no start event, so the services keep the old scene's objects.</summary>
    public SceneLoad? LoadSceneAsync(SceneType type) =>
        SceneNameFor(type) is { } name ? Runtime.Scenes.Load(name) : null;

    protected override void OnDestroy() => Runtime.Scenes.OnSceneLoaded -= AnnounceEnd;

    private static SceneType TypeOf(string name) => Names.FirstOrDefault(scene => scene.Value == name).Key;

    private string? SceneNameFor(SceneType type) => type == SceneType.VoidScene ? Scene.Name : NameOf(type);

    private void BeginLoading(string name)
    {
        // Asked for first: an unknown scene then fails before the services have forgotten this one.
        Runtime.Scenes.Load(name);
        PreviousSceneType = CurrentSceneType;
        CurrentSceneType = TypeOf(name);
        Announce(OnStartSceneLoading);
    }

    private void AnnounceEnd(Scene scene)
    {
        // Only a scene with a controller has a beginning in the dark.
        IsSettling = false;
        Announce(OnEndSceneLoading);
    }

    /// <summary>One failing service must not leave those after it in the wrong scene.</summary>
    private void Announce(Action? handlers)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
            Log.Guard(handler, handler.Target);
    }
}
