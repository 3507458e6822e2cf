using Housecat.Content.Characters.Dog;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Locations.Outside;

/// <summary>The dog's corner of the backyard, with the hive on one side of it and the crates over the drain on another.</summary>
internal static class DogRun
{
    /// <summary>What the chain reaches. The bare earth shows how far the dog can bite.</summary>
    public static readonly Rect Reach = Rect.FromMinMax(new(12.7f, 6.3f), new(18.3f, 13.2f));

    public static readonly Vector3 Drain = new(14, 0, 5.3f);
    private static readonly Vector3 Stake = new(15.7f, 0, 9.6f);

    /// <summary>The dog itself joins once the scene has a cat.</summary>
    public static DogRound Furnish(Room yard)
    {
        yard.Place(BareEarth(), Reach.Centre.ToXZ());
        yard.Place(DogThings.Stake(), Stake);
        yard.Place(DogThings.DogBowl(), (17.7f, 11.5f));
        yard.Place(DogThings.ChewedBone(), (13.6f, 10.3f), turn: 30);
        yard.Place(Fabrics.Slipper(), (17.6f, 7.6f), turn: 50);
        yard.Place(Toys.BeachBall(), (13.4f, 12.4f));
        yard.Place(Insects.Beehive(), (11.1f, 8.2f), turn: 20);
        yard.Place(DogThings.WarningSign(), (17.4f, 5.6f), turn: -8);
        yard.View("dog", from: (15.6f, 5.9f), towards: (15.8f, 11))
            .View("hive", from: (10.6f, 6.6f), towards: (13, 9.5f));

        return new DogRound
        {
            Reach = new Bounds(At(Reach.Centre.X, Reach.Centre.Y), Reach.Size.ToXZ().WithY(0.2f)),
            Stake = yard.Point(Stake.X, 0.12f, Stake.Z),
            Kennel = yard.Place(DogThings.Kennel(), (15.5f, 12.5f)),
            Boxes = yard.Place(DogThings.CrateHeap(), Drain, turn: 180).Tagged<SewingGatesTag>().Get<Animator>(),
            Doorstep = new(At(15.5f, 11.1f), Yaw: 180),
            Lookout = new(At(16.3f, 8.6f), Yaw: 170),
            Bone = new(At(14, 9.9f)),
            Bowl = new(At(17.3f, 10.8f)),
            Bolt = At(16.4f, 9.2f),
            Crash = At(Drain.X, Reach.Min.Y),
            Swerve = At(13.8f, 9),
        };

        Vector3 At(float x, float z) => yard.Point(x, 0, z);
    }

    private static Prop BareEarth()
    {
        const int Corners = 40;
        var half = Reach.Size / 2 + new Vector2(0.3f);
        var outline = Enumerable
            .Range(0, Corners)
            .Select(i =>
            {
                var (sin, cos) = float.SinCosPi(2f * i / Corners);
                var reach =
                    (1 + 0.025f * MathF.Sin(i * 2.2f)) / MathF.Pow(MathF.Pow(sin, 6) + MathF.Pow(cos, 6), 1 / 6f);
                return (sin * reach * half.X, cos * reach * half.Y);
            });
        var earth = new Model()
            .Add(Slab([.. outline], 0.006f), Patterns.Earth(Palette.Cardboard.Darker(0.08f)))
            .Floating();
        for (var i = 0; i < 26; i++)
            earth.Add(
                PawPrint(),
                Quaternion.Euler(0, i * 27, 0) * Vector3.Forward * (1.2f + i * 0.05f + i % 2 * 0.15f),
                turn: i * 27 + 90
            );
        return Prop.Named("Bare earth").Looks(earth).Fixed();
    }

    private static Model PawPrint() =>
        new Model()
            .Add(Disc(0.045f, sides: 14).At(y: 0.009f), Palette.Oak)
            .Add(Disc(0.02f, sides: 9).Row(3, x: 0.045f).At(0, 0.009f, 0.072f), Palette.Oak);
}
