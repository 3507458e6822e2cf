using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit;

/// <summary>
/// Colours in other finishes than matte. Each finish in a model is one more draw, so small props keep to one.
/// </summary>
public static class Finishes
{
    public static Finish Glossy(this Colour colour) => new(Materials.Glossy, colour);

    public static Finish Glowing(this Colour colour) => new(Materials.Glowing, colour);

    /// <summary>
    /// For what a label is written on. Letters are smooth already, and stay as sharp as those of a sign.
    /// </summary>
    public static Colour Printed(this Colour colour) => colour.WithAlpha(Material.OpacityOfPrint);

    public static Finish Glass(this Colour colour, float opacity = 0.4f) =>
        new(Materials.Glass, colour.WithAlpha(opacity));
}
