/*
 * Builds metal containers from turned profiles, with labels and marks laid over them as thin
 * shells. The drum is fixed and has a ledge; the others are finished by Metal, which makes them
 * glossy, loose and grabbable. A mark shows only because its radius is a fraction of a millimetre
 * larger than that of the layer beneath, so radii must grow in the order of the layers. Fronts
 * face negative z, and everything stands on y = 0.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Tins, cans, drums and cylinders. None of them pours.</summary>
public static class Canisters
{
    /// <summary>
    /// Fixed with a ledge like furniture, so it doesn't go through Metal and has to ask for its
    /// gloss itself.
    /// </summary>
    public static Prop OilDrum(Colour? paint = null)
    {
        const float Radius = 0.28f;
        // The height of the rim, and of the ledge. The lid lies 0.01 lower, and the bungs end 2 mm
        // below the rim.
        const float Height = 0.82f;
        var colour = paint ?? Palette.Cobalt;
        // The cream band runs from 0.28 to 0.54, and the two hoops, 0.135 above and below the
        // middle, cover its edges. The sign stands 1.5 mm off the band and is centred on it at
        // 0.41. The block without a finish is square: its sides lie 0.03 inside the round wall,
        // and its corners about 0.07 outside.
        var model = new Model()
            .Add(Cylinder(Radius, Height - 0.01f, sides: 32), Patterns.Enamel(colour))
            .Add(Lathe([(Radius + 0.003f, 0.28f), (Radius + 0.003f, 0.54f)], sides: 32), Palette.Cream)
            // Rolled hoops and rims, and the two bungs in the lid.
            .Add(Hoop(Radius, 0.013f).At(y: 0.012f), colour.Darker())
            .Add(Hoop(Radius, 0.011f).At(y: Height / 2).Row(2, y: 0.27f), colour.Darker())
            .Add(
                Lathe(
                    [
                        (Radius, Height - 0.022f),
                        (Radius + 0.006f, Height - 0.012f),
                        (Radius - 0.006f, Height),
                        (Radius - 0.018f, Height - 0.012f),
                    ],
                    sides: 32
                ),
                colour.Darker()
            )
            .Add(Cylinder(0.035f, 0.012f, 0.004f, sides: 14).At(0.16f, Height - 0.014f), Palette.Silver)
            .Add(Cylinder(0.02f, 0.012f, 0.004f, sides: 12).At(-0.18f, Height - 0.014f), Palette.Silver)
            .Add(Drop(0.065f, 0.1f, Radius + 0.0045f).At(y: 0.41f), Palette.Charcoal)
            .Solid(Block(0.5f, Height, 0.5f))
            .Glossy();
        return Prop.Named("Oil drum").Looks(model).Fixed(SurfaceMaterial.Metal).WithLedge(Height);
    }

    /// <summary>The sign for oil, centred on the front of a wall of that radius.</summary>
    /// <param name="width">Of half of it, as the height is.</param>
    private static Shape Drop(float width, float height, float wall) =>
        Sheet(
            8,
            14,
            (u, v) =>
            {
                // v runs from the round bottom to the tip, so y goes from -height to +height.
                var (sin, cos) = float.SinCosPi(1 - v);
                // Half of the outline is a sine, zero at both ends. The power of the second sine
                // is 1 at the bottom and 0 at the top, which keeps the bottom round and draws the
                // top to a point. The product peaks at about 0.7, below the middle; 1.3 brings
                // that to 0.91 of the width, or 0.059 for a width of 0.065.
                var across = (2 * u - 1) * 1.3f * width * sin * MathF.Pow(float.SinPi((1 - v) / 2), 1.5f);
                // The distance is measured along the wall, and divided by the radius it is an
                // angle in radians. The sign bends round the drum without getting narrower: 0.059
                // on a wall of 0.2845 is 0.21, or 12 degrees to each side.
                var turn = float.SinCos(across / wall);
                // The minus puts the middle of the sign at the front.
                return new Vector3(turn.Sin * wall, cos * height, -turn.Cos * wall);
            }
        );

    /// <summary>The outer half of a ring, centred.</summary>
    private static Shape Hoop(float radius, float thick) =>
        Lathe(
            [
                (radius, -thick),
                (radius + thick * 0.8f, -thick / 2),
                (radius + thick * 0.8f, thick / 2),
                (radius, thick),
            ],
            32
        );

    public static Prop PaintTin(Colour? paint = null)
    {
        // Shared by the tin, its label and the prints, so that their flat facets lie parallel. At
        // 24 sides the middle of a facet is about 0.7 mm nearer the axis than its corners, more
        // than the 0.5 mm between label and print, so with other sides the label could poke
        // through.
        const int Sides = 24;
        // The label's radius of 0.077 and half a millimetre. The darker marks stand another 0.8 mm
        // out.
        const float Wall = 0.0775f;
        // The label, the paint on the lid and the drips share this colour, and the paw is a darker
        // shade of it.
        var colour = paint ?? Palette.Coral;
        // The handle is half a turn in seven points, from one ear round the back to the other. Its
        // middle point, i = 3, is at (0, 0.095, 0.085): 0.03 below the ears, and 8 mm clear of the
        // label.
        var model = new Model()
            .Add(Cylinder(0.075f, 0.15f, sides: Sides), Palette.Silver)
            .Add(Cylinder(0.077f, 0.09f, sides: Sides).At(y: 0.025f), colour)
            .Add(
                Lathe([(0.075f, 0.144f), (0.0788f, 0.149f), (0.075f, 0.153f), (0.0705f, 0.15f)], sides: Sides),
                Palette.Steel
            )
            .Add(Disc(0.056f, sides: 18).At(0.006f, 0.152f), colour)
            // Its label: a paw print.
            .Add(Print(0.06f, 0.06f, Wall, sides: Sides).At(y: 0.07f), Palette.Cream)
            .Add(Print(0.024f, 0.017f, Wall + 0.0008f, sides: Sides).At(y: 0.062f), colour.Darker(0.2f))
            // The handle hangs down behind, from an ear on each side.
            .Add(Cylinder(0.009f, 0.006f, sides: 8).Turned(z: -90).At(0.075f, 0.125f).Paired(), Palette.Steel)
            .Add(
                Tube(
                    [
                        .. Enumerable
                            .Range(0, 7)
                            .Select(i => float.SinCosPi(i / 6f))
                            .Select(at => new Vector3(
                                -at.CosPi * 0.0825f,
                                0.125f - at.SinPi * 0.03f,
                                at.SinPi * 0.085f
                            )),
                    ],
                    0.0022f,
                    steps: 1,
                    sides: 4
                ),
                Palette.Steel
            );
        // The four toes are placed by turning them about the tin's axis, which keeps them on the
        // wall. At this radius 13 degrees is 18 mm from the middle and 4.5 degrees is 6 mm. The
        // outer two sit lower, as on a paw.
        foreach (
            var (turn, height) in ((float, float)[])[(-13, 0.075f), (-4.5f, 0.0805f), (4.5f, 0.0805f), (13, 0.075f)]
        )
            model.Add(Spot(0.0042f, Wall + 0.0008f, sides: 10).Turned(y: turn).At(y: height), colour.Darker(0.2f));
        // What ran down when it was last poured: each ends in a drop.
        foreach (var (turn, length) in ((float, float)[])[(24, 0.02f), (34, 0.045f), (-58, 0.036f)])
            model.Add(
                Rod(new(0, 0.148f, -0.0757f), new(0, 0.146f - length, -0.0757f), 0.0042f, 0.0062f, sides: 4)
                    .Turned(y: turn),
                colour
            );
        // Comes last, because Metal applies the gloss to the finished model, with the toes and
        // drips in it.
        return Metal("Paint tin", model, mass: 1);
    }

    /// <summary>
    /// The grab point can be set only after Metal, whose Grabbable supplies the component that is
    /// fetched here. It lies on the front of the body at half height, 3 mm off the wall, with the
    /// spout to one side and the ring to the other.
    /// </summary>
    public static Prop Oiler(Colour? paint = null) =>
        Metal(
                "Oil can",
                new Model()
                    .Solid(
                        Lathe([(0, 0), (0.055f, 0), (0.05f, 0.08f), (0.015f, 0.115f), (0, 0.115f)], sides: 16),
                        paint ?? Palette.Tomato
                    )
                    .Add(Rod(new(0, 0.1f, 0), new(0.1f, 0.22f, 0), 0.009f, 0.003f, sides: 5), Palette.Brass)
                    .Add(Torus(0.035f, 0.006f, sides: 14).Facing().At(-0.06f, 0.06f), Palette.Brass)
            )
            .With(can => can.Get<GrabbableObject>().GrabPoint.LocalPosition = new(0, 0.05f, -0.055f));

    /// <summary>
    /// The layers go outwards from the can at 0.038 over the colour at 0.039, the stripes at 0.0394
    /// and the round field at 0.04 to the paw at 0.0406. On the lid at 0.13 the discs rise by only
    /// 0.2 and 0.3 mm, and the smaller dark disc on the steel one leaves a ring.
    /// </summary>
    public static Prop BeerCan(Colour? paint = null) =>
        Metal(
                "Beer can",
                new Model()
                    .Add(
                        Lathe([(0, 0), (0.038f, 0), (0.038f, 0.115f), (0.032f, 0.13f), (0, 0.13f)], sides: 24),
                        Palette.Silver
                    )
                    .Add(Cylinder(0.039f, 0.095f, sides: 24).At(y: 0.012f), paint ?? Palette.Leaf)
                    .Add(Cylinder(0.0394f, 0.004f, sides: 24).Row(2, y: 0.074f).At(y: 0.058f), Palette.Cream)
                    .Add(Spot(0.024f, wall: 0.04f, sides: 28).At(y: 0.06f), Palette.Cream)
                    // The brewer's mark: a paw.
                    .Add(Spot(0.0085f, wall: 0.0406f).At(y: 0.054f), (paint ?? Palette.Leaf).Darker(0.25f))
                    .Add(Spot(0.0042f, wall: 0.0406f).At(y: 0.069f), (paint ?? Palette.Leaf).Darker(0.25f))
                    .Add(
                        Spot(0.004f, wall: 0.0406f).Turned(y: 15).At(y: 0.065f).Paired(),
                        (paint ?? Palette.Leaf).Darker(0.25f)
                    )
                    // The ring to pull and the mouth that it opens are flat, or cans wouldn't stack.
                    .Add(Disc(0.011f, sides: 14).At(0, 0.1302f, 0.008f), Palette.Steel)
                    .Add(Disc(0.0065f, sides: 12).At(0, 0.1303f, 0.008f), Palette.Slate)
                    .Add(Disc(0.009f, sides: 12).Scaled(0.8f, 1, 1.3f).At(0, 0.1302f, -0.015f), Palette.Slate),
                kind: InteractionObject.Can
            )
            .Tagged<BeerCanTag>();

    public static Prop Jerrycan(Colour? paint = null)
    {
        var colour = paint ?? Palette.Forest;
        // The box is the only solid part, and all else is trim on it. The seam stands out 3.5 mm
        // at the sides and 5 mm at the top. Each bar of the cross is flattened to half its depth
        // before it is moved to the face, since scaling afterwards would halve that distance too.
        // Mirroring it makes the cross, and Around repeats that on the back.
        return Metal(
            "Jerrycan",
            new Model()
                .Solid(Box(0.24f, 0.28f, 0.11f, 0.018f), colour)
                // Two pressed halves, welded together, each with a cross that keeps it from bulging.
                .Add(Block(0.247f, 0.287f, 0.006f).At(y: -0.002f), colour.Darker(0.12f))
                .Add(
                    Rod(new(-0.08f, 0.055f, 0), new(0.08f, 0.215f, 0), 0.0145f, sides: 5)
                        .Scaled(1, 1, 0.5f)
                        .At(z: -0.0535f)
                        .Paired()
                        .Around(2),
                    colour.Lighter(0.06f)
                )
                .Add(
                    Tube(
                            [(-0.095f, 0.27f, 0), (-0.082f, 0.318f, 0), (0.022f, 0.318f, 0), (0.035f, 0.27f, 0)],
                            0.008f,
                            steps: 1,
                            sides: 5
                        )
                        .Row(3, z: 0.034f),
                    colour.Darker(0.1f)
                )
                .Add(Cylinder(0.021f, 0.036f, sides: 12).Turned(z: -18).At(0.078f, 0.268f), colour.Darker(0.1f))
                .Add(
                    Cylinder(0.025f, 0.014f, 0.005f, sides: 12).Turned(z: -18).At(0.0885f, 0.301f),
                    Palette.SafetyYellow
                )
                .Add(Box(0.012f, 0.05f, 0.016f, 0.004f).Turned(z: -18).At(0.113f, 0.262f), Palette.SafetyYellow),
            mass: 1.5f
        );
    }

    public static Prop Extinguisher()
    {
        // The body, the label and the prints share it, as on the paint tin: the layers are only
        // 0.4 mm apart, about as much as a facet of 28 dips between its corners.
        const int Sides = 28;
        // The arc of 72 degrees narrows the shoulder from 0.07 to about 0.022 at a height of
        // 0.352, where the neck of 0.02 takes over. Both flames are diamonds, as their height
        // falls evenly to zero at either end, and the lines of text have a constant height
        // instead. The nozzle starts 0.01 above the end of the hose and is wider than it, so it
        // hides the cut end.
        return Metal(
                "Fire extinguisher",
                new Model()
                    .Solid(
                        Lathe(
                            [
                                (0, 0),
                                (0.063f, 0),
                                (0.07f, 0.007f),
                                .. Contours.Arc(0.07f, 0, 72, steps: 6, y: 0.285f),
                                (0.02f, 0.372f),
                                (0, 0.372f),
                            ],
                            Sides
                        ),
                        Palette.Tomato
                    )
                    // Its label: a flame, and what to do about it.
                    .Add(Cylinder(0.0712f, 0.1f, sides: Sides).At(y: 0.13f), Palette.Cream)
                    .Add(
                        Print(0.052f, 0.0716f, Sides, at => 0.021f * (1 - MathF.Abs(at))).At(y: 0.196f),
                        Palette.Tomato
                    )
                    .Add(Print(0.024f, 0.072f, Sides, at => 0.011f * (1 - MathF.Abs(at))).At(y: 0.192f), Palette.Lemon)
                    .Add(Print(0.07f, 0.0716f, Sides, _ => 0.0022f).Row(3, y: 0.01f).At(y: 0.155f), Palette.Ink)
                    .Add(Torus(0.0705f, 0.0035f, Sides).At(y: 0.255f), Palette.Charcoal)
                    .Add(Cylinder(0.018f, 0.034f, 0.004f, sides: 16).At(y: 0.36f), Palette.Brass)
                    .Add(Cylinder(0.014f, 0.01f, 0.003f, sides: 18).Facing().At(0, 0.38f, -0.014f), Palette.Brass)
                    .Add(Cylinder(0.011f, 0.002f, sides: 18).Facing().At(0, 0.38f, -0.0235f), Palette.China)
                    .Add(Box(0.0025f, 0.011f, 0.002f, 0.0008f).Turned(z: -30).At(0, 0.378f, -0.026f), Palette.Tomato)
                    // Two levers to squeeze, and the ring that has to be pulled first.
                    .Add(Box(0.1f, 0.008f, 0.024f, 0.0035f).Turned(z: -16).At(-0.038f, 0.408f), Palette.Charcoal)
                    .Add(Box(0.085f, 0.008f, 0.022f, 0.0035f).Turned(z: -3).At(-0.036f, 0.386f), Palette.Charcoal)
                    .Add(Torus(0.012f, 0.0018f, sides: 16).Facing().At(0.014f, 0.4f, -0.022f), Palette.Silver)
                    .Add(
                        Tube(
                            [
                                (0.01f, 0.378f, 0),
                                (0.055f, 0.383f, 0),
                                (0.09f, 0.345f, 0),
                                (0.095f, 0.24f, 0),
                                (0.088f, 0.13f, 0),
                            ],
                            0.0085f,
                            steps: 4,
                            sides: 10
                        ),
                        Palette.Charcoal
                    )
                    .Add(Rod(new(0.088f, 0.14f, 0), new(0.085f, 0.075f, 0), 0.0105f, 0.017f, sides: 16), Palette.Ink),
                mass: 2
            )
            .Tagged<FireExtinguisherTag>();
    }

    /// <summary>
    /// The last step for all the loose containers. It returns the prop, so a caller can still add a
    /// tag or move the grab point, but parts have to be in the model before this call to get the
    /// gloss.
    /// </summary>
    private static Prop Metal(
        string name,
        Model model,
        float mass = 0.5f,
        InteractionObject kind = InteractionObject.None
    ) => Prop.Named(name).Looks(model.Glossy()).Body(mass, kind, SurfaceMaterial.Metal).Grabbable();
}
