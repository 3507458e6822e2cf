using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// Sets each foot on the ground under it, tilted as the ground is under its toes. It goes beside the animator.
/// </summary>
public sealed class IKFootPlacement : Behaviour
{
    /// <summary>Metres above the foot at which the rays start.</summary>
    private const float RayLift = 0.1f;

    internal Transform toeLeft;
    internal Transform toeRight;
    internal LayerMask layerMask;

    // Metres.
    internal float DistanceToGround;
    internal float ToeDistanceToGround;
    internal float ColliderOffset;

    private Vector3 _leftForward;
    private Vector3 _rightForward;

    private Animator Animator => field ??= Require<Animator>();

    protected override void OnEnable()
    {
        _leftForward = _rightForward = Transform.Forward;
        Animator.OnIkPass += PlaceFeet;
    }

    protected override void OnDisable() => Animator.OnIkPass -= PlaceFeet;

    private void PlaceFeet(int layer)
    {
        Place(Animator.Goal(LimbGoal.LeftFoot), toeLeft, ref _leftForward);
        Place(Animator.Goal(LimbGoal.RightFoot), toeRight, ref _rightForward);
    }

    /// <param name="forward">Taken while the foot is in the air, so that a planted foot doesn't swivel.</param>
    private void Place(IkGoal foot, Transform toe, ref Vector3 forward)
    {
        foot.PositionWeight = foot.RotationWeight = 1;
        if (FindGround(foot.Position, DistanceToGround, out var ground))
            foot.Position = ground.Point + Vector3.Up * ColliderOffset;
        else
            forward = Transform.Forward;

        if (FindGround(toe.Position, ToeDistanceToGround, out ground))
            foot.Rotation = Quaternion.LookRotation(forward, ground.Normal);
    }

    private bool FindGround(Vector3 point, float distance, out RaycastHit hit) =>
        Physics.Raycast(point + Vector3.Up * RayLift, Vector3.Down, out hit, distance, layerMask, QueryTriggers.Ignore);
}
