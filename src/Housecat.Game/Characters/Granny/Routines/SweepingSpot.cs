using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Events;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Characters.Granny.Routines;

/// <summary>
/// The place where she sweeps. It lies before the shards that are near its usual spot, if there are any.
/// </summary>
public sealed class SweepingSpot : Behaviour
{
    // Metres: to the shards that she goes to, and from her feet to the middle of the broom's stroke.
    private const float Beat = 3f;
    private const float Reach = 0.62f;

    /// <summary>Metres to either side.</summary>
    private const float Stroke = 0.3f;

    /// <summary>Metres by which she may stand nearer or farther, where there is little room.</summary>
    private const float Leeway = 0.15f;

    /// <summary>Metres above the floor: shards that lie on it, and a look across it.</summary>
    private const float Ankle = 0.2f;

    /// <summary>Seconds until shards lie still.</summary>
    private const float Settling = 1.5f;

    private const int Sides = 8;

    private readonly List<Rigidbody> _shards = [];
    private EnvironmentEventCollector _environmentEventCollector;
    private (Vector3 Position, Quaternion Rotation) _usual;

    public void Construct(EnvironmentEventCollector environmentEventCollector) =>
        _environmentEventCollector = environmentEventCollector;

    /// <summary>She has swept here.</summary>
    public void MoveOn()
    {
        _shards.RemoveAll(shard => shard.IsDestroyed || Distance(shard, Transform.Position) < 2f * Reach);
        Choose();
    }

    protected override void OnStart()
    {
        _usual = (Transform.Position, Transform.Rotation);
        _environmentEventCollector.OnBreakableBreak += Notice;
    }

    protected override void OnDestroy() => _environmentEventCollector.OnBreakableBreak -= Notice;

    private static float Distance(Component thing, Vector3 point) => Ground.Distance(thing.Transform.Position, point);

    private void Notice(Breakable broken)
    {
        if (broken.PartingType != PartingType.Break || Distance(broken, _usual.Position) > Beat)
            return;

        _shards.AddRange(broken._partsOfBreakable);
        After(Settling, Choose);
    }

    /// <summary>Where most lie within a stroke of each other.</summary>
    private void Choose()
    {
        var onFloor = _shards.FindAll(IsOnFloor);
        foreach (var shard in onFloor.OrderByDescending(shard => onFloor.Count(other => IsBeside(shard, other))))
        {
            if (PlaceBy(shard.Transform.Position) is not { } place)
                continue;

            Transform.SetPose(place, Quaternion.LookRotation((shard.Transform.Position - place).WithY(0f)));
            return;
        }
        Transform.SetPose(_usual.Position, _usual.Rotation);
    }

    private static bool IsBeside(Rigidbody shard, Rigidbody other) =>
        Distance(shard, other.Transform.Position) < Stroke;

    private bool IsOnFloor(Rigidbody shard) =>
        shard is { IsDestroyed: false, SceneObject.IsActiveInHierarchy: true, IsKinematic: false }
        && MathF.Abs(shard.Transform.Position.Y - _usual.Position.Y) < Ankle
        && Distance(shard, _usual.Position) < Beat;

    /// <summary>Floor within the broom's reach of that point, the nearest to her usual spot.</summary>
    private Vector3? PlaceBy(Vector3 point)
    {
        Vector3? best = null;
        for (var side = 0; side < Sides; side++)
        {
            var way = Quaternion.Euler(0f, side * 360f / Sides, 0f) * Vector3.Forward;
            var place = Navigation.NearestSafePoint((point + way * Reach).WithY(_usual.Position.Y));
            var isInReach = MathF.Abs(Ground.Distance(place, point) - Reach) < Leeway;
            if (
                isInReach
                && Vector3.Distance(place, _usual.Position)
                    < Vector3.Distance(best ?? Vector3.PositiveInfinity, _usual.Position)
                && !Physics.Linecast(
                    place + Vector3.Up * Ankle,
                    point.WithY(place.Y + Ankle),
                    out _,
                    GameLayers.Scenery
                )
            )
                best = place;
        }
        return best;
    }
}
