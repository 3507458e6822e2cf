using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Cranes;

/// <summary>A platform on a rope. Its lever lets it down only once the transistor is mended.</summary>
public sealed class PlatformCraneLogic : Behaviour
{
    /// <summary>The rope's Y scale with the platform up.</summary>
    public const float WoundRope = 0.17832f;
    private const float Overshoot = 1.25f;

    internal PhysicController? _controller;
    internal Transform _platform;
    internal Transform _rope;

    /// <summary>Metres above its own foot: the platform dips no lower, through the floor.</summary>
    [SetByContent]
    internal float _lowest = float.NegativeInfinity;

    internal Transform _initialTransform;
    internal Transform _targetTransform;

    private readonly LoopingSound _movingLoop = new();
    private AudioEventSystem _audioEventSystem;
    private Sequence? _transformSeq;
    private bool _isTransistorFixed;

    /// <summary>Seconds.</summary>
    public float TransitionDuration { get; set; } = 1f;

    /// <summary>Changes as a move starts.</summary>
    public bool IsInInitialPos { get; private set; } = true;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>None if it is there, or on its way, already.</summary>
    public Sequence? MoveToTargetPos() => IsInInitialPos ? Move(_targetTransform, rope: 1f) : null;

    /// <summary>None if it is there, or on its way, already.</summary>
    public Sequence? MoveToInitialPos() => IsInInitialPos ? null : Move(_initialTransform, WoundRope);

    protected override void OnEnable() => _controller?.OnStateChanged += OnLever;

    protected override void OnDisable() => _controller?.OnStateChanged -= OnLever;

    protected override void OnStart() =>
        Scene.Find<TransistorLogic>()?.TransistorFixed += () => _isTransistorFixed = true;

    private void OnLever(PhysicController lever, int state, float linearSpeed, float angularSpeed)
    {
        if (state == 1 && _isTransistorFixed)
            MoveToTargetPos();
        else if (state == 0)
            MoveToInitialPos();
    }

    private void StayAboveFloor()
    {
        var lowest = Transform.Position.Y + _lowest;
        if (_platform.Position.Y < lowest)
            _platform.Position = _platform.Position.WithY(lowest);
    }

    private Sequence Move(Transform goal, float rope)
    {
        IsInInitialPos = !IsInInitialPos;
        _transformSeq?.Kill();
        _movingLoop.FadeOut();
        return _transformSeq = Tweens
            .Sequence()
            .Append(_platform.TweenPosition(goal.Position, TransitionDuration).Eased(Ease.InOutBack, Overshoot))
            .Join(_platform.TweenRotation(goal.Rotation, TransitionDuration))
            .Join(_rope.TweenScaleY(rope, TransitionDuration).Eased(Ease.InOutBack, Overshoot))
            .OnStart(() => _movingLoop.Play(_audioEventSystem.MovingPlatformLoop, _platform))
            .OnUpdate(StayAboveFloor)
            .OnComplete(_movingLoop.FadeOut)
            .For(this);
    }
}
