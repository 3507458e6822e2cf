using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Curtains, rugs, cushions, towels and slippers.</summary>
public static class Fabrics
{
    private const float Pile = 0.008f;
    private const float Fringe = 0.085f;

    /// <summary>Folded. It darkens where a tap wets it.</summary>
    public static Prop TeaTowel()
    {
        const float Width = 0.18f,
            Depth = 0.16f,
            Thick = 0.0075f;
        var model = new Model().Solid(Block(Width, Thick * 3, Depth));
        for (var fold = 0; fold < 3; fold++)
        {
            // No two folds lie quite alike.
            var (y, turn) = (fold * Thick, (fold - 1) * 1.8f);
            model.Add(Strip(-0.5f, 0.5f, 0).At(y: y).Turned(y: turn), Palette.China.Darker(0.04f * (2 - fold)));
            foreach (var (from, to) in new[] { (-0.36f, -0.28f), (-0.25f, -0.23f), (0.23f, 0.25f), (0.28f, 0.36f) })
                model.Add(Strip(from, to, 0.0005f).At(y: y).Turned(y: turn), Palette.Tomato);
        }
        return Prop.Named("Tea towel")
            .Looks(model.Unwrapped())
            .Body(0.5f, material: SurfaceMaterial.Fabric)
            .Grabbable()
            .Paintable(resolution: 256);

        // Part of a fold, from one share of its width to another, which is rounded where the cloth turns back.
        static Shape Strip(float from, float to, float proud)
        {
            const int Steps = 10;
            var top = Enumerable
                .Range(0, Steps + 1)
                .Select(i => Scalar.Lerp(from, to, (float)i / Steps))
                .Select(x => (X: x * Width, Y: Thick * Roundness(x) + 0.0012f * MathF.Sin(x * 17) + proud))
                .ToArray();
            return Extrusion([.. top, (to * Width, 0.001f), (from * Width, 0.001f)], Depth + proud * 2, bevel: 0.002f);
        }

        static float Roundness(float x) => MathF.Sqrt(MathF.Max(0.12f, 1 - MathF.Pow(MathF.Abs(x) * 2, 16)));
    }

