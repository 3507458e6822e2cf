/*
 * Grows a strand one body at a time and takes it apart again. Grow calls AddChain when a body is
 * due; TakeBody draws one from the pool and sets it up, Join ties it to the body before, and
 * SpawnShape makes the skin between the two. The list chains holds the newest body first, and
 * while the strand grows that one alone is kinematic. Dismantle undoes all this and needs the
 * lists and pools as they were when the strand was built.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Trash;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Mincers;

// Adding bodies, and giving them all back.
public sealed partial class ExtrudedTube
{
    private const float BodyMass = 0.1f;
    private const float BodyDrag = 1f;

    /// <summary>Degrees that each joint bends either way.</summary>
    internal float angleLimit;

    [SetByContent]
    internal float colliderRadius = 0.025f;
    internal Vector3 colliderCenter = new(0f, -0.0025f, 0f);
    /// <summary>
    /// Bodies lie on this layer while the strand grows, and move to extrudeFinishLayer when
    /// DelayedDisableKinematic frees them.
    /// </summary>
    internal int extrudeProcessLayer = GameLayers.Extruding;
    internal int extrudeFinishLayer = GameLayers.Dynamic;

    private readonly List<SceneObject> usedTrashFxes = [];

    /// <summary>
    /// Gives up the whole strand if a second body falls due before the nozzle has been pressed for
    /// long enough. Otherwise it adds a body, then decides whether the strand is complete. If the
    /// feed stops after one body, growth goes on until there are three, enough for a first and a
    /// last skin.
    /// </summary>
    private void AddChain()
    {
        SurfacesInTube.AddRange((extruder.BlendSurfaces ?? []).Except(SurfacesInTube));
        if (chains.Count > 0 && !extruder.CanCreateTube)
        {
            UnChainTube();
            return;
        }

        var chain = TakeBody();
        if (chains is [var previous, ..])
        {
            // SpawnShape counts the bodies already in the list, so this has to come before the
            // Insert below.
            chain = chain with { Joint = Join(chain.Rigidbody, previous.Rigidbody), Shape = SpawnShape() };
            // The older body now hangs from the joint, while the new one is carried along by the
            // tube.
            previous.Rigidbody.IsKinematic = false;
        }
        chains.Insert(0, chain);

        // One body more would be its own first, taken back from it.
        if ((IsFed || chains.Count <= 2) && chains.Count < blenderProductsPool._tags.Length)
            return;
        IsFed = IsExtrude = false;
        _ending = StartRoutine(DelayedDisableKinematic());
    }

    private Chain TakeBody()
    {
        var tag = blenderProductsPool.GetChain();
        // Another strand may still own this body. It has to let go before the body is set up here,
        // or its Dismantle would later send the body back to the pool from the middle of this
        // strand.
        extruder.Reclaim(tag, this);
        UsedBlenderProductTags.Add(tag);
        tag.Transform.SetParent(Transform);
        tag.Transform.SetPose(extruder.Transform.Position, extruder.Transform.Rotation);
        tag.SceneObject.Layer = SceneObject.Layer;
        tag.SceneObject.SetActive(true);
        if (trashFxPool is not null && SurfacesInTube.Exists(food => food.Surface.Get<TrashTag>() is not null))
            usedTrashFxes.Add(Fasten(trashFxPool.GetFx().Transform, tag.Transform));

        // Static and not grabbable until BecomeFood, so the mouth cannot take a strand that is
        // still coming out.
        var (body, marker, capsule) = (
            tag.Require<Rigidbody>(),
            tag.Require<SurfaceMarker>(),
            tag.GetInChildren<CapsuleCollider>()!
        );
        (marker.SurfaceType, marker.CanBeMouthGrabbed) = (SurfaceType.Static, false);
        (body.IsKinematic, body.Mass, body.LinearDrag, body.AngularDrag) = (true, BodyMass, BodyDrag, BodyDrag);
        (capsule.Direction, capsule.Centre, capsule.Radius, capsule.Height) = (
            Axis.Z,
            colliderCenter,
            colliderRadius,
            createDistance
        );
        (capsule.Material, capsule.SceneObject.Layer) = (shapeData.physicMaterial, extrudeProcessLayer);
        // Capsules of radius 0.025 are 0.05 across but at most about 0.04 apart, so neighbours
        // overlap and would push each other away.
        foreach (var other in chains)
            Physics.IgnoreCollision(capsule, other.Collider);
        return new(body, marker, capsule);
    }

    /// <summary>
    /// Bends about X only, by angleLimit either way. MassScale starts at 0 and OnFrame raises it,
    /// so the joint does not jerk the older body.
    /// </summary>
    private SixAxisJoint Join(Rigidbody body, Rigidbody previous) =>
        body.SceneObject.Add(
            new SixAxisJoint
            {
                ConnectedBody = previous,
                LinearMotion = AxisMotion.Locked,
                AngularMotion = AxisMotion.Limited,
                AngularXLimits = new(-angleLimit, angleLimit),
                AngularYLimit = 0f,
                AngularZLimit = 0f,
                MassScale = 0f,
            }
        );

    private ExtruderShape SpawnShape()
    {
        // The second body brings the first skin. Later ones bring a middle skin while the nozzle
        // is fed, and the last skin once it is not.
        var template =
            chains.Count == 1 ? shapeData.FirstShape
            : IsFed ? shapeData.MiddleShape
            : shapeData.LastShape;
        return Scene
            .Spawn(template(), extruder.Transform.Position, extruder.Transform.Rotation, Transform)
            .Require<ExtruderShape>();
    }

    private static SceneObject Fasten(Transform effect, Transform to)
    {
        effect.SetParent(to);
        (effect.LocalPosition, effect.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        return effect.SceneObject;
    }

    /// <summary>
    /// Also runs on a tube that was never prepared: its lists are empty, so the unset pools are not
    /// touched. The lists are cleared at the end because the steps before read them.
    /// </summary>
    private void Dismantle()
    {
        IsFed = IsExtrude = false;
        _ending?.Stop();
        // An empty list passes the stillness test in OnFrame, so a finished routine left here
        // would call BecomeFood with no bodies.
        _ending = null;
        CeaseToBeFood();
        // An effect that now hangs from a body of another strand was handed out again by its pool,
        // and is left there.
        foreach (
            var effect in usedTrashFxes.Where(effect =>
                UsedBlenderProductTags.Contains(effect.Parent?.Get<BlenderProductTag>()!)
            )
        )
            trashFxPool?.BackChainToPoolPosition(effect);
        foreach (var chain in chains)
        {
            // Gone at once, since the body may be joined into another strand within the same
            // frame.
            chain.Joint?.DestroyNow();
            chain.Shape?.SceneObject.Destroy();
            chain.Rigidbody.IsKinematic = true;
        }
        UsedBlenderProductTags.ForEach(tag => blenderProductsPool.BackChainToPoolPosition(tag));
        chains.Clear();
        usedTrashFxes.Clear();
        UsedBlenderProductTags.Clear();
        SurfacesInTube.Clear();
    }

    /// <summary>A body, and unless it is the first, the joint and the skin between it and the one before.</summary>
    private readonly record struct Chain(
        Rigidbody Rigidbody,
        SurfaceMarker Marker,
        CapsuleCollider Collider,
        SixAxisJoint? Joint = null,
        ExtruderShape? Shape = null
    );
}
