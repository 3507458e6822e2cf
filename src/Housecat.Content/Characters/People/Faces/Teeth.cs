/*
 * Sets boxes for teeth along an arch and runs a tube of gum behind them, both placed by OnArch in
 * head sizes and scaled last, so that positions grow with the shapes.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Characters.People.Faces;

/// <summary>A row of teeth in its gum, with its origin at the bite behind the front teeth.</summary>
public static class Teeth
{
    private const int Count = 8;

    public static Model Row(float headSize, bool isUpper)
    {
        var up = isUpper ? 1 : -1;
        var model = new Model().Floating();
        for (var i = 0; i < Count; i++)
        {
            // From -73.5 to 73.5 degrees. The count is even, so the middle falls between two
            // teeth.
            var degrees = (i - (Count - 1) / 2f) * 21;
            model.Add(
                Box(0.054f, 0.05f, 0.03f, round: 0.01f)
                    .Centred()
                    .Turned(y: degrees * 0.8f)
                    .At(OnArch(degrees, 0.025f * up, 1))
                    .Scaled(headSize),
                Palette.China
            );
        }
        // Seven points out to 84 degrees, past the last tooth, on a smaller arch.
        Vector3[] gum = [.. Enumerable.Range(-3, 7).Select(i => OnArch(i * 28, 0.062f * up, 0.78f))];
        return model.Add(Tube(gum, 0.03f, steps: 1, sides: 6).Scaled(headSize), Palette.Pink).Glossy();
    }

    private static Vector3 OnArch(float degrees, float y, float size)
    {
        var (sin, cos) = float.SinCos(degrees * Scalar.DegToRad);
        // Size shrinks the arch towards its centre, not towards the origin.
        return new Vector3(0.155f * sin * size, y, 0.12f * (cos * size - 1) - 0.015f);
    }
}
