using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Application.Scenes;

/// <summary>
/// A scene's visible beginning and end: it comes out of the dark, and goes back into it before the next load.
/// </summary>
public class SceneController : Behaviour
{
    // Seconds.
    private const float ClearTime = 1f;
    private const float DarkenTime = 2f;

    /// <summary>
    /// Half of them for large arrays: the sounds that are made after a load go through a hundred megabytes of those.
    /// </summary>
    private const long UncollectedBytes = 192 << 20;

    /// <summary>Degrees Celsius.</summary>
    public float AtmosphereTemperature;
    public SceneType ThisSceneType;

    /// <summary>Seconds in the dark, while the scene settles.</summary>
    [SetByContent]
    internal float _waitBeforeFadeOut = 3f;

    protected SceneLoadingService _sceneLoadingService;

    private AudioEventSystem _audioEventSystem;
    private Routine? _opening;

    /// <summary>The screen goes dark, and another scene comes.</summary>
    public bool IsLeaving { get; private set; }

    protected Fader Fader => field ??= Scene.Require<Fader>();

    public void Construct(SceneLoadingService sceneLoadingService, AudioEventSystem audioEventSystem)
    {
        _sceneLoadingService = sceneLoadingService;
        _audioEventSystem = audioEventSystem;
    }

    public void StartScene()
    {
        Fader.ApplyStartFaderState();
        _sceneLoadingService.IsSettling = true;
        _opening = After(_waitBeforeFadeOut, Open);
    }

    public void FadeToLoadScene(SceneType type)
    {
        IsLeaving = true;
        Darken();
        After(
            DarkenTime,
            () =>
            {
                _audioEventSystem.StopAllSounds();
                _sceneLoadingService.LoadScene(type);
            }
        );
    }

    public void RestartScene() => FadeToLoadScene(ThisSceneType);

    /// <summary>Goes dark and silent, and stays so.</summary>
    [Uncalled]
    public void FadeOutAll()
    {
        _audioEventSystem.StopAllSounds();
        Darken();
    }

    /// <summary>
    /// No fade, and no start of the load for the services: see <see cref="SceneLoadingService.LoadSceneAsync"/>.
    /// </summary>
    [Uncalled]
    public SceneLoad? FadeToLoadSceneSpecial(SceneType type) => _sceneLoadingService.LoadSceneAsync(type);

    protected override void OnStart() => StartScene();

    private void Open()
    {
        _sceneLoadingService.IsSettling = false;

        if (Runtime.Options.IsRealTime)
            CollectGarbage();
        Fader.FadeOut(ClearTime, 0f);
    }

    /// <summary>
    /// A load leaves more behind than the scene needs. Clearing it away takes as long as a few frames, and now it is
    /// still dark. The next collection waits until so much has been used again, since one right after props are merged
    /// would be seen.
    /// </summary>
    private static void CollectGarbage()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.TryStartNoGCRegion(UncollectedBytes, UncollectedBytes / 2);
    }

    private void Darken()
    {
        // A scene that is left at once must not clear the screen on its way out.
        _opening?.Stop();
        Fader.FadeIn(DarkenTime, 1f);
    }
}
