using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

/// <summary>Finds room on the floor for somebody stretched out, where no limb is in anything.</summary>
internal sealed class LyingSpace
{
    /// <summary>Metres between the floor and the body that is laid on it.</summary>
    private const float Gap = 0.02f;

    /// <summary>Metres by which the floor may be uneven.</summary>
    private const float Unevenness = 0.05f;

    /// <summary>Metres by which a bun or a hat is higher than the head.</summary>
    private const float HairHeight = 0.15f;

    /// <summary>Metres that a thing which could be pushed is rather left.</summary>
    private const float Berth = 0.05f;

    /// <summary>Metres above its feet from which the cat looks for a floor, and how far down it may lie.</summary>
    private const float SightHeight = 0.25f;
    private const float DeepestFloor = 4f;

    /// <summary>Metres below the cat from which on a floor is another storey's, seen through a hatch or past a banister.</summary>
    private const float NextStorey = 2f;

    /// <summary>Metres from the cat, the first being the most welcome. Any closer, the body would hide its way.</summary>
    private static readonly float[] Distances = [0.8f, 0.95f, 1.15f, 0.65f, 1.4f, 1.7f, 2.1f];

    /// <summary>Metres from a spot that is free already.</summary>
    private static readonly float[] ShortDistances = [0.25f, 0.5f, 0.8f, 1.2f, 1.7f];

    private const int Bearings = 16;

    /// <summary>Metres that somebody is rather moved than turned by a step.</summary>
    private const float TurnCost = 0.06f;

    /// <summary>Metres: a ball that is inside anybody's hips.</summary>
    private const float LeastGirth = 0.1f;

    private static readonly Option[] Options = [.. AllOptions(Distances).OrderBy(option => option.Cost)];
    private static readonly Option[] NearOptions =
    [
        .. AllOptions([0f]).Where(option => option.Bearing == 0),
        .. AllOptions(ShortDistances).Where(option => option.Bearing % 2 == 0),
    ];

    private readonly PhysicsWorld _physics;
    private readonly Part[] _parts;
    private readonly Quaternion _lying;
    private readonly Vector3 _down;
    private readonly float _lift;
    private readonly LayerMask _solid;
    private readonly List<Collider> _found = [];
    private readonly Dictionary<(float, int), Vector3?> _floors = [];

    /// <param name="lying">As <see cref="LimpBody.lying"/>.</param>
    public LyingSpace(
        PhysicsWorld physics,
        Rigidbody hips,
        (Rigidbody Part, Vector3 Place, float Firmness)[] limbs,
        Quaternion lying
    )
    {
        (_physics, _lying, _down) = (physics, lying, lying.Inverted * Vector3.Down);

        _parts = [.. SolidsOf(hips, default), .. limbs.SelectMany(limb => SolidsOf(limb.Part, limb.Place))];
        _lift = _parts.Max(part => Vector3.Dot(part.Extents, Vector3.Abs(_down)) + DepthOf(part)) + Gap;
        _solid = physics.LayersCollidingWith(hips.SceneObject.Layer) | LayerMask.Of(GameLayers.LocomotionBody);
    }

    /// <summary>Where the hips go, with the head as near as may be to the side where it is now.</summary>
    public (Vector3 Position, Quaternion Rotation)? FindAround(Vector3 feet, Vector3 ahead, Quaternion hips) =>
        Find(Options, feet, ahead.WithY(0f), HeadwardsFrom(hips));

    /// <summary>Where the hips go, as near as may be to where they are.</summary>
    /// <param name="spot">On the floor near them, with room to stand.</param>
    public (Vector3 Position, Quaternion Rotation)? FindUnder(Vector3 spot, Vector3 hips, Quaternion rotation)
    {
        // Furniture stands square to the walls, so what is between may be too narrow for any other way.
        var head = HeadwardsFrom(rotation);
        var step = MathF.Round(MathF.Atan2(head.X, head.Z) / MathF.Tau * Bearings);
        var options = NearOptions.OrderBy(option =>
            Vector2.Distance((spot + Turned(option.Bearing) * Vector3.Forward * option.Distance).XZ, hips.XZ)
            + TurnCost * StepsFromZero(option.Turn)
        );
        return Find(options, spot, Vector3.Forward, Turned((int)step) * Vector3.Forward);
    }

