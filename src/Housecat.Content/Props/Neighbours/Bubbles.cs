/*
 * Makes the glowing bubble a part of its speaker, so it is placed in the speaker's own space; the
 * tail starts at y -0.06, inside the body's lower edge at -0.07, which leaves no gap.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

internal static class Bubbles
{
    /// <summary>An empty speech bubble that faces -Z, centred on that place.</summary>
    public static Prop Speech(Prop speaker, Vector3 at) =>
        speaker.Part(
            "Bubble",
            new Model()
                .Add(Extrusion(Contours.RoundedRectangle(0.2f, 0.14f, 0.05f), 0.01f), Palette.China.Glowing())
                .Add(Extrusion([(0, -0.06f), (0.06f, -0.11f), (0.05f, -0.06f)], 0.01f), Palette.China.Glowing())
                .Floating(),
            at
        );
}
