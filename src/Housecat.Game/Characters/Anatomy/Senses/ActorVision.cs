using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Characters.Anatomy.Senses;

/// <summary>Answers whether the actor can see a point.</summary>
public sealed class ActorVision : ActorModule
{
    /// <summary>Metres along the ground. Whatever is this near the head is noticed, even behind it.</summary>
    internal float nearRadius = 0.4f;
    internal LayerMask obstacleLayers;

    /// <summary>The cosine of half the view angle.</summary>
    internal float viewAngleDot = 0.3f;
    internal float maxDistance;

    /// <summary>Lines of sight start at each of these, parallel to the one from the head.</summary>
    internal Transform[] raycastPoints = [];

    private ActorRagdoll? _ragdoll;

    public Vector3 HeadPosition => _ragdoll?.Rig.Head.Position ?? Vector3.Zero;

    public static bool IsCirclesIntersectsXZ(Vector3 centre1, float radius1, Vector3 centre2, float radius2) =>
        Ground.Distance(centre1, centre2) <= radius1 + radius2;

    public void Construct(ActorRagdoll ragdoll) => _ragdoll = ragdoll;

    public bool IsInFov(Vector3 target, bool useRaycast) => IsInFov(target, maxDistance, useRaycast, out _);

    public bool IsInFov(Vector3 target, float maxDistance, bool useRaycast, out float viewDot)
    {
        var toTarget = target - HeadPosition;
        viewDot = Ground.Alignment(_ragdoll!.Rig.HeadPivot.Forward, toTarget);
        return toTarget.Length() <= maxDistance && viewDot >= viewAngleDot && (!useRaycast || HasClearLine(toTarget));
    }

    public bool IsInFovOrNear(Vector3 target, float radius, bool useRaycast) =>
        IsInFovOrNear(target, radius, maxDistance, useRaycast);

    public bool IsInFovOrNear(Vector3 target, float radius, float maxDistance, bool useRaycast) =>
        IsCirclesIntersectsXZ(HeadPosition, nearRadius, target, radius)
        || IsInFov(target, maxDistance, useRaycast, out _);

    private bool HasClearLine(Vector3 toTarget)
    {
        foreach (var point in raycastPoints)
            if (!Physics.Linecast(point.Position, point.Position + toTarget, obstacleLayers, QueryTriggers.Ignore))
                return true;
        return false;
    }
}
