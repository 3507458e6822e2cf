using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Props.CatHoles;

namespace Housecat.Game.Hud.Notes;

/// <summary>
/// Tells on the black screen between two scenes what has become of the cat, so that nobody takes the game for hung. It
/// stays, on a canvas of its own, until the next scene has been drawn.
/// </summary>
public sealed class DarkSign : Behaviour, ILoadingPicture
{
    /// <summary>The darkness from which it can be seen.</summary>
    private const float Dusk = 0.7f;

    /// <summary>Milliseconds in which each of the lights has had its turn.</summary>
    private const long Round = 1800;

    internal Fader _fader;

    // The last child of each holds its lights, which come and go one after the other.
    internal UiGroup _onItsWay;
    internal UiGroup _asleep;
    internal UiGroup _seeingStars;

    private SceneController? _controller;
    private CatDeathAnimator? _death;
    private SceneLoadingService _sceneLoadingService;
    private bool _hasArrived;

    /// <summary>Since it is being replaced.</summary>
    private Scene? _left;
    private bool _isNextShown;

    Canvas ILoadingPicture.Canvas => Require<Canvas>();

    private bool IsBetweenScenes => !_hasArrived || _controller is { IsLeaving: true };

    public void Construct(SceneLoadingService sceneLoadingService) => _sceneLoadingService = sceneLoadingService;

    void ILoadingPicture.Move()
    {
        foreach (var sign in new ReadOnlySpan<UiGroup>([_onItsWay, _asleep, _seeingStars]))
            if (sign.SceneObject.IsActiveSelf)
                MoveLights(sign);
    }

    protected override void OnEnable() => _sceneLoadingService.OnStartSceneLoading += OutliveScene;

    protected override void OnDisable() => _sceneLoadingService.OnStartSceneLoading -= OutliveScene;

    protected override void OnStart()
    {
        _controller = Scene.Find<SceneController>();
        _death = Scene.Find<CatDeathAnimator>();
        foreach (var pad in Scene.FindAll<FallAsleepPaw>(includeInactive: true))
            pad.OnAsleep += FallAsleep;
        foreach (var way in Scene.FindAll<TransitionButton>(includeInactive: true))
            if (way._isBed)
                way.OnSceneTransitionActivated += _ => FallAsleep();
    }

    protected override void OnFrame()
    {
        if (_left is not null)
        {
            if (_isNextShown)
                End();
            return;
        }

        var journey = Runtime.State<Journey>();
        if (!_hasArrived && _fader.Darkness < Dusk)
            (_hasArrived, journey.Sign) = (true, Fate.OnItsWay);
        if (_death is { IsDead: true })
            journey.Sign = Fate.SeeingStars;

        var alpha = IsBetweenScenes ? Scalar.InverseLerp(Dusk, 1f, _fader.Darkness) : 0f;
        Show(_onItsWay, journey.Sign == Fate.OnItsWay ? alpha : 0f);
        Show(_asleep, journey.Sign == Fate.Asleep ? alpha : 0f);
        Show(_seeingStars, journey.Sign == Fate.SeeingStars ? alpha : 0f);
    }

    /// <summary>The next scene's first picture takes as long as all the rest of its load.</summary>
    protected override void OnBeforeRender() =>
        _isNextShown |= _left is not null && _left != Runtime.Scenes.Active && Runtime.Loop.IsDrawing;

    private static void Show(UiGroup sign, float alpha)
    {
        sign.SceneObject.SetActive(alpha > 0f);
        sign.Alpha = alpha;
        if (alpha == 0f)
            return;

        MoveLights(sign);
    }

    private static void MoveLights(UiGroup sign)
    {
        // By the wall's clock, since the game's own races in the dark.
        var turn = Environment.TickCount64 % Round / (float)Round;
        var lights = sign.Transform.Children[^1].Children;
        for (var i = 0; i < lights.Length; i++)
        {
            var age = Scalar.Repeat(turn - (float)i / lights.Length, 1f);
            lights[i].LocalScale = Vector3.One * MathF.Max(0f, MathF.Sin(age * 1.5f * MathF.PI));
        }
    }

    private void FallAsleep() => Runtime.State<Journey>().Sign = Fate.Asleep;

    private void OutliveScene()
    {
        if (Graphics.IsHeadless)
            return;

        // The key that starts over cuts to black.
        if (_fader.Darkness < Dusk)
            Show(_onItsWay, 1f);
        _left = Runtime.Scenes.Active;
        Runtime.Scenes.Keep(SceneObject);
        Interface.LoadingPicture = this;
    }

    private void End()
    {
        Interface.LoadingPicture = null;
        SceneObject.Destroy();
    }

    private enum Fate
    {
        OnItsWay,
        Asleep,
        SeeingStars,
    }

    /// <summary>It begins in one scene and ends in the next.</summary>
    private sealed class Journey
    {
        public Fate Sign { get; set; }
    }
}
