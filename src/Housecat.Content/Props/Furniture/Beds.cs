/*
 * Builds a bed as one fixed prop out of simple shapes. Quilted layers frame, mattress, quilt and
 * pillows, adds solid blocks without a finish to fill out what can be touched, and closes both
 * ends with a board from End, tall at the head (+z) and low at the foot (-z). No state is kept
 * between calls.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Where people sleep.</summary>
public static class Beds
{
    /// <summary>Its head is at the back.</summary>
    public static Prop Quilted(float width = 1.3f, Colour? quilt = null)
    {
        const float Length = 2;
        // The top of the bedding, from which quilt, solid block and ledge are measured: the quilt
        // is 0.27 high and starts at 0.52 - 0.27 = 0.25, so all of them rise together.
        const float Height = 0.52f;
        var wood = Patterns.Wood(Palette.Oak);
        // The pillows and their solid blocks repeat the same test and spacing, and must change
        // together: a width of 1.3 gives two, at x = -0.29 and 0.29, while 1.1 or less gives one
        // in the middle.
        var model = new Model()
            .Add(Box(width, 0.12f, Length).At(y: 0.2f), wood)
            // A chest for the linen: nothing gets under it, out of reach.
            .Solid(Block(width - 0.16f, 0.2f, Length - 0.1f), wood)
            .Add(Box(width - 0.06f, 0.2f, Length - 0.08f, round: 0.06f).At(y: Height - 0.22f), Palette.China)
            .Add(
                Box(width + 0.06f, 0.27f, Length * 0.68f, round: 0.08f).At(0, Height - 0.27f, -0.28f),
                Patterns.Patchwork(quilt ?? Palette.Berry, Palette.Teal, Palette.Mustard)
            )
            .Add(Box(width + 0.08f, 0.25f, 0.2f, round: 0.08f).At(0, Height - 0.235f, 0.36f), Palette.Cream)
            .Add(
                Pillow(0.56f, 0.18f, 0.4f, cells: 12)
                    .Turned(x: -20)
                    .At(0, Height + 0.08f, 0.74f)
                    .Row(width > 1.1f ? 2 : 1, x: 0.58f),
                Palette.China
            )
            .Solid(Block(width + 0.04f, Height - 0.2f, Length).At(y: 0.2f))
            .Solid(Block(0.5f, 0.12f, 0.34f).At(0, Height, 0.76f).Row(width > 1.1f ? 2 : 1, x: 0.58f))
            .Add(End(width, 1.15f, wood), new Vector3(0, 0, Length / 2))
            .Add(End(width, 0.72f, wood), new Vector3(0, 0, -Length / 2));
        return Prop.Named("Bed").Looks(model).Fixed(SurfaceMaterial.Fabric).Climbable().WithLedge(Height, z: -0.25f);
    }

    /// <summary>
    /// The heart is 0.053 deep in a board of 0.05, so it shows 1.5 mm proud on either face.
    /// </summary>
    private static Model End(float width, float height, Finish wood) =>
        new Model()
            .Solid(Extrusion(Contours.Arch(width, height - 0.2f, 0.2f), 0.05f, bevel: 0.012f).At(y: 0.2f), wood)
            .Add(Extrusion(Contours.Heart(0.16f, points: 36), 0.053f).At(y: height - 0.17f), Palette.Cream)
            .Solid(Box(0.08f, height - 0.1f, 0.08f).At(x: width / 2).Paired(), Palette.Walnut)
            .Add(Sphere(0.055f, sides: 16).At(width / 2, height - 0.06f).Paired(), Palette.Walnut);
}
