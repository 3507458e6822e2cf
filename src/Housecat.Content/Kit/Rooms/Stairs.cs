using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Kit.Rooms;

/// <summary>Flights of steps and the rails beside them.</summary>
public static class Stairs
{
    private const float TallestStep = 0.215f;
    private const float RailHeight = 0.85f;

    /// <summary>How far a rail is from the edge of the stairwell, on the stairs as on the landing.</summary>
    public const float FromEdge = 0.04f;

    /// <summary>Metres between the spindles of a landing, so that a cat slips through.</summary>
    private const float Spacing = 0.29f;

    /// <summary>
    /// Metres: what of a spindle bars the way of a cat that squeezes through where the steps are short.
    /// </summary>
    private const float Core = 0.016f;

    /// <summary>
    /// Rises along +Z from the middle of its foot. It collides as a ramp, so nothing sticks on a step.
    /// </summary>
    /// <param name="railSide">
    /// -1 for a banister on the left going up, 1 on the right, 0 for none. It ends in a <see cref="Newel"/>.
    /// </param>
    public static Prop Flight(float width, float rise, float run, Colour runner, int railSide = 1)
    {
        var steps = Scalar.CeilToInt(rise / TallestStep);
        var (up, along) = (rise / steps, run / steps);
        var model = new Model();
        var rod = Shapes.Rod(new(-width * 0.33f, 0, 0), new(width * 0.33f, 0, 0), 0.006f, sides: 6);
        for (var i = 0; i < steps; i++)
        {
            var (top, middle) = ((i + 1) * up, (i + 1) * along);
            var depth = i == steps - 1 ? 0.02f : along;
            foreach (var (foot, height) in Courses(top - 0.03f))
                model.Add(
                    // The next step stands behind it, and a tread lies on it.
                    Shapes
                        .Block(width, height, depth)
                        .Without(Vector3.Up, Vector3.Down, i < steps - 1 ? Vector3.Forward : Vector3.Up)
                        .At(0, foot, middle + depth / 2),
                    Patterns.Boards(Palette.Cream)
                );
            model
                .Add(
                    Shapes.Box(width + 0.03f, 0.035f, depth + 0.03f).At(0, top - 0.037f, middle + depth / 2 - 0.015f),
                    Patterns.Wood(Palette.Oak)
                )
                .Add(rod.At(0, top - up + 0.014f, middle - 0.01f), Palette.Brass)
                .Solid(Shapes.Block(width, MathF.Max(top - 0.03f, 0), depth).At(z: middle + depth / 2));
        }

        model.Add(Carpet(width * 0.6f, up, along, steps), Rugs.Runner(runner));

        var slope = new Vector2(run, rise);
        var ramp = Shapes.Block(width, 0.12f, slope.Length()).At(0, -0.12f, slope.Length() / 2);
        model.Solid(ramp.Turned(x: -MathF.Atan2(rise, run) * Scalar.RadToDeg));
        if (railSide != 0)
            model.Add(
                Balustrade(new(0, up, along * 1.5f), new(0, rise - up, run - along / 2), steps - 1, endsAtPost: true),
                new Vector3(railSide * (width / 2 - FromEdge), 0, 0)
            );
        return Prop.Named("Stairs").Looks(model).Fixed(SurfaceMaterial.Wood);
    }

