using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

/// <summary>The boxes of somebody stretched out on the floor, and whether they fit in somewhere.</summary>
internal sealed class LyingShape
{
    /// <summary>Metres between the floor and the body that is laid on it.</summary>
    private const float Gap = 0.02f;

    /// <summary>Metres by which the floor may be uneven.</summary>
    private const float Unevenness = 0.05f;

    /// <summary>Metres by which a bun or a hat is higher than the head.</summary>
    private const float HairHeight = 0.15f;

    /// <summary>Metres that a thing which could be pushed is rather left.</summary>
    private const float Berth = 0.05f;

    private readonly PhysicsWorld _physics;
    private readonly Part[] _parts;
    private readonly Quaternion _lying;
    private readonly Vector3 _down;
    private readonly LayerMask _solid;
    private readonly List<Collider> _found = [];

    /// <param name="limbs">Where they are from the hips, and how they are turned.</param>
    /// <param name="lying">As <see cref="LimpBody._lying"/>.</param>
    public LyingShape(
        PhysicsWorld physics,
        Rigidbody hips,
        IEnumerable<(Rigidbody Part, Vector3 Place, Quaternion Turn)> limbs,
        Quaternion lying
    )
    {
        (_physics, _lying, _down) = (physics, lying, lying.Inverted * Vector3.Down);

        _parts =
        [
            .. SolidsOf(hips, default, Quaternion.Identity),
            .. limbs.SelectMany(limb => SolidsOf(limb.Part, limb.Place, limb.Turn)),
        ];
        Lift =
            _parts.Max(part => Vector3.Dot(part.Extents, Vector3.Abs(part.Turn.Inverted * _down)) + DepthOf(part))
            + Gap;
        _solid = physics.LayersCollidingWith(hips.SceneObject.Layer) | LayerMask.Of(GameLayers.LocomotionBody);
    }

    /// <summary>Metres from the floor up to the hips.</summary>
    public float Lift { get; }

    public Vector3 HeadwardsFrom(Quaternion hips) => (hips * _lying.Inverted * Vector3.Forward).WithY(0f).Normalized;

    /// <summary>Where the hips are of somebody who lies there.</summary>
    public (Vector3 Position, Quaternion Rotation) LaidOn(Vector3 floor, Vector3 towardsHead) =>
        (floor + Vector3.Up * Lift, Quaternion.LookRotation(towardsHead) * _lying);

    /// <summary>Whether there is a floor under every part, and nothing but the floor.</summary>
    /// <param name="mayPushThings">Whether loose things that lie there don't matter.</param>
    /// <param name="pushes">Whether there are any.</param>
    public bool Fits((Vector3 Position, Quaternion Rotation) hips, bool mayPushThings, out bool pushes)
    {
        pushes = false;
        foreach (var part in _parts)
        {
            var centre = hips.Position + hips.Rotation * part.Centre;
            _physics.OverlapBox(centre, part.Extents, hips.Rotation * part.Turn, _found, _solid, QueryTriggers.Ignore);
            foreach (var solid in _found)
            {
                if (IsCat(solid))
                    return false;
                if (_physics.IsCollisionIgnored(part.Solid, solid))
                    continue;
                if (!mayPushThings || !IsLoose(solid))
                    return false;
                pushes = true;
            }
        }

        if (!LiesOnFloor(hips))
            return false;
        pushes |= IsByLooseThing(hips);
        return mayPushThings || !pushes;
    }

    private bool LiesOnFloor((Vector3 Position, Quaternion Rotation) hips)
    {
        foreach (var part in _parts)
        {
            var centre = hips.Position + hips.Rotation * part.Centre;
            var reach = Lift - DepthOf(part) + Unevenness;
            if (!_physics.Raycast(centre, Vector3.Down, out _, reach, GameLayers.Scenery, QueryTriggers.Ignore))
                return false;
        }
        return true;
    }

    /// <summary>Clothes are wider than the limbs in them.</summary>
    private bool IsByLooseThing((Vector3 Position, Quaternion Rotation) hips)
    {
        foreach (var part in _parts)
        {
            var centre = hips.Position + hips.Rotation * part.Centre;
            var extents = part.Extents + new Vector3(Berth);
            _physics.OverlapBox(centre, extents, hips.Rotation * part.Turn, _found, _solid, QueryTriggers.Ignore);
            foreach (var solid in _found)
            {
                if (IsLoose(solid) && !_physics.IsCollisionIgnored(part.Solid, solid))
                    return true;
            }
        }
        return false;
    }

    /// <summary>It passes through what it holds for a while longer.</summary>
    private static bool IsCat(Collider solid) => solid.SceneObject.Layer == GameLayers.LocomotionBody;

    private static bool IsLoose(Collider solid) =>
        solid.GetInParent<SurfaceMarker>() is { SurfaceType: SurfaceType.Dynamic };

    private float DepthOf(Part part) => Vector3.Dot(part.Centre, _down);

    /// <summary>No bone is turned when somebody stands upright, so only its turn is between a box and the hips.</summary>
    private static IEnumerable<Part> SolidsOf(Rigidbody body, Vector3 place, Quaternion turn)
    {
        foreach (var solid in body.SceneObject.GetAllInChildren<Collider>().Where(solid => solid.Enabled))
        {
            var (centre, size) = solid switch
            {
                BoxCollider box => (box.Centre, box.Size),
                CapsuleCollider { Radius: var radius, Height: var height } capsule => (
                    capsule.Centre,
                    new(2f * radius, height, 2f * radius)
                ),
                MeshCollider { Mesh.Bounds: var bounds } => (bounds.Centre, bounds.Size),
                _ => default,
            };
            if (body.SceneObject.Name == HumanBone.Head)
                (centre, size) = (centre + Vector3.Up * (HairHeight / 2f), size + Vector3.Up * HairHeight);
            var fromBody = solid.Transform.TransformPoint(centre) - body.Transform.Position;
            yield return new(
                solid,
                place + turn * (body.Transform.Rotation.Inverted * fromBody),
                turn,
                size * solid.Transform.LossyScale / 2f
            );
        }
    }

    /// <summary>Its box, from the hips of somebody who stands upright.</summary>
    private readonly record struct Part(Collider Solid, Vector3 Centre, Quaternion Turn, Vector3 Extents);
}
