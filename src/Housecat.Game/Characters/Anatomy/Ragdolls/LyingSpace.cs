using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

/// <summary>Finds room on the floor for somebody stretched out, where no limb is in anything.</summary>
internal sealed class LyingSpace(PhysicsWorld physics, LyingShape body)
{
    /// <summary>Metres above its feet from which the cat looks for a floor, and how far down it may lie.</summary>
    private const float SightHeight = 0.25f;
    private const float DeepestFloor = 4f;

    /// <summary>
    /// Metres below the cat from which on a floor is another storey's, seen through a hatch or past a banister.
    /// </summary>
    private const float NextStorey = 2f;

    /// <summary>
    /// Metres from the cat, the first being the most welcome. Any closer, the body would hide its way.
    /// </summary>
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

    private readonly Dictionary<(float, int), Vector3?> _floors = [];

    /// <summary>Where the hips go, with the head as near as may be to the side where it is now.</summary>
    public (Vector3 Position, Quaternion Rotation)? FindAround(Vector3 feet, Vector3 ahead, Quaternion hips) =>
        Find(Options, feet, ahead.WithY(0f), body.HeadwardsFrom(hips));

    /// <summary>Where the hips go, as near as may be to where they are.</summary>
    /// <param name="spot">On the floor near them, with room to stand.</param>
    public (Vector3 Position, Quaternion Rotation)? FindUnder(Vector3 spot, Vector3 hips, Quaternion rotation)
    {
        // Furniture stands square to the walls, so what is between may be too narrow for any other way.
        var head = body.HeadwardsFrom(rotation);
        var step = MathF.Round(MathF.Atan2(head.X, head.Z) / MathF.Tau * Bearings);
        var options = NearOptions.OrderBy(option =>
            Ground.Distance(spot + Turned(option.Bearing) * Vector3.Forward * option.Distance, hips)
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

            var pose = body.LaidOn(floor, Turned(option.Turn) * towardsHead);
            var isBelow = feet.Y - floor.Y > NextStorey;
            if (
                (isBelow && secondBest is not null)
                || !body.Fits(pose, mayPushThings: secondBest is null, out var pushes)
            )
                continue;
            if (!pushes && !isBelow)
                return pose;
            secondBest = pose;
        }
        return secondBest;
    }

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

    /// <summary>Only where the cat could look to, or somebody might end up behind a wall.</summary>
    private Vector3? FloorAt(Vector3 feet, Vector3 bearing, Option option)
    {
        if (_floors.TryGetValue((option.Distance, option.Bearing), out var known))
            return known;

        var eye = feet + Vector3.Up * SightHeight;
        var above = eye + bearing * option.Distance;
        Vector3? floor =
            !physics.Linecast(eye, above, out _, GameLayers.Scenery, QueryTriggers.Ignore)
            && physics.Raycast(
                above,
                Vector3.Down,
                out var ground,
                DeepestFloor,
                GameLayers.Scenery,
                QueryTriggers.Ignore
            )
            && ground.Normal.Y > 0.9f
            && !physics.CheckSphere(
                ground.Point + Vector3.Up * body.Lift,
                LeastGirth,
                GameLayers.Scenery,
                QueryTriggers.Ignore
            )
                ? ground.Point
                : null;
        _floors[(option.Distance, option.Bearing)] = floor;
        return floor;
    }

    /// <summary>Bearing and turn are in steps of a circle, from straight ahead and from where the head is.</summary>
    private readonly record struct Option(float Distance, int Bearing, int Turn, float Cost);
}