    /// <summary>
    /// One strip that goes up all risers and round the front of all treads. Its pattern is woven for these stairs: of the
    /// medallions, two to its picture, one stands on each riser and one lies on each tread, and none is cut by an edge.
    /// </summary>
    private static Shape Carpet(float width, float up, float along, int steps)
    {
        const float Thickness = 0.006f;
        const float Nosing = 0.03f;
        var builder = new ShapeBuilder();
        var (down, front, above) = (Vector3.Down, Vector3.Back, Vector3.Up);
        var woven = -0.25f;
        for (var i = 0; i < steps; i++)
        {
            var (riser, top) = ((i + 1) * along, (i + 1) * up - 0.002f);
            var edge = riser - Nosing;
            var foot = new Vector3(0, top - up + 0.002f, riser);
            var under = new Vector3(0, top - 0.036f, riser);
            Cover(foot, under, front, front, 0.5f);
            // At the top it ends under the landing's edge.
            if (i == steps - 1)
                break;

            // Nobody sees its pattern under the nosing. Both sides of that edge reach to where they meet, or the wood
            // would shine through between them.
            Cover(under, under.WithZ(edge - Thickness), down, down, 0);
            Cover(under.WithZ(edge) + down * Thickness, new(0, top - 0.012f, edge), front, front, 0.04f);
            Cover(new(0, top - 0.012f, edge), new(0, top, edge + 0.012f), front, above, 0.03f);
            Cover(new(0, top, edge + 0.012f), new(0, top, riser + along), above, above, 0.43f);
        }
        return builder.ToShape();

        void Cover(Vector3 from, Vector3 to, Vector3 fromNormal, Vector3 toNormal, float pictures)
        {
            var (start, end) = (woven, woven += pictures);
            var (low, high) = (from + fromNormal * Thickness, to + toNormal * Thickness);
            builder.Quad(
                Add(low, -1, fromNormal),
                Add(low, 1, fromNormal),
                Add(high, 1, toNormal),
                Add(high, -1, toNormal)
            );
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var aside = Vector3.Right * side;
                builder.Quad(
                    Add(from, side, aside),
                    Add(low, side, aside),
                    Add(high, side, aside),
                    Add(to, side, aside)
                );
            }

            int Add(Vector3 at, int side, Vector3 normal) =>
                builder.Add(
                    at.WithX(side * width / 2),
                    normal,
                    new((side + 1) / 2f, at == from || at == low ? start : end)
                );
        }
    }

    /// <summary>
    /// Splits steps where the shade at the foot of a model ends, so that it is as high on all of them.
    /// </summary>
    private static (float Foot, float Height)[] Courses(float height) =>
        height > ModelBaker.FootReach
            ? [(0, ModelBaker.FootReach), (ModelBaker.FootReach, height - ModelBaker.FootReach)]
            : [(0, height)];

    /// <summary>A level rail that runs along +Z from its origin, for landings.</summary>
    /// <param name="endsAtPost">It runs into another's post, and has none of its own there.</param>
    public static Prop Banister(float length, bool endsAtPost = false) =>
        Prop.Named("Banister")
            .Looks(Balustrade(Vector3.Zero, new(0, 0, length), (int)(length / Spacing) + 1, endsAtPost))
            .Fixed(SurfaceMaterial.Wood);

    /// <summary>
    /// The post at the head of a flight, in which its banister and the landing's meet. It stands on the stairwell's
    /// edge.
    /// </summary>
    public static Prop Newel() =>
        Prop.Named("Newel")
            .Looks(
                new Model()
                    .Solid(Shapes.Box(0.15f, RailHeight + 0.1f, 0.15f, round: 0.012f), Patterns.Wood(Palette.Walnut))
                    .Add(Shapes.Box(0.18f, 0.03f, 0.18f, round: 0.01f).At(y: RailHeight + 0.1f), Palette.Walnut)
                    .Add(Shapes.Sphere(0.075f).At(y: RailHeight + 0.19f), Palette.Walnut)
            )
            .Fixed(SurfaceMaterial.Wood);

    private static Model Balustrade(Vector3 from, Vector3 to, int posts, bool endsAtPost = false)
    {
        var step = (to - from) / (posts - 1);
        var spindle = Shapes.Lathe(
            [
                // Stout and alike at both ends: what narrows much looks like an icicle from across the room.
                (0.024f, 0),
                (0.024f, 0.15f),
                (0.019f, 0.165f),
                (0.019f, 0.19f),
                (0.027f, 0.21f),
                (0.021f, 0.235f),
                (0.021f, 0.615f),
                (0.027f, 0.64f),
                (0.019f, 0.66f),
                (0.024f, 0.69f),
                (0.024f, RailHeight),
            ],
            sides: 8
        );
        var rail = Shapes
            .Box(0.07f, 0.05f, (to - from).Length(), round: 0.02f)
            .Turned(Quaternion.LookRotation(to - from));
        var middle = (from + to) / 2;
        return new Model()
            .Add(Spindles(spindle), Palette.China)
            .Solid(Spindles(Shapes.Block(Core, RailHeight, Core)))
            .Solid(rail.At(middle).At(y: RailHeight - 0.02f), Patterns.Wood(Palette.Walnut))
            .Solid(Ends(Shapes.Box(0.09f, RailHeight + 0.1f, 0.09f)), Patterns.Wood(Palette.Walnut))
            .Add(Ends(Shapes.Sphere(0.055f).At(y: RailHeight + 0.14f)), Palette.Walnut);

        Shape Spindles(Shape one) => one.At(middle).Row(posts - 2, step.X, step.Y, step.Z);

        Shape Ends(Shape post) => endsAtPost ? post.At(from) : post.At(middle).Row(2, 0, to.Y - from.Y, to.Z - from.Z);
    }
}
