/*
 * Builds a tied plastic bag by turning a profile round the vertical axis and pushing its points
 * about with noise. BinBag wraps the model as a prop with a body, while Bag gives the bare model,
 * with a lighter build for heaps. Inside Bag, Crease feeds both the shape, through Filled, and the
 * colour, through Creased, so that folds and shading follow one pattern. The sheen comes from
 * Film, whose normal map is painted facet by facet in Crumples.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Toon;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Thin plastic full of rubbish, tied at the neck.</summary>
public static class BinBags
{
    /// <summary>
    /// Metres up to the tie. The profile ends here, the ruff starts here and the lean reaches its
    /// full 0.05 here, but the profile's other heights do not follow when it changes.
    /// </summary>
    private const float Neck = 0.385f;

    public static Prop BinBag(Colour? plastic = null) =>
        Prop.Named("Bin bag").Looks(Bag(plastic ?? Palette.Charcoal)).Body(mass: 2, material: SurfaceMaterial.Fabric);

    /// <summary>Full of corners, slumped, and tied at the neck.</summary>
    /// <param name="isInHeap">With fewer triangles, none below, and without a sheen.</param>
    internal static Model Bag(Colour plastic, int seed = 0, bool isInHeap = false)
    {
        // Must stay a whole number: Atan2 jumps between pi and -pi on one side of the bag, and
        // only whole waves meet there without a step.
        const int Pleats = 9;
        (float Radius, float Y)[] profile =
        [
            .. isInHeap ? [] : new[] { (0f, 0.004f), (0.1f, 0f) },
            (0.165f, 0.012f),
            (0.2f, 0.055f),
            (0.208f, 0.11f),
            (0.2f, 0.17f),
            (0.178f, 0.23f),
            (0.138f, 0.285f),
            (0.086f, 0.33f),
            (0.044f, 0.362f),
            (0.024f, Neck),
        ];
        var sides = isInHeap ? 18 : 36;
        var film = isInHeap ? Colour.White : new Finish(Film, Colour.White);
        // Its first ring equals the profile's last, and both pass through Filled, so no gap opens
        // between ruff and bag.
        var ruff = Lathe([(0.024f, Neck), (0.05f, 0.42f), (0.09f, 0.465f)], sides).TwoSided();
        // The tie is not warped, so it is set at x 0.05 by hand, which is how far Filled leans the
        // bag at Neck.
        var bag = new Model()
            .Add(Lathe(profile, sides).Warped(Filled), film, Creased)
            .Add(ruff.Warped(Filled), film, Creased)
            .Add(Cylinder(0.036f, 0.02f, sides: 10).At(0.05f, Neck - 0.01f), Palette.Lemon);
        return isInHeap
            ? bag
            : bag.Add(
                Tube(
                        [(0.03f, Neck, -0.02f), (0.06f, Neck - 0.01f, -0.05f), (0.08f, Neck - 0.05f, -0.06f)],
                        0.004f,
                        sides: 5
                    )
                    .Copied(Matrix4x4.Identity, Matrix4x4.CreateRotationY(0.9f)),
                Palette.Lemon
            );

        Colour Creased(Vector3 at) => plastic.Lighter(0.05f + 0.2f * Crease(at)).Darker(0.5f * (1 - Crease(at)));

        // Pleats run down from the neck, and lose themselves between what pokes the bag out.
        Vector3 Filled(Vector3 at)
        {
            var gathered = Scalar.InverseLerp(0.1f, 0.33f, at.Y);
            var poked = Noise.Perlin(at.X * 11 + seed * 5.3f + 3, at.Z * 11 + at.Y * 8 + 7) - 0.5f;
            // Pleats rule near the neck and lumps lower down. With gathered at 1 and poked at 0, a
            // crease of 1 gives 1.1 and one of 0 gives 0.9, while the weight of poked falls from
            // 0.42 to 0.126.
            var bulge = 1 + 0.2f * gathered * (Crease(at) - 0.5f) + 0.42f * poked * (1 - gathered * 0.7f);
            var lean = 0.05f * Scalar.InverseLerp(0.12f, Neck, at.Y);
            return new(at.X * bulge + lean, at.Y, at.Z * bulge * 0.94f);
        }

        float Crease(Vector3 at) =>
            0.5f
            + 0.5f
                * MathF.Sin(
                    MathF.Atan2(at.Z, at.X) * Pleats + 1.4f * Noise.Perlin(at.Y * 13 + seed, at.X * 9) * 3 + seed
                );
    }

    /// <summary>Crumpled so finely that only its sheen tells of it.</summary>
    private static Material Film =>
        Materials.Get(
            nameof(Film),
            () =>
            {
                var film = new Material(BuiltInShaders.Toon, Colour.White);
                film.EnableKeyword("CV_USE_SPECULAR");
                film.SetFloat("_SpecularHardness", 0.5f);
                film.SetFloat("_SpecularRoughness", 0.9f);
                _ = new CelvaneMaterial(film)
                {
                    EnableNormalMap = true,
                    NormalMap = Crumples,
                    NormalMapWeight = 0.7f,
                };
                return film;
            }
        );

    /// <summary>Which way each facet leans: to the right the redder, and up the greener.</summary>
    private static ImageTexture Crumples =>
        Sketch.Paint(
            nameof(Crumples),
            512,
            512,
            page =>
            {
                page.Fill(Leaning(0, 0));
                // The largest facets go first, so that smaller ones lie over them and break them
                // up.
                foreach (var (count, size) in ((int, float)[])[(120, 1.7f), (500, 0.8f), (500, 0.5f)])
                    page.Scatter(count, 12 * size, facet => facet.At(0, 0, AddFacet, scale: size), maxTurn: 30);
            },
            TextureWrap.Repeat
        );

    private static void AddFacet(Sketch page)
    {
        var lean = Leaning(page.Random.Range(-1f, 1f), page.Random.Range(-1f, 1f));
        page.Path("M-2 -10 L2.4 -3 L1 8 L-2.2 3 Z", lean.WithAlpha(0.6f));
    }

    /// <summary>
    /// Packs a slope into a normal map's colour: 0 becomes 0.5, which is level, and -1 to 1 becomes
    /// 0.22 to 0.78.
    /// </summary>
    private static Colour Leaning(float right, float up) => new(0.5f + 0.28f * right, 0.5f + 0.28f * up, 1, 1);
}
