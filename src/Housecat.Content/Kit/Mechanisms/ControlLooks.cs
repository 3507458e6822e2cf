/*
 * Puts together models from simple shapes, in metres, and returns a new one from each call,
 * without any state. The looks for buttons, knobs and levers stand on or turn about their origin,
 * so the mechanisms can place them without an offset. Most end in one glossy finish for the whole
 * model, which keeps them to a single draw. RockerEdge ties the Rocker to Buttons.RockerSwitch: at
 * a length of 0.09 the red part begins at -0.0225, just inside the pressing area that begins at
 * -0.027.
 */
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit;

/// <summary>Stock looks for controls, big enough for a paw.</summary>
public static class ControlLooks
{
    /// <summary>Where the end of a rocker that turns it on begins, as a share of its length from its middle.</summary>
    public const float RockerEdge = -0.3f;

    /// <summary>
    /// The profile runs from foot to top as pairs of radius and height. Only the radii scale, so a
    /// wider button is just as high, 0.0235.
    /// </summary>
    public static Model Button(Colour colour, float radius = 0.025f) =>
        new Model().Add(
            Shapes.Lathe(
                [(radius, 0), (radius, 0.013f), (radius * 0.88f, 0.019f), (radius * 0.5f, 0.0225f), (0, 0.0235f)],
                sides: 20
            ),
            colour.Glossy()
        );

    /// <summary>The red end turns it on.</summary>
    public static Model Rocker(Colour colour, float length = 0.09f) =>
        new Model()
            .Add(Shapes.Box(length * 0.55f, 0.018f, length, 0.006f), colour)
            .Add(Shapes.Box(length * 0.4f, 0.02f, length * 0.7f, 0.005f).At(z: length * 0.1f), Palette.Tomato)
            .Glossy();

    /// <summary>
    /// The ring is centred on the top face, so half of its thickness stands out of the pad.
    /// </summary>
    public static Model Pad(Colour colour) =>
        new Model()
            .Add(Shapes.Box(0.09f, 0.012f, 0.09f, 0.005f), colour)
            .Add(Shapes.Torus(0.024f, 0.004f).At(y: 0.012f), Palette.China)
            .Glossy();

    /// <summary>
    /// The grip looks the same from both ends; the red dot towards +Z is what shows where the knob
    /// points.
    /// </summary>
    public static Model Knob(Colour colour, float radius = 0.032f) =>
        new Model()
            .Add(Shapes.Cone(radius, 0.016f, radius * 0.85f, sides: 24), colour)
            .Add(Shapes.Box(radius * 0.45f, 0.034f, radius * 1.7f, 0.005f), colour.Lighter())
            .Add(Shapes.Sphere(radius * 0.15f).At(0, 0.034f, radius * 0.55f), Palette.Tomato)
            .Glossy();

    /// <summary>
    /// The short cylinder is turned to lie along X as the axle, and the rod starts at its centre,
    /// so the lever should turn about X through its origin.
    /// </summary>
    public static Model Lever(Colour ball, float length = 0.2f) =>
        new Model()
            .Add(Shapes.Cylinder(0.025f, 0.04f, round: 0.005f).Centred().Turned(z: 90), Palette.Charcoal)
            .Add(Shapes.Rod(Vector3.Zero, Vector3.Up * length, 0.009f), Palette.Steel)
            .Add(Shapes.Sphere(0.028f).At(y: length), ball)
            .Glossy();

    /// <summary>
    /// The handle stands at +X on the rim, over the end of the first of the five spokes. A rim
    /// wider than 0.2 gets its own count of segments, 52.
    /// </summary>
    public static Model Crank(Colour colour, float radius = 0.1f) =>
        new Model()
            .Add(Shapes.Cylinder(0.02f, 0.05f, round: 0.005f), Palette.Steel)
            .Add(Shapes.Torus(radius, 0.012f, radius > 0.2f ? 52 : null).At(y: 0.04f), colour)
            .Add(Shapes.Rod(Vector3.Zero, Vector3.Right * radius, 0.007f).At(y: 0.04f).Around(5), colour.Darker())
            .Add(Shapes.Cylinder(0.013f, 0.06f, round: 0.006f).At(radius, 0.045f), Palette.Honey)
            .Glossy();

    /// <summary>It hangs below its origin.</summary>
    public static Model Pull(Colour colour) =>
        new Model().Add(
            Shapes.Lathe([
                (0, -0.1f),
                (0.025f, -0.095f),
                (0.036f, -0.07f),
                (0.026f, -0.035f),
                (0.011f, -0.01f),
                (0.013f, 0),
                (0, 0.004f),
            ]),
            colour.Glossy()
        );

    /// <summary>
    /// An open tray behind its front, with solids for the contents to lie in. Its origin is the foot of the front.
    /// </summary>
    public static Model Drawer(float width, float height, float depth, Colour colour)
    {
        const float Board = 0.016f;
        // Floor and sides end flush, half a board inside each edge of the front. At a width of 0.4
        // the sides are centred at 0.184 and reach 0.192, which is also half the floor's width of
        // 0.384. Sides and back are a fifth lower than the front.
        return new Model()
            .Solid(Shapes.Box(width, height, Board, 0.005f), colour)
            .Solid(Shapes.Block(width - Board, Board, depth).At(z: depth / 2), Palette.Pine)
            .Solid(Shapes.Block(Board, height * 0.8f, depth).At(width / 2 - Board, 0, depth / 2).Paired(), Palette.Pine)
            .Solid(Shapes.Block(width - Board, height * 0.8f, Board).At(z: depth), Palette.Pine)
            .Add(Shapes.Sphere(0.016f).At(0, height / 2, -0.02f), Palette.Brass);
    }

    /// <summary>A panelled leaf that reaches along +X from its hinge.</summary>
    public static Model Leaf(float width, float height, Colour colour) =>
        new Model()
            .Solid(Shapes.Box(width, height, 0.025f, 0.006f).At(x: width / 2), colour)
            .Add(
                Shapes.Box(width * 0.66f, height - width * 0.34f, 0.035f, 0.006f).At(width / 2, width * 0.17f),
                colour.Lighter()
            )
            .Add(Shapes.Sphere(0.016f).At(width * 0.92f, height / 2, -0.025f), Palette.Brass);
}
