using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Kit;

/// <summary>Round dials on a front face, whose needles sweep clockwise from the lower left.</summary>
internal static class Gauges
{
    /// <summary>Degrees from one end of the scale to the other.</summary>
    public const float Sweep = 240;
    private const int Marks = 9;

    /// <summary>Returns a needle that rises as it turns the negative way about its X axis.</summary>
    public static Transform GaugeAboutX(this Prop owner, string name, Vector3 at, float radius) =>
        owner
            .Face(name, at, radius)
            .Holder("Pivot", rotation: Quaternion.Euler(0, 0, Sweep / 2) * Quaternion.Euler(0, -90, 0))
            .Needle(Vector3.Up, radius);

    /// <summary>Returns a needle that rises as it turns about its Y axis, and its rest pose.</summary>
    public static (Transform Needle, Transform Zero) GaugeAboutY(
        this Prop owner,
        string name,
        Vector3 at,
        float radius
    ) => owner.Face(name, at, radius).NeedleAboutY(radius);

    /// <summary>The same, for a face that has been made already.</summary>
    public static (Transform Needle, Transform Zero) NeedleAboutY(this Prop face, float radius)
    {
        var pivot = face.Holder("Pivot", rotation: Quaternion.Euler(0, 0, Sweep / 2) * Links.OnFront);
        return (pivot.Needle(Vector3.Forward, radius), pivot.Point("Rest"));
    }

    private static Prop Face(this Prop owner, string name, Vector3 at, float radius)
    {
        var face = new Model()
            .Add(Cylinder(radius, 0.008f, sides: 24).Facing().At(z: 0.014f), Palette.China)
            .Add(Torus(radius, radius * 0.08f, sides: 24).Facing().At(z: 0.006f), Palette.Brass);
        for (var i = 0; i < Marks; i++)
        {
            var share = i / (Marks - 1f);
            face.Add(
                Block(radius * 0.1f, radius * 0.22f, 0.004f)
                    .At(0, radius * 0.62f, 0.005f)
                    .Turned(z: Sweep * (0.5f - share)),
                Colour.Lerp(Palette.Teal, Palette.Tomato, share)
            );
        }
        return owner.Part(name, face.Floating(), at + Vector3.Back * 0.014f);
    }

    private static Transform Needle(this Prop pivot, Vector3 along, float radius) =>
        pivot
            .Part(
                "Needle",
                new Model()
                    .Add(Rod(Vector3.Zero, along * radius * 0.75f, radius * 0.07f, radius * 0.025f), Palette.Tomato)
                    .Add(Sphere(radius * 0.12f), Palette.Ink)
                    .Floating()
            )
            .Transform;
}
