/*
 * Sets out the dog's corner and tells the dog's own code where everything is. Furnish places the
 * props, then returns a DogRound that holds the kennel, the crates' Animator and the points the
 * dog uses. Reach is the shared measure: it gives the bounds in that DogRound, the middle and size
 * of the earth from BareEarth, and the edge where Crash lies, so a change to it moves all three,
 * but not the props with literal places. BareEarth models the patch, and DrawEdge paints the
 * ragged strip round its rim.
 */
using Housecat.Content.Characters.Dog;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Locations.Outside;

/// <summary>
/// The dog's corner of the backyard, with the hive on one side of it and the crates over the drain on another.
/// </summary>
internal static class DogRun
{
    /// <summary>What the chain reaches. The bare earth shows how far the dog can bite.</summary>
    public static readonly Rect Reach = Rect.FromMinMax(new(12.7f, 6.3f), new(18.3f, 13.2f));

    /// <summary>
    /// In yard coordinates, 1 m south of the edge of Reach. The heap of crates is placed on this
    /// very point.
    /// </summary>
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

        // The props are placed while this is filled in, so the kennel and the crates exist only
        // through these lines. Reach becomes a flat box round (15.5, 0, 9.75), 5.6 by 6.9 m and
        // 0.2 m high. Crash takes its x from the drain and its z from the near edge of Reach,
        // which gives (14, 6.3).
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

