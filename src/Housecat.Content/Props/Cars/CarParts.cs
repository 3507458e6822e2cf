/*
 * Builds the loose parts of a toy car, the mounts they fit and the tools round them, out of simple
 * shapes measured in metres. A method here returns either a Prop, which the player can pick up, or
 * a Model, which is only shape and paint for a caller to place. Wheel and FullWheel share Rim and
 * Tyre: the first keeps the tyre apart so that Deflated can bend it, the second merges both into
 * one round wheel. Mounts are modelled about the same origin as the part they take, so a part and
 * its mount line up when given the same position. The class holds no changing state, and each call
 * builds anew.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Cat.Grabbing;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>
/// What comes off the car and goes back on, and the things that hold it. Wheels are centred and face -Z.
/// </summary>
internal static class CarParts
{
    /// <summary>
    /// Tyre's tread ring and the last point of its side profile follow this value, but the other
    /// profile points, the ranges in Deflated and the collision sizes are plain numbers fitted to
    /// 0.26. Change them together.
    /// </summary>
    public const float WheelRadius = 0.26f;

    /// <summary>Metres from the stand's middle: whoever aims at the pump must not meet the wheel.</summary>
    public const float PumpAt = 0.72f;

    /// <summary>
    /// Names the child point on which Wheel puts the hidden outline mesh. Code that wants the
    /// outline should use this constant, not a copy of the text.
    /// </summary>
    public const string TyreOutline = "Tyre's outline";
    /// <summary>
    /// The tyre's inner edge is at 0.157, 3 mm inside this, so the two overlap and no gap shows
    /// between them. Only the rim's outer edge follows the constant; its inner steps are plain
    /// numbers.
    /// </summary>
    private const float RimRadius = 0.16f;

    /// <summary>A cat stands with its nose against a tyre, whose outline is seen against the bright floor.</summary>
    private const int Sides = 56;

    /// <summary>
    /// Gives 0.52 by 0.52 by 0.16. The depth is nominal: the sidewalls bulge to 0.084 on either
    /// side, 4 mm beyond each face.
    /// </summary>
    public static Vector3 WheelSize => new(WheelRadius * 2, WheelRadius * 2, 0.16f);

    /// <summary>With its tyre flat.</summary>
    public static Prop Wheel()
    {
        // Only the rim goes into the prop's own look, because the tyre needs a separate mesh that
        // can change shape. This chain must come first: the lines below take its box collider and
        // its GrabbableObject without checking for null.
        var wheel = Prop.Named("Spare wheel")
            .Looks(Rim().Floating())
            .AsKey(mass: 2)
            .Tagged<WheelTag>()
            .Tagged<TireTag>();
        // The box is narrower than the 0.52 wheel because a square's corners stick out. At 0.44
        // they reach 0.31 from the centre; at full width they would reach 0.37, well outside the
        // round tyre.
        var box = wheel.SceneObject.GetInChildren<BoxCollider>()!;
        (box.Centre, box.Size) = (default, new(0.44f, 0.44f, 0.14f));

        // Carried by the edge of its tyre, it leaves the middle of the view clear.
        wheel.Get<GrabbableObject>().GrabPoint.LocalPosition = new(-0.21f, 0.08f, -0.07f);
        // Kept in a variable because it is used twice, for the morphing tyre and for its outline,
        // which must agree in shape and materials.
        var tyre = Tyre().Floating();
        // The mesh is modelled round, and "Flat" is the shape it is bent towards. Full weight
        // therefore starts the tyre flat, and lowering the weight rounds it out. Index 0 means
        // "Flat" only while that shape is first in the list.
        wheel.Morphing("Tyre", tyre, ("Flat", Deflated)).SetBlendShapeWeight(0, BlendShape.FullWeight);

        // Only plain meshes are outlined, so an unseen one stands in for the tyre.
        wheel.Point(TyreOutline).SceneObject.Add(new MeshRenderer(tyre.ToMesh(), tyre.Materials) { Enabled = false });
        return wheel;
    }

    /// <summary>
    /// Always round, as the tyre is merged into the rim's model and has no shape to morph.
    /// </summary>
    public static Model FullWheel() => Rim().Add(Tyre()).Solid(Block(0.4f, 0.44f, WheelSize.Z).Centred()).Floating();

    /// <summary>
    /// The plate is 0.025 thick about its middle, so its front face is at z -0.0125. The lettering
    /// sits at -0.0135, 1 mm in front, since at the same depth the two surfaces would flicker.
    /// </summary>
    public static Prop NumberPlate() =>
        Prop.Named("Number plate")
            .Looks(
                new Model()
                    .Add(Box(0.36f, 0.13f, 0.025f, 0.008f).Centred(), Palette.Silver.Glossy())
                    .Add(
                        Card(0.34f, 0.11f).At(z: -0.0135f),
                        Pictures.Sign("MEOW 9", Palette.Ink, Palette.Lemon, aspect: 3)
                    )
                    .Floating()
            )
            .AsKey()
            .Mouthful()
            .Tagged<LoosePlateTag>();

    /// <summary>
    /// Shares the plate's origin and lies behind its face, towards +Z. The side bars stand at 0.184
    /// and are 0.012 wide, so they start at 0.178 and lap the plate's edge at 0.18 by 2 mm, which
    /// hides the joint.
    /// </summary>
    public static Model PlateBracket() =>
        new Model()
            .Add(Box(0.38f, 0.012f, 0.014f, 0.004f).Centred().Row(2, y: 0.138f).At(z: 0.014f), Palette.Silver)
            .Add(Box(0.012f, 0.13f, 0.014f, 0.004f).Centred().At(0.184f, z: 0.014f).Paired(), Palette.Silver)
            .Add(Block(0.37f, 0.13f, 0.004f).Centred().At(z: 0.0135f), Palette.Slate.Darker())
            .Add(Cylinder(0.009f, 0.006f, 0.002f, sides: 10).Facing().At(0.12f, z: 0.012f).Paired(), Palette.Silver)
            .Glossy()
            .Floating();

    /// <summary>
    /// The pivot is the foot of the arm, where it meets the car, and not the middle of the glass.
    /// Move the arm's first point and the mirror no longer sits on MirrorFoot.
    /// </summary>
    public static Prop WingMirror() =>
        Prop.Named("Wing mirror")
            .Looks(
                new Model()
                    .Add(Tube([(0, 0, 0), (0.02f, 0.06f, 0), (0.07f, 0.1f, 0.01f)], 0.012f), Palette.Silver)
                    .Add(Blob(0.16f, 0.11f, 0.06f, squareness: 0.3f).At(0.1f, 0.13f, 0.01f), CarBodywork.Paint)
                    .Add(Blob(0.135f, 0.088f, 0.02f, squareness: 0.3f).At(0.1f, 0.13f, -0.015f), Palette.Frost)
                    .Glossy()
                    .Floating()
            )
            .AsKey()
            .Mouthful()
            .Tagged<LooseMirrorTag>();

    /// <summary>
    /// Starts at -0.045 and is 0.05 high, so its top ends 5 mm above the origin and swallows the
    /// end of the mirror's arm.
    /// </summary>
    public static Model MirrorFoot() =>
        new Model().Add(Cone(0.035f, 0.05f, 0.02f).At(y: -0.045f), Palette.Silver.Glossy()).Floating();

    /// <summary>
    /// Facing turns what was modelled upwards towards -Z, so the drum, 0.07 deep from z 0.05, ends
    /// at -0.02, where the ring is laid. For the studs the order matters: At sets them 0.049 from
    /// the axis, Around spreads five of them 72 degrees apart, and only then does Facing tip the
    /// whole circle. Only the drum itself is solid.
    /// </summary>
    public static Model BrakeDrum() =>
        new Model()
            .Solid(Cylinder(0.12f, 0.07f, 0.01f).Facing().At(z: 0.05f), Palette.Copper)
            .Add(Cylinder(0.03f, 0.18f, 0.006f).Facing().At(z: 0.12f), Palette.Steel)
            // A worn ring, and the hub with the studs that a wheel is hung on.
            .Add(
                Lathe([(0.107f, 0), (0.105f, 0.002f), (0.08f, 0.002f), (0.078f, 0)]).Facing().At(z: -0.02f),
                Palette.Silver
            )
            .Add(Cylinder(0.066f, 0.012f, 0.004f).Facing().At(z: -0.018f), Palette.Steel.Darker(0.15f))
            .Add(Cylinder(0.0075f, 0.016f, 0.002f).At(z: 0.049f).Around(5).Facing().At(z: -0.028f), Palette.Silver)
            .Glossy()
            .Floating();

    /// <summary>
    /// Stacked from the floor up, each piece starting a little below the top of the last so that no
    /// gap shows: the body ends at 0.15 and the ram starts at 0.14, the ram ends at 0.24 and the
    /// pad starts at 0.235.
    /// </summary>
    public static Model Jack() =>
        new Model()
            .Add(Box(0.22f, 0.025f, 0.16f), Palette.Charcoal)
            .Add(Cylinder(0.055f, 0.13f, 0.012f).At(y: 0.02f), Palette.Tomato)
            .Add(Cylinder(0.022f, 0.1f).At(y: 0.14f), Palette.Silver)
            .Add(Cylinder(0.05f, 0.02f, 0.005f).At(y: 0.235f), Palette.Charcoal)
            .Add(Rod(new(0.05f, 0.05f, 0), new(0.3f, 0.16f, -0.15f), 0.01f), Palette.Tomato)
            .Glossy();

    /// <summary>Eight cylinders in a V, their length along X. The cat sees it from below and from the bonnet.</summary>
    public static Model Engine()
    {
        // Some positions below assume this value without using it, such as the pulleys at 0.25,
        // which is half of it, and the bolts at 0.225. A new length means moving those too.
        const float Length = 0.5f;
        (float X, float Y)[] block =
        [
            (-0.1f, 0.03f),
            (-0.12f, 0.07f),
            (-0.2f, 0.17f),
            (-0.13f, 0.27f),
            (0.13f, 0.27f),
            (0.2f, 0.17f),
            (0.12f, 0.07f),
            (0.1f, 0.03f),
        ];
        // One cylinder head, modelled level about its own origin and added twice below. Both
        // copies only tilt about X, so the cap at -0.15 stays towards the same end of the engine
        // on each.
        var bank = new Model()
            .Add(Box(Length - 0.02f, 0.05f, 0.14f, 0.014f), Palette.Tomato)
            .Add(Block(Length - 0.07f, 0.012f, 0.012f).At(y: 0.046f).Row(4, z: 0.026f), Palette.Tomato.Lighter(0.2f))
            .Add(Cylinder(0.008f, 0.008f, sides: 6).At(y: 0.048f).AtCorners(0.225f, 0.056f), Palette.Silver)
            .Add(Cylinder(0.02f, 0.018f, 0.004f, sides: 12).At(-0.15f, 0.05f), Palette.Charcoal);
        // The outline is drawn across X and extruded, so it is turned by 90 degrees to run along
        // X. Around(2) repeats the exhausts on the far side by a half turn, and pipes and flanges
        // must keep the same Row to stay matched. The belt is a ring stretched before it is turned
        // upright: 0.055 times 2.35 is 0.129, so about its centre at 0.16 it runs from 0.031 to
        // 0.289, just round pulleys that span 0.03 to 0.28. Moving a pulley means refitting the
        // stretch.
        return new Model()
            .Add(Extrusion(block, Length, bevel: 0.01f).Turned(y: 90), Palette.Slate)
            .Add(Box(Length - 0.06f, 0.06f, 0.22f, 0.02f).At(y: -0.02f), Palette.Charcoal.Lighter(0.1f))
            .Add(Box(Length, 0.012f, 0.25f, 0.003f).At(y: 0.03f), Palette.Silver)
            .Add(Cylinder(0.008f, 0.01f, sides: 6).At(y: 0.022f).Row(6, x: 0.088f).Row(2, z: 0.232f), Palette.Brass)
            .Add(bank, Matrix4x4.TRS(new(0, 0.235f, 0.15f), Quaternion.Euler(35, 0, 0), Vector3.One))
            .Add(bank, Matrix4x4.TRS(new(0, 0.235f, -0.15f), Quaternion.Euler(-35, 0, 0), Vector3.One))
            // The air filter over the carburettor.
            .Add(Cylinder(0.05f, 0.06f, sides: 16).At(y: 0.26f), Palette.Steel)
            .Add(Cylinder(0.115f, 0.05f, 0.012f, sides: 22).At(y: 0.31f), Patterns.Chrome)
            .Add(Cylinder(0.012f, 0.02f, 0.004f, sides: 8).At(y: 0.358f), Palette.Brass)
            // Exhausts, each with its flange, that meet in one pipe.
            .Add(
                Tube([(0, 0.15f, 0.17f), (0, 0.14f, 0.235f), (0.02f, 0.07f, 0.25f)], 0.018f, steps: 2, sides: 7)
                    .Row(4, x: 0.11f)
                    .Around(2),
                Palette.Copper
            )
            .Add(Block(0.05f, 0.05f, 0.012f).At(0, 0.125f, 0.182f).Row(4, x: 0.11f).Around(2), Palette.Steel)
            .Add(Rod(new(-0.17f, 0.06f, 0.25f), new(0.22f, 0.05f, 0.25f), 0.026f, sides: 10).Around(2), Palette.Copper)
            // Leads from the distributor to the plugs.
            .Add(Cylinder(0.032f, 0.07f, 0.008f, sides: 14).At(-0.19f, 0.27f), Palette.Charcoal)
            .Add(
                Tube([(-0.19f, 0.34f, 0.012f), (-0.09f, 0.345f, 0.13f), (0, 0.2f, 0.225f)], 0.006f, steps: 3, sides: 4)
                    .Copied([.. Enumerable.Range(0, 4).Select(i => Matrix4x4.CreateScale(1 - i * 0.24f, 1, 1))])
                    .Copied(Matrix4x4.Identity, Matrix4x4.CreateScale(1, 1, -1)),
                Palette.SafetyYellow
            )
            // A belt round the pulleys, and the fan before them.
            .Add(Cylinder(0.06f, 0.03f, 0.006f, sides: 18).Turned(z: -90).At(0.25f, 0.09f), Palette.Steel)
            .Add(Cylinder(0.04f, 0.03f, 0.006f, sides: 16).Turned(z: -90).At(0.25f, 0.24f), Palette.Steel)
            .Add(Torus(0.055f, 0.007f, sides: 16).Scaled(2.35f, 1, 1).Turned(z: -90).At(0.267f, 0.16f), Palette.Ink)
            .Add(
                Box(0.03f, 0.005f, 0.1f, 0.002f).Turned(z: 28).At(z: 0.06f).Around(5).Turned(z: -90).At(0.3f, 0.17f),
                Palette.Mustard
            )
            .Add(Cylinder(0.025f, 0.03f, 0.006f, sides: 12).Turned(z: -90).At(0.285f, 0.17f), Palette.Silver)
            .Glossy()
            .Floating();
    }

    /// <summary>Points up from its pivot.</summary>
    public static Model Needle(float length) =>
        new Model()
            .Add(Rod(default, Vector3.Up * length, 0.004f, 0.002f), Palette.Tomato)
            .Add(Sphere(0.007f), Palette.Ink)
            .Floating();

    /// <summary>Covers the handle of the saw that is in it, so that using the handle pushes the slide.</summary>
    public static Model SawClamp() =>
        new Model()
            .Add(Box(0.07f, 0.03f, 0.16f).At(y: -0.085f), Palette.Slate)
            .Add(Box(0.012f, 0.08f, 0.1f, 0.005f).At(0.028f, -0.07f).Paired(), Palette.SafetyYellow)
            // Rubber jaws, and the wing nuts that press them together.
            .Add(Box(0.006f, 0.06f, 0.09f, 0.002f).At(0.019f, -0.06f).Paired(), Palette.Charcoal)
            .Add(Cylinder(0.011f, 0.012f, sides: 6).Turned(z: -90).At(0.034f, -0.035f, 0.03f).Paired(), Palette.Silver)
            .Add(Box(0.008f, 0.034f, 0.01f, 0.003f).At(0.048f, -0.052f, 0.03f).Paired(), Palette.Silver)
            .Solid(Block(0.09f, 0.18f, 0.2f).Centred())
            .Glossy();

    /// <summary>
    /// The wheel's place is at the origin and the pump's parts are offset by PumpAt. The hose joins
    /// the two: its first two points follow PumpAt, while its last two are fixed near the post. The
    /// picture is drawn at 512 by 256 to match its card's two-to-one shape, and the card lies 1 mm
    /// before the panel. The cream band is 1.5 mm wider than the tank so that it shows.
    /// </summary>
    public static Model PumpStand() =>
        new Model()
            .Solid(Box(0.4f, 0.04f, 0.34f), Patterns.Enamel(Palette.Slate))
            .Add(Cylinder(0.013f, 0.012f, 0.003f, sides: 6).At(y: 0.038f).AtCorners(0.165f, 0.135f), Palette.Silver)
            .Solid(Box(0.08f, 0.74f, 0.06f).At(z: 0.1f), Patterns.Enamel(Palette.SafetyYellow))
            // Over the wheel that it holds.
            .Add(Box(0.34f, 0.18f, 0.012f, 0.004f).At(0, 0.6f, 0.063f), Palette.Charcoal)
            .Add(Card(0.32f, 0.16f).At(0, 0.69f, 0.056f), Sketch.Paint(nameof(DrawPumping), 512, 256, DrawPumping))
            .Add(Box(0.085f, 0.035f, 0.065f, 0.006f).Row(3, y: 0.09f).At(0, 0.15f, 0.1f), Palette.Charcoal)
            .Solid(Box(0.22f, 0.09f, 0.36f, 0.02f).At(PumpAt, z: -0.04f), Patterns.Enamel(Palette.Slate))
            .Add(Box(0.17f, 0.008f, 0.1f, 0.003f).At(PumpAt, 0.088f, -0.13f), Palette.Charcoal)
            .Solid(Cylinder(0.08f, 0.36f, 0.03f, sides: 28).At(PumpAt, 0.09f, 0.07f), Patterns.Enamel(Palette.Cobalt))
            .Add(Cylinder(0.0815f, 0.07f, sides: 28).At(PumpAt, 0.24f, 0.07f), Palette.Cream)
            .Add(Torus(0.081f, 0.006f, sides: 28).Row(2, y: 0.28f).At(PumpAt, 0.27f, 0.07f), Palette.Silver)
            .Add(
                Tube(
                        [
                            (0.06f, 0.335f, 0.1f),
                            (0.116f, 0.348f, 0.1f),
                            (0.15f, 0.308f, 0.1f),
                            (0.15f, 0.212f, 0.1f),
                            (0.116f, 0.172f, 0.1f),
                            (0.06f, 0.182f, 0.1f),
                        ],
                        0.01f,
                        sides: 8
                    )
                    .At(x: PumpAt),
                Palette.Silver
            )
            .Add(Cylinder(0.075f, 0.04f, 0.008f).Facing().At(PumpAt, 0.52f, 0.07f), Palette.Brass)
            .Add(Disc(0.064f).Facing().At(PumpAt, 0.52f, 0.028f), Palette.China)
            .Add(Block(0.004f, 0.003f, 0.012f).At(z: 0.052f).Around(8).Facing().At(PumpAt, 0.52f, 0.028f), Palette.Ink)
            .Add(
                Tube(
                    [
                        (PumpAt - 0.06f, 0.16f, 0.08f),
                        (PumpAt - 0.2f, 0.05f, 0.12f),
                        (0.14f, 0.1f, 0.12f),
                        (0.04f, 0.3f, 0.1f),
                    ],
                    0.012f
                ),
                Palette.Tomato
            )
            .Glossy();

    /// <summary>A flat tyre turns into a round one.</summary>
    private static void DrawPumping(Sketch page)
    {
        // The board's colour serves as an eraser as well as the background, so both uses must stay
        // the same.
        var (board, tyre) = (Palette.Cream, Palette.Ink);
        // Order makes the flat tyre. The first circle reaches down to y 40, a box in the board's
        // colour wipes out everything from 33, and a rounded bar from 30 to 35 covers the cut as
        // squashed rubber. The arrow and the whole tyre follow.
        page.Fill(board)
            .Circle(23, 24, 16, tyre)
            .Box(4, 33, 38, 9, board)
            .Box(5, 30, 36, 5, tyre, round: 2.5f)
            .Path("M44 21 H51 V15 L61 25 L51 35 V29 H44 Z", Palette.Tomato)
            .Circle(80, 25, 17, tyre);
        // Drawn last, since the flat tyre's hub reaches y 32.5 and has to lie over the bar that
        // starts at 30. The centres repeat those of the two circles above and must move with them.
        foreach (var (x, y) in ((float, float)[])[(23, 24), (80, 25)])
            page.Circle(x, y, 8.5f, Palette.Steel).Circle(x, y, 2.5f, tyre);
    }

    /// <summary>A pressed disc in a rolled edge, closed at the back.</summary>
    private static Model Rim() =>
        new Model()
            .Add(
                Lathe([(RimRadius, 0.056f), (RimRadius, 0.075f), (0.154f, 0.079f), (0.147f, 0.07f)], Sides).Facing(),
                Palette.Cream.Darker(0.16f)
            )
            .Add(
                Lathe([(0.147f, 0.07f), (0.137f, 0.068f), (0.126f, 0.0765f), (0, 0.0765f)], Sides).Facing(),
                Palette.Cream
            )
            .Add(Disc(0.166f, Sides).Turned(x: 90).At(z: 0.07f), Palette.Cream.Darker(0.16f))
            .Add(Dome(0.06f, sides: 24).Scaled(1, 0.5f, 1).Facing().At(z: -0.075f), Patterns.Chrome)
            .Add(Disc(0.022f, sides: 14).At(0, 0.0775f, 0.11f).Around(3).Facing(), Palette.Charcoal)
            .Glossy();

    /// <summary>
    /// Lathed about Y and then turned to face -Z, so in the finished points the distance from the
    /// axle is the length of XY, and Z runs across the tyre. The shading here and Deflated both
    /// count on that.
    /// </summary>
    private static Model Tyre()
    {
        // Tread is half the width of the rolling surface, which spans -0.034 to 0.034 and meets
        // the side profile at its last point. Lugs is how many times the tread's picture is
        // repeated, and should stay whole so that the pattern meets itself.
        const float Tread = 0.034f;
        const int Lugs = 26;
        (float Radius, float Y)[] side =
        [
            (0.157f, -0.06f),
            (0.185f, -0.083f),
            (0.2f, -0.084f),
            (0.24f, -0.068f),
            (0.255f, -0.052f),
            (WheelRadius, -Tread),
        ];
        // Only one side is described; a half turn about X makes the other, and being a rotation,
        // not a mirroring, it keeps the surface facing outwards. The white band follows the wall's
        // slope about 2 mm further out: at radius 0.203 the wall is at -0.0828 and the band at
        // -0.0845. Reshape one and the other must follow, or the band sinks in.
        var (wall, white) = (Lathe(side, Sides), Lathe([(0.203f, -0.0845f), (0.222f, -0.0772f)], Sides));
        return new Model()
            .Add(
                wall.Copied(Matrix4x4.Identity, Matrix4x4.CreateRotationX(MathF.PI)).Facing(),
                // Scuffed where it bulges, and black where it rolls.
                at =>
                    Palette.Charcoal.Lighter(
                        0.11f
                            * Scalar.InverseLerp(WheelRadius, 0.2f, at.XY.Length())
                            * Scalar.InverseLerp(0.06f, 0.08f, MathF.Abs(at.Z))
                    )
            )
            .Add(white.Copied(Matrix4x4.Identity, Matrix4x4.CreateRotationX(MathF.PI)).Facing(), Palette.Cream)
            .Add(
                Lathe([(WheelRadius, -Tread), (WheelRadius, Tread)], Sides)
                    .Mapped(at => new Vector2(at.X * Lugs, at.Y))
                    .Facing(),
                Tyres.Tread with
                {
                    Colour = Palette.Charcoal.Lighter(0.08f),
                }
            );
    }

    /// <summary>
    /// Its sides fold in, while the tread keeps the round shape that the highlight runs along. It still grips the rim.
    /// </summary>
    private static Vector3 Deflated(Vector3 point)
    {
        // How far a point gives way, by its distance from the axle: nothing up to 0.19, everything
        // from 0.24. The bead at 0.157 and the tread at 0.26 lie outside that range, so the shape
        // depends on the result being held between 0 and 1.
        var loose = Scalar.InverseLerp(0.19f, 0.24f, point.XY.Length());
        // The shrinking ignores the angle, which is why the tread stays a circle: 0.26 becomes
        // 0.224. The fold is a wave with seven crests round the wheel. Seven must stay a whole
        // number, or the wave would break where Atan2 jumps from pi to minus pi.
        var (shrunk, fold) = (1 - 0.14f * loose, MathF.Sin(MathF.Atan2(point.Y, point.X) * 7));
        // Where the tyre gives way fully, its width falls to between 0.82 of itself on a crest and
        // 0.38 in a trough, 0.6 on average. Scaling Z about zero draws both sides in equally.
        return new(point.X * shrunk, point.Y * shrunk, point.Z * (1 - loose * (0.4f - 0.22f * fold)));
    }
}