    /// <summary>
    /// A pair, drawn back from a window of that width, that reach the floor and that the cat can climb.
    /// </summary>
    public static Prop Curtains(float windowWidth = 1.2f, float height = 2.28f, Colour? cloth = null)
    {
        const float Drape = 0.45f;
        const float TieHeight = 0.8f;
        const float Tied = 0.42f;
        const float DotSpacing = 0.16f;
        const float Shoulder = 0.35f;

        // Under the rail, or the ceiling would keep the cat from getting up there. It then has its paws on the rail.
        var perch = MathF.Min(height - 0.2f, 2.08f);
        const int Columns = 24;
        var (colour, outer) = (cloth ?? Palette.Coral, windowWidth / 2 + 0.42f);
        var middle = outer - 0.2f;
        var model = new Model()
            .Add(
                Sheet(Columns, 6, Fold).Mapped(Unfold).Paired(),
                Patterns.Dots(colour, colour.Lighter(0.6f)) with
                {
                    Repeat = 0,
                },
                at => Colour.White.Darker((at.Z + 0.04f) * 2.2f)
            )
            // A padded band with corded edges, and the knob that it is hooked on.
            .Add(Sheet(14, 2, Band).Paired(), Patterns.Weave(Palette.Mustard, 0.05f))
            .Add(Sheet(14, 1, (u, v) => Band(u, v * 0.17f) + Vector3.Back * 0.002f).Paired(), Palette.Butter)
            .Add(Sheet(14, 1, (u, v) => Band(u, 0.83f + v * 0.17f) + Vector3.Back * 0.002f).Paired(), Palette.Butter)
            .Add(Sphere(0.016f, sides: 6).At(outer + 0.012f, TieHeight + 0.045f, 0.04f).Paired(), Palette.Mustard)
            .Solid(Block(Drape, perch, 0.1f).At(x: middle).Paired())
            // A cat that pushes on at the wall moves along the rail, and the pelmet's ends keep it up there.
            .Solid(Block(outer * 2, 0.1f, 0.1f).At(y: perch - 0.1f))
            .Solid(Box(0.03f, height - perch, 0.2f).At(outer + 0.015f, perch, -0.04f).Paired(), Palette.Oak)
            .Add(Sheet(32, 1, Frill), colour.Darker(0.08f))
            .Add(Box(outer * 2 + 0.06f, 0.04f, 0.2f).At(0, height - 0.03f, -0.04f), Palette.Oak);
        return Prop.Named("Curtains")
            .Looks(model)
            .Fixed(SurfaceMaterial.Fabric)
            // Who walks past along the wall brushes against the cloth's edge, and is led round it before he feels this.
            .Climbable(across: Block(Drape * 0.7f, Shoulder, 0.02f).At(middle, z: -0.05f).Paired())
            // Flush with the edge of a sill, which would else push a climbing cat off the cloth.
            .Climbable(across: Block(Drape, perch - Shoulder, 0.02f).At(middle, Shoulder, -0.1f).Paired());

        Vector3 Fold(float u, float v)
        {
            var y = v <= 1 / 3f ? v * 3 * TieHeight : Scalar.Lerp(TieHeight, height - 0.05f, (v - 1 / 3f) * 1.5f);
            var loose = MathF.Sqrt(MathF.Abs(y - TieHeight) / (height - TieHeight));
            var spread = Tied + (1 - Tied) * loose * (y < TieHeight ? 0.78f : 1.15f);
            // No fold is as deep as the next, and all fall open towards the floor.
            var deep = Scalar.Lerp(0.02f, 0.036f + 0.008f * float.SinPi(u * 3 + y), MathF.Min(loose * 3, 1));
            return new(
                outer - (1 - u) * Drape * spread,
                y + Scalar.Lerp(0.004f, 0.02f, y / height),
                float.CosPi(u * 8 + 0.25f * float.SinPi(y * 1.3f) * u * (1 - u) * 4) * deep
            );
        }

        // Tight round the cloth, a little higher at its outer side.
        Vector3 Band(float u, float v)
        {
            const float Half = Drape * Tied / 2;
            var (sin, cos) = float.SinCosPi(u);
            return new(
                outer - Half - MathF.Sign(cos) * (Half + 0.012f) * MathF.Pow(MathF.Abs(cos), 0.65f),
                TieHeight + 0.015f + (v - 0.5f) * 0.065f + 0.045f * (u - 0.5f) - 0.02f * sin,
                0.05f - (0.084f + 0.008f * float.SinPi(v)) * MathF.Pow(MathF.Max(sin, 0), 0.55f)
            );
        }

        // The dots are printed on the cloth, and go round its folds.
        Vector2 Unfold(Vector2 at)
        {
            var across = 0f;
            for (var column = 0; column < at.X * Columns - 0.5f; column++)
                across += Vector3.Distance(Fold((float)column / Columns, 1), Fold((column + 1f) / Columns, 1));
            return new Vector2(across, Fold(at.X, at.Y).Y) / DotSpacing;
        }

        Vector3 Frill(float u, float v) =>
            new(
                (u * 2 - 1) * outer,
                height - 0.02f - (1 - v) * (0.13f + 0.08f * MathF.Abs(float.SinPi(u * 4))),
                -0.11f + float.CosPi(u * 16) * 0.015f
            );
    }

    /// <summary>It has no collider: the floor runs on under it.</summary>
    public static Prop Rug(float width = 2.4f, float depth = 1.6f, Colour? field = null, Colour? border = null) =>
        FloorCovering(
            new Model()
                .Add(
                    Box(width, Pile, depth, round: Pile / 2).MappedFromAbove().Mapped(uv => uv * 2 + Vector2.UnitY),
                    Rugs.Quarter(
                        width,
                        depth,
                        field ?? Palette.Berry.Lighter(0.15f),
                        border ?? Palette.Navy.Lighter(0.15f)
                    )
                )
                .Add(
                    Sheet(1, 1, (u, v) => new((u - 0.5f) * depth, Scalar.Lerp(0.002f, Pile * 0.8f, v), v * Fringe))
                        .Mapped(uv => uv * new Vector2(MathF.Round(depth / 0.18f), 1))
                        .At(z: -width / 2 - Fringe + 0.004f)
                        .Turned(y: 90)
                        .Copied(Matrix4x4.Identity, Matrix4x4.CreateRotationY(MathF.PI)),
                    new Finish(Materials.CutOut(Rugs.Fringe()), Palette.Cream)
                )
        );

    /// <inheritdoc cref="Rug"/>
    public static Prop RoundRug(float width = 1.4f, float? depth = null, Colour? first = null, Colour? second = null) =>
        FloorCovering(
            new Model().Add(
                Slab([(0, 0), .. Contours.Arc(width / 2, 0, 90, steps: 18)], Pile)
                    .Without(Vector3.Forward, Vector3.Left, Vector3.Down)
                    .Around(4)
                    .Scaled(1, 1, (depth ?? width) / width),
                Rugs.RoundQuarter(width, first ?? Palette.Teal, second ?? Palette.Mustard)
            )
        );