        // Turns a place on the yard's ground into the point that yard.Point gives, the form in
        // which DogRound wants its places. A raw yard coordinate in the fields above would not be
        // moved along with the yard.
        Vector3 At(float x, float z) => yard.Point(x, 0, z);
    }

    private static Prop BareEarth()
    {
        const int Corners = 40;
        // The outline is reckoned 0.3 m beyond Reach on each side, so half is (3.1, 3.75).
        var half = Reach.Size / 2 + new Vector2(0.3f);
        var soil = Palette.Cardboard.Darker(0.08f);
        // The slab is 0.006 m high. The strip over its rim starts 0.1 m inside at 0.0072, above
        // the slab, and falls to 0.0032 at 0.3 m outside, so the two don't fight for one height.
        // It uses the same corners as the slab. Its picture repeats 20 times round, once for every
        // two corners, which is why the texture has to wrap.
        var earth = new Model()
            .Add(Slab([.. Enumerable.Range(0, Corners).Select(i => (At(i).X, At(i).Y))], 0.006f), Patterns.Earth(soil))
            // Grass and earth reach into each other, in a strip that lies across the edge.
            .Add(
                Sheet(
                        Corners,
                        1,
                        (u, v) =>
                            (At(u * Corners) + At(u * Corners).Normalized * Scalar.Lerp(-0.1f, 0.3f, v)).ToXZ(
                                0.0072f - v * 0.004f
                            )
                    )
                    .Mapped(uv => new(uv.X * Corners / 2, 0.03f + 0.94f * uv.Y)),
                Materials.CutOut(
                    Sketch.Paint(nameof(BareEarth), 1024, 256, page => DrawEdge(page, soil), TextureWrap.Repeat)
                )
            )
            .Floating();
        // The prints wind outwards, 27 degrees at a time, from 1.2 m to 2.6 m from the middle, so
        // the last is still well inside the earth. The extra 90 degrees points them along the ring
        // instead of away from its middle.
        for (var i = 0; i < 26; i++)
            earth.Add(
                PawPrint(),
                Quaternion.Euler(0, i * 27, 0) * Vector3.Forward * (1.2f + i * 0.05f + i % 2 * 0.15f),
                turn: i * 27 + 90
            );
        return Prop.Named("Bare earth").Looks(earth).Fixed();

        // The sixth powers make a rectangle with rounded corners: before the ripple, corner 5, at
        // 45 degrees, reaches 0.89 of both half sizes, where an ellipse would reach 0.71. The
        // ripple nearly closes on itself, because 40 * 2.2 = 88 is close to 14 full turns, 87.96.
        // Another number of corners or another 2.2 can leave a step where the ring meets.
        // Fractions are allowed, as the strip asks for u * Corners.
        Vector2 At(float corner)
        {
            var (sin, cos) = float.SinCosPi(2f * corner / Corners);
            var reach = 1 + 0.025f * MathF.Sin(corner * 2.2f);
            return new Vector2(sin, cos) * half * (reach / MathF.Pow(MathF.Pow(sin, 6) + MathF.Pow(cos, 6), 1 / 6f));
        }
    }

    /// <summary>Earth at the bottom, and nothing at the top.</summary>
    private static void DrawEdge(Sketch page, Colour soil)
    {
        // The page is 100 wide and, at 1024 by 256, 25 high, with y growing downwards. This fills
        // the part that is earth at any x.
        page.Box(0, 16, 100, 9, soil);
        // Columns 1.6 wide are set 0.55 apart, so they overlap without gaps, and the random ovals
        // on top of them fray the edge.
        for (var x = 0f; x < 100; x += 0.55f)
        {
            // Calls the local function below, which hides the class's rectangle of the same name
            // throughout this method.
            var reach = Reach(x);
            page.Oval(
                    x,
                    reach + page.Random.Range(1.5f, 4),
                    page.Random.Range(0.7f, 2),
                    page.Random.Range(1.5f, 4),
                    soil
                )
                .Box(x - 0.6f, reach + 4, 1.6f, 22 - reach, soil);
            // About three columns in ten get a loose crumb above the edge, out on the part that is
            // otherwise clear.
            if (page.Random.Value < 0.3f)
                page.Oval(x, reach * page.Random.Range(0.45f, 0.95f), 0.35f, 0.25f, soil.Darker(0.2f));
        }

        // As the rest of it is, or the strip would show.
        Strew(9, patch => patch.Oval(0, 0, 8, 2.4f, soil.Darker(0.3f).WithAlpha(0.16f)));
        Strew(330, grit => grit.Oval(0, 0, 0.32f, 0.22f, soil.Darker(0.3f)));
        // The darker oval goes down first and a little lower to the right, so that it shows as a
        // shadow under the crumb. The pebbles are made the same way.
        Strew(
            95,
            crumb => crumb.Oval(0.12f, 0.2f, 0.95f, 0.7f, soil.Darker(0.4f)).Oval(0, 0, 0.9f, 0.62f, soil.Lighter(0.1f))
        );
        Strew(
            7,
            pebble =>
                pebble.Oval(0.15f, 0.3f, 1.3f, 0.95f, soil.Darker(0.45f)).Oval(0, 0, 1.25f, 0.85f, soil.Lighter(0.4f))
        );

        // Tufts that have been left, with their shade on the earth.
        for (var i = 0; i < 190; i++)
        {
            var green = Colour.Lerp(Palette.SpringGreen, Palette.Leaf, page.Random.Value * 0.8f);
            // Each tuft is drawn twice, a page apart, so that one running over the right side
            // comes in again on the left: at x 99.5 it is also drawn at -0.5.
            var (x, y) = (page.Random.Value * 100, page.Random.Range(9f, 19f));
            foreach (var at in (ReadOnlySpan<float>)[x, x - 100])
                page.At(
                    at,
                    y,
                    tuft =>
                        tuft.Oval(0.3f, 0.2f, 1.1f, 0.5f, soil.Darker(0.4f).WithAlpha(0.5f))
                            .Path(
                                "M-0.9 0.2 Q-1 -1.4 -1.7 -2.4 M-0.3 0.2 Q-0.2 -1.8 -0.5 -3 M0.3 0.2 Q0.5 -1.4 0.9 -2.8 M0.8 0.2 Q1 -1 1.9 -1.7",
                                green,
                                0.3f
                            ),
                    scale: 0.8f
                );
        }

        // Every wave runs a whole number of times along the page.
        static float Reach(float x) => 10 + 3 * MathF.Sin(x * MathF.Tau / 50) + 2 * MathF.Sin(x * MathF.Tau / 20 + 1);

        // Scatters a mark over solid earth only. Reach(x) lies between 5 and 15, so the lower
        // bound is at most 19 and stays under 25. Keeping x 2 away from the sides stops small
        // marks from being cut where the page repeats.
        void Strew(int count, Action<Sketch> draw)
        {
            for (var i = 0; i < count; i++)
            {
                var x = page.Random.Range(2f, 98f);
                page.At(
                    x,
                    page.Random.Range(Reach(x) + 4, 25),
                    draw,
                    page.Random.Range(-30f, 30f),
                    page.Random.Range(0.5f, 1)
                );
            }
        }
    }

    /// <summary>
    /// One pad with three toes ahead of it, at 0.009 m, which is above both the slab and the strip
    /// in BareEarth. Lower discs would sink into the earth.
    /// </summary>
    private static Model PawPrint() =>
        new Model()
            .Add(Disc(0.045f, sides: 14).At(y: 0.009f), Palette.Oak)
            .Add(Disc(0.02f, sides: 9).Row(3, x: 0.045f).At(0, 0.009f, 0.072f), Palette.Oak);
}
