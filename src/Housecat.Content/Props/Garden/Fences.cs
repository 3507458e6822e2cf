/*
 * Builds three kinds of garden boundary, to whatever length the caller asks for. Each method first
 * derives from the length how many posts, pales or clumps it needs, and then spreads them evenly.
 * The visible parts stand over one plain solid block, so nothing can slip through the gaps, and
 * the finished prop is fixed in place.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What bounds a garden. Each runs along X, centred on its origin.</summary>
public static class Fences
{
    /// <summary>Low enough for a cat to hop over.</summary>
    public static Prop Picket(float length = 2.4f, Colour? paint = null)
    {
        const float Height = 0.5f,
            Pitch = 0.22f;
        var colour = Patterns.Wood(paint ?? Palette.China);
        // For 2.4 m this gives 10 pales and 3 posts. The pales are then spaced by length / pales,
        // 0.24 m rather than the nominal 0.22, to fill the length exactly. The 2 keeps a post at
        // either end, so posts - 1 is at least 1.
        var (pales, posts) = ((int)(length / Pitch), (int)(length / 2.4f) + 2);
        var pale = Extrusion(
            [(-0.055f, 0), (0.055f, 0), (0.055f, Height - 0.07f), (0, Height), (-0.055f, Height - 0.07f)],
            0.02f
        );
        var post = new Model()
            .Add(Block(0.1f, 0.57f, 0.1f).Row(posts, x: length / (posts - 1)), colour)
            .Add(
                Cone(0.09f, 0.07f, sides: 4).Turned(y: 45).At(y: 0.57f).Row(posts, x: length / (posts - 1)),
                Palette.Sage
            );
        // The solid is 0.1 m longer than the fence, to take in the outer half of each end post.
        return Prop.Named("Picket fence")
            .Looks(
                post.Add(pale.Row(pales, x: length / pales).At(z: -0.025f), colour)
                    .Add(Block(length, 0.06f, 0.03f).Row(2, y: 0.24f).At(y: 0.22f), colour.Darker(0.1f))
                    .Solid(Block(length + 0.1f, Height, 0.1f))
            )
            .Fixed();
    }

    public static Prop Boarded(float length = 2.4f, float height = 1.8f)
    {
        // Posts are counted as for the picket fence: 3 for 2.4 m, 1.2 m apart.
        var (posts, timber) = ((int)(length / 2.4f) + 2, Patterns.Wood(Palette.Oak));
        return Prop.Named("Board fence")
            .Looks(
                new Model()
                    .Solid(Block(length, height, 0.06f), Patterns.Boards(Palette.Honey))
                    .Add(Block(0.13f, height + 0.12f, 0.16f).Row(posts, x: length / (posts - 1)), timber)
                    .Add(Block(length, 0.09f, 0.11f).Row(2, y: height * 0.6f).At(y: height / 2), timber)
            )
            .Fixed();
    }

    public static Prop Hedge(float length = 2.4f, float height = 1.5f)
    {
        // A hedge of 2.4 m gets 3 clumps, centred at -0.8, 0 and 0.8 m. Each is 1.45 times as wide
        // as its share, 1.16 m, so that they merge, and i varies their height and lumps.
        var (look, clumps) = (new Model().Solid(Block(length, height, 0.7f)), (int)MathF.Ceiling(length / 1.1f));
        for (var i = 0; i < clumps; i++)
            look.Add(
                Blob(length / clumps * 1.45f, height * (1.2f + i % 3 * 0.05f), 0.9f, squareness: 0.55f, sides: 10)
                    .Lumpy(0.06f, i)
                    .At(length * ((i + 0.5f) / clumps - 0.5f), height * 0.42f),
                Greenery.Foliage(Palette.Leaf.Darker(0.15f))
            );
        look.Add(
            Sprays.Hedge(length, height * 1.02f, 0.93f),
            Sprays.In(Palette.Leaf),
            // Young shoots here, old leaves there.
            at => Colour.White.Darker(0.34f * Noise.Perlin(at.X * 2.3f + 7, at.Y * 2.3f + at.Z))
        );
        return Prop.Named("Hedge").Looks(look).Fixed(SurfaceMaterial.Fabric);
    }
}
