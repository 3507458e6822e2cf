using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Kit;

/// <summary>Sheet metal that controls are set into.</summary>
public static class Panels
{
    /// <summary>
    /// A worn plate, screwed to the wall by its corners. It stands on the origin, with its back at z = 0, and has no
    /// solids.
    /// </summary>
    public static Model Plate(float width, float height, float depth, Colour paint)
    {
        const float Inset = 0.024f;
        var (across, up) = (width - Inset * 2, height - Inset * 2);
        return new Model()
            .Add(Box(width, height, depth, 0.008f).At(z: -depth / 2), Patterns.Enamel(paint))
            // Its rolled edge.
            .Add(
                Box(width + 0.018f, height + 0.018f, depth * 0.6f, 0.006f).At(0, -0.009f, -depth * 0.3f),
                paint.Darker(0.3f)
            )
            .Add(
                Cylinder(0.0105f, 0.005f, 0.002f, sides: 12)
                    .Facing()
                    .Row(2, x: across)
                    .Row(2, y: up)
                    .At(0, height / 2, -depth),
                Palette.Silver
            )
            .Add(
                Block(0.015f, 0.003f, 0.0012f)
                    .Centred()
                    .Turned(z: 35)
                    .Row(2, x: across)
                    .Row(2, y: up)
                    .At(0, height / 2, -depth - 0.005f),
                Palette.Charcoal
            );
    }
}
