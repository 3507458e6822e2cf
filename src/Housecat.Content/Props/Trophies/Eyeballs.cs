using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The goggling eyes that creatures share.</summary>
internal static class Eyeballs
{
    /// <summary>A white eye whose pupil is on top, before it is turned.</summary>
    public static Model Eyeball(float radius, Quaternion turn, Colour? white = null) =>
        new Model()
            .Add(Sphere(radius, sides: 20), white ?? Palette.China)
            .Add(
                Blob(radius * 1.1f, radius * 0.5f, radius * 1.1f, sides: 20).At(y: radius * 0.82f).Turned(turn),
                Palette.Ink
            )
            .Glossy()
            .Floating();
}
