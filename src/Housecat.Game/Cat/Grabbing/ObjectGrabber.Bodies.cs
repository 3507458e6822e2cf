using Housecat.Engine.Scenes;
using Housecat.Game.Batching.Groups;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Grabbing;

// What holding does to the prop's physics.
public sealed partial class ObjectGrabber
{
    /// <summary>Metres above the paws' rig, for the props that ask to be lifted when let go.</summary>
    internal float ungrabYPos = 0.3f;

    /// <summary>What a prop must not be let go behind, since a held one passes through everything.</summary>
    internal LayerMask _wallMask;

    private Carrier Carrier => field ??= GetInParent<Carrier>()!;

    /// <summary>Holds the prop's bodies still and out of all collisions, or lets them move and collide.</summary>
    public void ChangeKinetamicGrabbedObject(bool state)
    {
        if (GrabbedObject?.SurfaceMarker is not { } marker)
            return;

        var excluded = state ? LayerMask.All : LayerMask.None;
        foreach (var body in marker.SurfaceRigidbodies)
        {
            if (body.Get<StableGrabPhysicTag>() is null)
                body.IsKinematic = state;
            body.ExcludedLayers = excluded;
        }

        if (marker.SurfaceRigidbodies.Length > 0)
            return;
        foreach (var link in marker.SurfaceArticulationbodies)
            if (link.Get<StableGrabPhysicTag>() is null)
                link.ExcludedLayers = excluded;
    }

    private static void Place(GrabbableObject held, Vector3 position, Quaternion rotation)
    {
        held.Transform.SetPose(position, rotation);
        if (held.SurfaceMarker.SurfaceArticulationbodies is [var link, ..])
        {
            if (link.IsRoot)
                link.TeleportRoot(link.Transform.Position, link.Transform.Rotation);
            link.Velocity = link.AngularVelocity = Vector3.Zero;
        }

        if (held.SurfaceMarker.SurfaceRigidbodies is [var body, ..])
        {
            (body.Position, body.Rotation) = (body.Transform.Position, body.Transform.Rotation);
            body.Velocity = body.AngularVelocity = Vector3.Zero;
        }
    }

    internal static void UpdateBatchingObjectStatus(GrabbableObject held, bool canBatch)
    {
        foreach (var element in held.GetAllInChildren<IManagedBatchBehaviour>(includeInactive: true))
            element.SetBatchingState(canBatch);
    }

    private void SeizeBodies(GrabbableObject held)
    {
        Carrier.Take(held.SurfaceMarker);
        ChangeKinetamicGrabbedObject(true);
        UpdateBatchingObjectStatus(held, canBatch: false);
        if (held.SurfaceMarker.SurfaceArticulationbodies is [var link, ..])
            link.IsImmovable = true;
    }

    private void FreeBodies(GrabbableObject held)
    {
        var position = held.Transform.Position + OutOfWalls(held.SurfaceMarker);
        if (held.useHighestUngrabPosition)
            position.Y = MathF.Max(position.Y, _playerAnimator.Transform.Position.Y + ungrabYPos);

        ChangeKinetamicGrabbedObject(false);
        UpdateBatchingObjectStatus(held, canBatch: true);
        if (held.SurfaceMarker.SurfaceArticulationbodies is [var link, ..])
            link.IsImmovable = false;
        Place(held, position, held.Transform.Rotation);
        Carrier.LetGo(held.SurfaceMarker);
    }

    /// <summary>A prop still on its way to the paw may be round a corner, and is left where it is.</summary>
    private Vector3 OutOfWalls(SurfaceMarker held) =>
        grabProgress >= 1f && Graphics.MainCamera is { } camera
            ? new DropClearance(Physics, _wallMask).ShiftFor(held, camera.Transform.Position)
            : Vector3.Zero;
}
