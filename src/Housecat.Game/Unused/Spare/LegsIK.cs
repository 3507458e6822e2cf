/*
 * Corrects both feet in the animator's IK pass. PlaceFeet hands each foot's goal and its state
 * from the previous pass to Place, which casts a ray down, renews the kept pose, moves the goal
 * towards it at limited speeds and returns the new state. That state must be stored again after
 * each pass, or the easing would start over.
 */
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Walking;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// Eases each foot towards where it was last animated near the ground, in the IK pass of the walking layer.
/// </summary>
public sealed class LegsIK : Behaviour
{
    // Metres.
    private const float RayLift = 0.2f;
    private const float RaySlack = 0.1f;

    /// <summary>Per second.</summary>
    private const float WeightRate = 5;

    internal Animator animator;
    internal LayerMask layerMask;

    // Metres.
    internal float raycastDistance;
    internal float legOffset;

    /// <summary>Metres a second.</summary>
    internal float positionChangeSpeed;

    /// <summary>Degrees a second.</summary>
    internal float rotationChangeSpeed;

    /// <summary>The part of the ray within which the ground counts as near.</summary>
    internal float threshold = 0.999f;

    /// <summary>
    /// Null until the first pass, when Place starts from the animated pose at weight zero, so that
    /// the foot doesn't jump.
    /// </summary>
    private Foot? _left;
    private Foot? _right;
    private int _walkingLayer;

    protected override void OnWake() => _walkingLayer = animator.GetLayerIndex(MovementAnimator.WalkingLayer);

    protected override void OnEnable() => animator.OnIkPass += PlaceFeet;

    protected override void OnDisable() => animator.OnIkPass -= PlaceFeet;

    private void PlaceFeet(int layer)
    {
        // Place advances by a whole frame's time on each call, so running it for other layers too
        // would speed up the easing.
        if (layer != _walkingLayer)
            return;
        _left = Place(animator.Goal(LimbGoal.LeftFoot), _left);
        _right = Place(animator.Goal(LimbGoal.RightFoot), _right);
    }

    private Foot Place(IkGoal goal, Foot? last)
    {
        var (figure, seconds, length) = (animator.Transform, Time.DeltaTime, raycastDistance + RaySlack);
        // Kept in the figure's space, so that the kept position travels and turns with the figure.
        // The eased position and both rotations are in world space.
        var local = figure.InverseTransformPoint(goal.Position);
        var foot = last ?? new Foot(local, goal.Rotation, goal.Position, goal.Rotation, 0);

        var isHit = Physics.Raycast(
            goal.Position + Vector3.Up * RayLift,
            Vector3.Down,
            out var hit,
            length,
            layerMask,
            QueryTriggers.Ignore
        );
        // The hit's share of the ray, which is also the weight aimed for. With a raycastDistance
        // of 0.4 the ray is 0.5 long, and a hit at 0.3 gives 0.6. A miss gives 0, which fades the
        // correction out.
        var ratio = isHit ? hit.Distance / length : 0;
        // A miss also passes this test: it renews the rotation but leaves the kept position alone.
        if (ratio < threshold)
            foot = foot with { KeptPosition = isHit ? local : foot.KeptPosition, KeptRotation = goal.Rotation };

        var wanted = figure.TransformPoint(foot.KeptPosition) + Vector3.Up * legOffset;
        goal.Position = Vector3.MoveTowards(foot.Position, wanted, positionChangeSpeed * seconds);
        goal.Rotation = Quaternion.RotateTowards(foot.Rotation, foot.KeptRotation, rotationChangeSpeed * seconds);
        // At 5 a second, a frame of 0.02 seconds moves the weight by at most 0.1, so going from 0
        // to 0.6 takes six frames.
        goal.PositionWeight = goal.RotationWeight = Scalar.MoveTowards(foot.Weight, ratio, WeightRate * seconds);
        return foot with { Position = goal.Position, Rotation = goal.Rotation, Weight = goal.PositionWeight };
    }

    private readonly record struct Foot(
        Vector3 KeptPosition,
        Quaternion KeptRotation,
        Vector3 Position,
        Quaternion Rotation,
        float Weight
    );
}