    private (Vector3 Position, Quaternion Rotation)? Find(
        IEnumerable<Option> options,
        Vector3 feet,
        Vector3 ahead,
        Vector3 towardsHead
    )
    {
        _floors.Clear();
        var forward = Quaternion.LookRotation(ahead);
        (Vector3, Quaternion)? secondBest = null;
        foreach (var option in options)
        {
            var bearing = forward * Turned(option.Bearing) * Vector3.Forward;
            if (FloorAt(feet, bearing, option) is not { } floor)
                continue;

            var head = Turned(option.Turn) * towardsHead;
            var pose = (floor + Vector3.Up * _lift, Quaternion.LookRotation(head) * _lying);
            var isBelow = feet.Y - floor.Y > NextStorey;
            if ((isBelow && secondBest is not null) || !IsFree(pose, mayPushThings: secondBest is null, out var pushes))
                continue;
            if (!pushes && !isBelow)
                return pose;
            secondBest = pose;
        }
        return secondBest;
    }

    private Vector3 HeadwardsFrom(Quaternion hips) => (hips * _lying.Inverted * Vector3.Forward).WithY(0f).Normalized;

    private float DepthOf(Part part) => Vector3.Dot(part.Centre, _down);

    private static Quaternion Turned(int steps) => Quaternion.Euler(0f, steps * 360f / Bearings, 0f);

    private static int StepsFromZero(int step) => Math.Min(step, Bearings - step);

    private static IEnumerable<Option> AllOptions(float[] distances)
    {
        for (var distance = 0; distance < distances.Length; distance++)
        for (var bearing = 0; bearing < Bearings; bearing++)
        for (var turn = 0; turn < Bearings; turn++)
            yield return new(
                distances[distance],
                bearing,
                turn,
                distance + 2f * StepsFromZero(bearing) + StepsFromZero(turn)
            );
    }

    /// <summary>No bone is turned when somebody stands upright, so every box lies along the hips' own axes.</summary>
    private static IEnumerable<Part> SolidsOf(Rigidbody body, Vector3 place)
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
                place + body.Transform.Rotation.Inverted * fromBody,
                size * solid.Transform.LossyScale / 2f
            );
        }
    }

    /// <summary>Only where the cat could look to, or somebody might end up behind a wall.</summary>
    private Vector3? FloorAt(Vector3 feet, Vector3 bearing, Option option)
    {
        if (_floors.TryGetValue((option.Distance, option.Bearing), out var known))
            return known;

        var eye = feet + Vector3.Up * SightHeight;
        var above = eye + bearing * option.Distance;
        Vector3? floor =
            !_physics.Linecast(eye, above, out _, GameLayers.Scenery, QueryTriggers.Ignore)
            && _physics.Raycast(
                above,
                Vector3.Down,
                out var ground,
                DeepestFloor,
                GameLayers.Scenery,
                QueryTriggers.Ignore
            )
            && ground.Normal.Y > 0.9f
            && !_physics.CheckSphere(
                ground.Point + Vector3.Up * _lift,
                LeastGirth,
                GameLayers.Scenery,
                QueryTriggers.Ignore
            )
                ? ground.Point
                : null;
        _floors[(option.Distance, option.Bearing)] = floor;
        return floor;
    }

    private bool IsFree((Vector3 Position, Quaternion Rotation) hips, bool mayPushThings, out bool pushes)
    {
        pushes = false;
        foreach (var part in _parts)
        {
            var centre = hips.Position + hips.Rotation * part.Centre;
            _physics.OverlapBox(centre, part.Extents, hips.Rotation, _found, _solid, QueryTriggers.Ignore);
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

        foreach (var part in _parts)
        {
            var centre = hips.Position + hips.Rotation * part.Centre;
            var reach = _lift - DepthOf(part) + Unevenness;
            if (!_physics.Raycast(centre, Vector3.Down, out _, reach, GameLayers.Scenery, QueryTriggers.Ignore))
                return false;
        }
        pushes |= IsByLooseThing(hips);
        return mayPushThings || !pushes;
    }

    /// <summary>Clothes are wider than the limbs in them.</summary>
    private bool IsByLooseThing((Vector3 Position, Quaternion Rotation) hips)
    {
        foreach (var part in _parts)
        {
            var centre = hips.Position + hips.Rotation * part.Centre;
            var extents = part.Extents + new Vector3(Berth);
            _physics.OverlapBox(centre, extents, hips.Rotation, _found, _solid, QueryTriggers.Ignore);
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

    /// <summary>Its box, from the hips of somebody who stands upright.</summary>
    private readonly record struct Part(Collider Solid, Vector3 Centre, Vector3 Extents);

    /// <summary>Bearing and turn are in steps of a circle, from straight ahead and from where the head is.</summary>
    private readonly record struct Option(float Distance, int Bearing, int Turn, float Cost);
}
