using Housecat.Content.Characters.Cat;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;

namespace Housecat.Testing.Game;

// The one liberty that a test may take: to stand the cat on a spot.
public sealed partial class TestPlayer
{
    private const int Bearings = 16;

    private PhysicsWorld Physics => game.Runtime.Physics;

    public TestPlayer StandAt(Vector3 feet)
    {
        Ready();
        Movement.Rigidbody.Position = feet;
        Movement.Rigidbody.Velocity = Vector3.Zero;
        return Land();
    }

    /// <summary>Stands on a free spot with a clear view of it, its eyes about that far off, and looks at it.</summary>
    public TestPlayer StandBy(Spot target, float distance = 0.45f)
    {
        Ready();
        var centre = target.Centre;
        var spots = PointsAround(centre, distance)
            .Select(point => FloorUnder(point, target))
            .OfType<Vector3>()
            .Where(feet => HasRoom(feet) && Sees(EyesOver(feet), target))
            .ToArray();
        if (spots.Length == 0)
            throw new InvalidOperationException($"There is nowhere to stand by {target}.");

        // Rounded, so that of spots which are as good as each other the first is taken.
        var best = spots.MinBy(feet => MathF.Round(MathF.Abs(Vector3.Distance(EyesOver(feet), centre) - distance), 1));
        return StandAt(best).LookAt(target);
    }

    private static Vector3 EyesOver(Vector3 feet) => feet + Vector3.Up * PlayerCat.EyeHeight;

    /// <summary>Starting on the side where the cat is now.</summary>
    private IEnumerable<Vector3> PointsAround(Vector3 centre, float distance)
    {
        var towardsCat = (Position - centre).WithY(0f).Normalized;
        var first = towardsCat == Vector3.Zero ? Vector3.Back : towardsCat;
        foreach (var share in new[] { 0.8f, 1f, 0.55f, 1.4f, 2f })
            for (var i = 0; i < Bearings; i++)
                yield return centre + Quaternion.Euler(0f, i * 360f / Bearings, 0f) * first * (distance * share);
    }

    private Vector3? FloorUnder(Vector3 point, Spot target) =>
        Physics.Raycast(EyesOver(point), Vector3.Down, out var floor, 4f, CatCollisions.Solid, QueryTriggers.Ignore)
        && floor.Normal.Y > 0.9f
        && !target.Includes(floor.Collider)
            ? floor.Point
            : null;

    private bool HasRoom(Vector3 feet) =>
        new[] { PlayerCat.Radius + 0.02f, PlayerCat.Height / 2f, PlayerCat.Height - PlayerCat.Radius }.All(height =>
            !Physics.CheckSphere(
                feet + Vector3.Up * height,
                PlayerCat.Radius,
                CatCollisions.Solid,
                QueryTriggers.Ignore
            )
        );

    private bool Sees(Vector3 eyes, Spot target) =>
        !Physics.Linecast(eyes, target.Centre, out var hit, CatCollisions.Solid, QueryTriggers.Ignore)
        || target.Includes(hit.Collider)
        || Vector3.Distance(hit.Point, target.Centre) < 0.05f;
}
