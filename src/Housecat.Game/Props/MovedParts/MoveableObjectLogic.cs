using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.MovedParts;

/// <summary>
/// Moves a part between two poses: to the target when its control reaches state 1, and back at state 0.
/// </summary>
public sealed class MoveableObjectLogic : Component
{
    internal PhysicController? _controller;
    internal Transform _visual;
    internal Transform _initialTransform;
    internal Transform _targetTransform;

    /// <summary>Enabled in the initial pose.</summary>
    internal Collider? _initialCollider;

    /// <summary>Enabled in the target pose.</summary>
    internal Collider? _targetCollider;

    private Sequence? _transformSeq;

    public event Action? MovementStarted;
    public event Action? MovementCompleted;

    public Transform Visual => _visual;

    /// <summary>Seconds.</summary>
    public float TransitionDuration { get; set; } = 0.1f;

    /// <summary>Where <see cref="LerpTransform"/> last put it.</summary>
    public float LerpValue { get; private set; }

    /// <summary>Changes as a move starts.</summary>
    public bool IsInInitialPos { get; private set; } = true;

    /// <summary>None if it is there, or on its way, already.</summary>
    public Sequence? MoveToTargetPos() => IsInInitialPos ? Move(toInitial: false) : null;

    /// <summary>None if it is there, or on its way, already.</summary>
    public Sequence? MoveToInitialPos() => IsInInitialPos ? null : Move(toInitial: true);

    /// <summary>Places the part between its poses at once, and leaves the colliders alone.</summary>
    public void LerpTransform(float t)
    {
        LerpValue = Scalar.Clamp01(t);
        _visual.SetPose(
            Vector3.Lerp(_initialTransform.Position, _targetTransform.Position, LerpValue),
            Quaternion.Slerp(_initialTransform.Rotation, _targetTransform.Rotation, LerpValue)
        );
        IsInInitialPos = LerpValue == 0f;
    }

    protected override void OnEnable() => _controller?.OnStateChanged += FollowControl;

    protected override void OnDisable() => _controller?.OnStateChanged -= FollowControl;

    private void FollowControl(PhysicController control, int state, float linearSpeed, float angularSpeed)
    {
        if (state == 1)
            MoveToTargetPos();
        else if (state == 0)
            MoveToInitialPos();
    }

    private Sequence Move(bool toInitial)
    {
        IsInInitialPos = toInitial;
        _initialCollider?.Enabled = toInitial;
        _targetCollider?.Enabled = !toInitial;
        if (_transformSeq is { IsDone: false })
        {
            _transformSeq.Kill();
            MovementCompleted?.Invoke();
        }

        var goal = toInitial ? _initialTransform : _targetTransform;
        return _transformSeq = Tweens
            .Sequence()
            .Append(_visual.TweenPosition(goal.Position, TransitionDuration))
            .Join(_visual.TweenRotation(goal.Rotation, TransitionDuration))
            .OnStart(() => MovementStarted?.Invoke())
            .OnComplete(() => MovementCompleted?.Invoke())
            .For(this);
    }
}
