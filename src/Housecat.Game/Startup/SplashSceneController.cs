using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Application.Services;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Quests.Progress;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Startup;

/// <summary>
/// The start of the game: the logo, the shaders' warm-up behind a loading bar, and the choice of the first scene.
/// </summary>
public sealed class SplashSceneController : LockedCatSceneController
{
    /// <summary>The bar is stretched over a track this wide.</summary>
    public const float LoadingBarWidth = 800f;

    // Shares of the bar. They add up to more than all of it, so that the end is reached briskly.
    private const float StartShare = 0.1f;
    private const float ProgressShare = 0.25f;
    private const float ShadersShare = 0.5f;
    private const float LastShare = 0.33f;

    // Seconds.
    private const float StepTime = 1f;
    private const float LogoFadeTime = 0.3f;
    private const float LogoDelay = 0.5f;
    private const float LogoShownTime = 2.5f;
    private const float LogoGroupDelay = 4f;
    private const float LogoGroupFadeTime = 1f;

    /// <summary>Seconds after the progress has been read.</summary>
    internal float _splashSceneCoolDown;
    internal bool overrideNextScene;
    internal SceneType overridedNextScene;
    internal Panel loadingBarTransform;

    [SetByContent]
    internal float loadingBarFillSpeed = 10f;

    /// <summary>
    /// Collections of materials, one for each shader variant to compile. Without any, the bar never fills.
    /// </summary>
    internal (Material Material, VertexLayout? Layout)[][] shaderVariants;

    /// <summary>Gets the next scene ready while the logo is shown.</summary>
    internal Action<SceneType>? _prepare;
    internal UiGroup logoGroup;
    internal Image logoImage;

    private SaveLoadProgressService _saveLoadProgressService;
    private float _loadingPercentage = StartShare;
    private float _lerpedLoadingPercentage;

    private SceneType NextScene =>
        overrideNextScene ? overridedNextScene
        : _saveLoadProgressService.IsSecretRoomOpened ? SceneType.SecretRoomScene
        : _saveLoadProgressService.IsTutorialEnded ? SceneType.GrannyHouseScene
        : SceneType.TutorialScene;

    public void Construct(SaveLoadProgressService saveLoadProgressService) =>
        _saveLoadProgressService = saveLoadProgressService;

    public void AddLoadingPercentage(float percentage)
    {
        Log.Info($"{_loadingPercentage + percentage}");
        _loadingPercentage = Scalar.Clamp01(_loadingPercentage + percentage);
    }

    protected override void OnStart()
    {
        StartScene();
        // The logo is shown for longer than all of them take, so the bar needn't wait.
        Graphics.WarmsUpGradually = true;
        foreach (var (material, layout) in shaderVariants.SelectMany(collection => collection))
            Graphics.WarmUp(material, layout);
        // By then the first pictures are out.
        if (Runtime.Options.IsRealTime)
            After(StepTime, () => _prepare?.Invoke(NextScene));
        StartRoutine(Splash());
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        _lerpedLoadingPercentage = Scalar.SmoothStep(
            _lerpedLoadingPercentage,
            _loadingPercentage,
            loadingBarFillSpeed * Time.FixedDeltaTime
        );
        var missingWidth = LoadingBarWidth * (1f - Scalar.Clamp01(_lerpedLoadingPercentage));
        loadingBarTransform.AnchoredPosition = loadingBarTransform.AnchoredPosition with { X = -missingWidth / 2f };
        loadingBarTransform.SizeDelta = loadingBarTransform.SizeDelta with { X = -missingWidth };
    }

    private IEnumerator<Wait> Splash()
    {
        yield return Wait.For(ShowLogo());

        _saveLoadProgressService.LoadProgress();
        yield return Wait.Seconds(_splashSceneCoolDown);
        AddLoadingPercentage(ProgressShare);
        yield return Wait.Seconds(StepTime);

        foreach (var _ in shaderVariants)
        {
            AddLoadingPercentage(ShadersShare / shaderVariants.Length);
            yield return Wait.Seconds(StepTime);
        }

        AddLoadingPercentage(LastShare);
        yield return Wait.Until(() => Utilities.Approximately(_lerpedLoadingPercentage, 1f, 0.001f));
        FadeToLoadScene(NextScene);
        Analytics.GameLoaded();
    }

    private Tween ShowLogo()
    {
        logoImage.Alpha = 0f;
        logoImage
            .TweenAlpha(1f, LogoFadeTime)
            .Delayed(LogoDelay)
            .OnComplete(() => logoImage.TweenAlpha(0f, LogoFadeTime).Delayed(LogoShownTime));
        return logoGroup.TweenAlpha(0f, LogoGroupFadeTime).Delayed(LogoGroupDelay);
    }
}
