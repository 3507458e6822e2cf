using Housecat.Engine.Maths;

namespace Housecat.Content.Kit;

/// <summary>
/// Colours in other finishes than matte. Each finish in a model is one more draw, so small props keep to one.
/// </summary>
public static class Finishes
{
    public static Finish Glossy(this Colour colour) => new(Materials.Glossy, colour);

    public static Finish Glowing(this Colour colour) => new(Materials.Glowing, colour);

    public static Finish Glass(this Colour colour, float opacity = 0.4f) =>
        new(Materials.Glass, colour.WithAlpha(opacity));
}