    public static Prop Cushion(Colour? cloth = null)
    {
        const float Width = 0.38f;
        const int Side = 4;
        var colour = cloth ?? Palette.Berry;

        // Along the seam, which runs in between the corners.
        var cord = new Vector3[Side * 4 + 1];
        for (var i = 0; i < cord.Length; i++)
        {
            var along = i % Side * 2f / Side - 1;
            cord[i] =
                Quaternion.Euler(0, i / Side * 90, 0)
                * new Vector3(along, 0, 0.9f + 0.1f * along * along)
                * (Width / 2);
        }
        var model = new Model()
            .Add(Pillow(Width, 0.15f, Width).At(y: 0.075f), Patterns.Weave(colour, 0.06f))
            .Add(Tube(cord, 0.006f, steps: 1, sides: 5).At(y: 0.075f), colour.Darker(0.25f))
            .Add(Blob(0.05f, 0.025f, 0.05f, sides: 8).At(y: 0.075f).Row(2, y: 0.145f), Palette.Cream)
            .Add(Sphere(0.022f, sides: 10).At(y: 0.075f).AtCorners(0.195f, 0.195f), Palette.Cream)
            .Solid(Block(0.32f, 0.13f, 0.32f));
        return Prop.Named("Cushion")
            .Looks(model)
            .Body(mass: 0.8f, InteractionObject.Pillow, SurfaceMaterial.Fabric)
            .Grabbable();
    }

    /// <summary>Knitted, with room for a foot.</summary>
    public static Prop Slipper()
    {
        const float Sole = 0.018f,
            Toe = -0.124f,
            Opening = 0.015f;
        var wool = Patterns.Yarn(Palette.Berry.Lighter(0.15f));
        var model = new Model()
            .Add(Slab(Contours.RoundedRectangle(0.1f, 0.26f, 0.048f, steps: 6), 0.022f, bevel: 0.005f), Palette.Cream)
            .Add(Slab(Contours.RoundedRectangle(0.082f, 0.24f, 0.04f, steps: 6), 0.004f).At(y: 0.02f), Palette.Pink)
            .Add(Sheet(14, 8, Upper).Mapped(uv => uv * new Vector2(4, 2)).TwoSided(), wool)
            .Add(
                Tube([.. Enumerable.Range(0, 13).Select(i => Upper(i / 12f, 1))], 0.006f, steps: 1, sides: 7),
                Palette.Cream
            )
            .Add(
                Sphere(0.023f, sides: 14).Mapped(uv => uv * new Vector2(4, 2)).At(0, 0.072f, -0.06f),
                Patterns.Yarn(Palette.China)
            )
            .Solid(Block(0.1f, 0.022f, 0.26f))
            .Solid(Block(0.09f, 0.05f, 0.12f).At(0, 0.02f, -0.055f));
        return Prop.Named("Slipper")
            .Looks(model)
            .Body(mass: 0.5f, material: SurfaceMaterial.Fabric)
            .Grabbable()
            .Mouthful();

        // From side to side over the foot, and from the toe to the opening.
        static Vector3 Upper(float u, float v)
        {
            var (rise, across) = float.SinCosPi(u);
            var full = MathF.Pow(float.SinPi(0.5f * MathF.Max(v, 0.001f)), 0.6f);
            return new(
                -across * 0.049f * MathF.Sqrt(full),
                Sole + rise * 0.047f * full,
                Scalar.Lerp(Toe, Opening - 0.012f * rise, v)
            );
        }
    }

    /// <summary>Folded.</summary>
    public static Prop Towel(Colour? colour = null) =>
        Prop.Named("Towel")
            .Looks(
                new Model()
                    // Folded twice, with the fold to the front.
                    .Solid(Block(0.25f, 0.05f, 0.19f))
                    .Add(Box(0.26f, 0.026f, 0.2f, 0.0128f), colour ?? Palette.Pink)
                    .Add(Box(0.256f, 0.026f, 0.194f, 0.0128f).At(y: 0.024f), colour ?? Palette.Pink)
                    .Add(Box(0.018f, 0.0268f, 0.1948f, 0.013f).Row(2, x: 0.036f).At(0.07f, 0.0236f), Palette.China)
            )
            .Body(0.5f, material: SurfaceMaterial.Fabric)
            .Grabbable();

    private static Prop FloorCovering(Model model) =>
        Prop.Named("Rug").Looks(model.Floating()).Fixed(SurfaceMaterial.Fabric, InteractionObject.Carpet).Shadowless();
}
