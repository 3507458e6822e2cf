using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Trees, bushes and flowers, light enough to be planted by the dozen.</summary>
public static class Greenery
{
    public static Finish Foliage(Colour green) =>
        Patterns.Repeating(
            nameof(Foliage),
            metres: 1.3f,
            page =>
            {
                page.Fill(Colour.White.Darker(0.22f));
                foreach (var shade in (float[])[0.32f, 0.12f, 0])
                    page.Scatter(70, 9, leaf => leaf.Leaf(0, 0, 9, Colour.White.Darker(shade)));
            }
        ) with
        {
            Colour = green,
        };

    public static Prop Tree(float height = 5, Colour? leaves = null, int seed = 0)
    {
        var (green, crown) = (leaves ?? Palette.SpringGreen, height * 0.5f);
        return Prop.Named("Tree")
            .Looks(
                new Model()
                    .Add(
                        Lathe(
                            [(height * 0.06f, 0), (height * 0.038f, height * 0.08f), (height * 0.028f, height * 0.6f)],
                            sides: 7
                        ),
                        Palette.Walnut
                    )
                    .Solid(Block(height * 0.07f, height * 0.5f, height * 0.07f))
                    .Add(
                        Blob(crown, crown * 0.9f, crown, sides: 10).Lumpy(0.1f, seed).At(y: height * 0.77f),
                        Foliage(green)
                    )
                    .Add(
                        Blob(crown * 0.72f, crown * 0.6f, crown * 0.72f, sides: 8)
                            .Lumpy(0.1f, seed + 1)
                            .At(crown * 0.36f, height * 0.58f)
                            .Turned(y: seed * 40)
                            .Around(3),
                        Foliage(green.Darker(0.08f))
                    )
            )
            .Fixed();
    }

    public static Prop Fir(float height = 6) =>
        Prop.Named("Fir")
            .Looks(
                new Model()
                    .Add(Cylinder(height * 0.03f, height * 0.2f, sides: 5), Palette.Walnut)
                    .Add(Cone(height * 0.27f, height * 0.45f, sides: 8).At(y: height * 0.14f), Palette.Forest)
                    .Add(
                        Cone(height * 0.21f, height * 0.4f, sides: 8).At(y: height * 0.37f),
                        Palette.Forest.Lighter(0.06f)
                    )
                    .Add(
                        Cone(height * 0.15f, height * 0.4f, sides: 8).At(y: height * 0.6f),
                        Palette.Forest.Lighter(0.12f)
                    )
            )
            .Fixed();

    public static Prop Bush(float size = 0.9f, Colour? blossom = null)
    {
        var look = new Model()
            .Add(Blob(size, size * 0.9f, size, sides: 10).Lumpy(0.08f).At(y: size * 0.3f), Foliage(Palette.Leaf))
            .Solid(Block(size * 0.98f, size * 0.68f, size * 0.55f))
            .Solid(Block(size * 0.55f, size * 0.68f, size * 0.98f));
        if (blossom is { } colour)
            look.Add(Sphere(size * 0.065f, sides: 4).At(size * 0.48f, size * 0.36f).Around(6), colour)
                .Add(Sphere(size * 0.065f, sides: 4).At(0, size * 0.63f, size * 0.33f).Around(5), colour.Lighter());
        return Prop.Named("Bush").Looks(look).Fixed(SurfaceMaterial.Fabric);
    }

    /// <summary>A clump of three, which the cat walks through.</summary>
    public static Prop Tulips(Colour? petals = null)
    {
        var look = new Model().Add(Leaf(0.2f, 0.05f).Around(2), Palette.Leaf);
        for (var i = 0; i < 3; i++)
        {
            var top = Quaternion.Euler(0, i * 120, 0) * new Vector3(0.08f, 0.22f + i * 0.05f, 0);
            look.Add(Cone(0.007f, top.Y, 0.004f, sides: 3).At(top.WithY(0)), Palette.Leaf)
                .Add(
                    Lathe([(0, 0), (0.032f, 0.02f), (0.024f, 0.07f), (0, 0.05f)], sides: 5).At(top),
                    petals ?? Palette.Berry
                );
        }
        return Prop.Named("Tulips").Looks(look).Fixed();
    }

    public static Prop Sunflower(float height = 1.5f) =>
        Prop.Named("Sunflower")
            .Looks(
                new Model()
                    .Add(Cone(0.02f, height, 0.012f, sides: 4), Palette.Leaf)
                    .Add(
                        Leaf(0.32f, 0.18f, curl: 70).Turned(x: -35).At(y: height * 0.45f).Around(2).Turned(y: 70),
                        Palette.Leaf
                    )
                    .Add(
                        Extrusion(Contours.Star(0.22f, 0.12f, points: 11), 0.01f).Turned(x: -12).At(0, height, -0.02f),
                        Palette.SafetyYellow
                    )
                    .Add(
                        Dome(0.1f, sides: 7).Scaled(1, 0.35f, 1).Facing().Turned(x: -12).At(0, height, -0.026f),
                        Palette.Soil
                    )
            )
            .Fixed();

    /// <summary>For the foot of a wall.</summary>
    public static Prop Ivy(float height = 2.4f)
    {
        var leaf = Card(0.17f, 0.17f).Turned(z: 45).Scaled(0.8f, 1, 1);
        var (look, random) = (new Model().Floating(), new SeededRandom((int)(height * 10)));
        for (var y = 0.1f; y < height; y += 0.025f)
        {
            var x = MathF.Sin(y * 2.4f) * 0.2f + random.Range(-0.55f, 0.55f) * (1.15f - y / height);
            look.Add(
                leaf.Turned(x: 18, z: random.Range(-40f, 40f)).At(x, y, random.Range(-0.05f, -0.02f)),
                Colour.Lerp(Palette.Forest, Palette.SpringGreen, random.Value)
            );
        }
        return Prop.Named("Ivy").Looks(look).Fixed();
    }
}
