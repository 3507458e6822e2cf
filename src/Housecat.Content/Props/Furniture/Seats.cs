/*
 * Builds the things to sit on, from a plain chair to a buttoned sofa. A seat starts as a Model,
 * put together in metres with the floor at y 0 and its front towards -Z, and is then wrapped in a
 * Prop whose chained calls say how it behaves. Shapes given to Solid make up what bodies meet,
 * those given to Add are only seen, so a change of size often has to be made in both. The two
 * stools share Legs, and the sofa and armchair share Upholstered. Ledges must agree with the tops
 * of the solid shapes, which is why both are reckoned from Height.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Sound.Contacts;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The first step on the way up: every seat is one jump from the floor.</summary>
public static class Seats
{
    /// <summary>
    /// Parts are measured down from this, so that they end level with the ledge: the solid seat of
    /// a chair starts at 0.45 - 0.07 = 0.38 and is 0.07 high.
    /// </summary>
    public const float Height = 0.45f;

    public static Prop Chair(Colour? wood = null, Colour? pad = null)
    {
        var frame = Patterns.Wood(wood ?? Palette.Honey);
        // Built upright from its own origin, then tilted as one piece below, so that posts,
        // spindles and top rail keep their places. At 0.49 high, a lean of 8 degrees takes its top
        // about 0.07 back.
        var back = new Model()
            .Add(Rod(new(0.18f, 0, 0), new(0.19f, 0.44f, 0), 0.02f, sides: 12).Paired(), frame)
            .Add(Lathe([(0.008f, 0), (0.016f, 0.14f), (0.008f, 0.4f)], sides: 6).Row(3, x: 0.085f), frame)
            .Add(Extrusion(Contours.Arch(0.45f, 0.12f, 0.06f, steps: 6), 0.04f, bevel: 0.01f).At(y: 0.37f), frame);
        var model = new Model()
            .Add(Box(0.44f, 0.04f, 0.44f, round: 0.018f).At(y: Height - 0.07f), frame)
            .Add(Pillow(0.4f, 0.07f, 0.38f).At(0, Height - 0.025f, -0.02f), pad ?? Palette.DustyRose)
            .Solid(Block(0.44f, 0.07f, 0.44f).At(y: Height - 0.07f))
            .Solid(Fittings.TurnedLeg(Height - 0.06f, 0.028f).AtCorners(0.175f, 0.175f), frame)
            .Add(Rod(new(0.175f, 0.2f, -0.17f), new(0.175f, 0.2f, 0.17f), 0.011f, sides: 8).Paired(), frame)
            .Add(back, Matrix4x4.TRS(new(0, Height - 0.04f, 0.185f), Quaternion.Euler(8, 0, 0), Vector3.One))
            // Upright, or a cat that pushes against it would slide up and over.
            .Solid(Block(0.42f, 0.47f, 0.07f).At(y: Height - 0.04f, z: 0.215f));
        return Prop.Named("Chair").Looks(model).Fixed().WithLedge(Height);
    }

    /// <summary>
    /// Paint goes on the seat alone. The ledge has to get the same height as the legs; LooseStool
    /// is given none.
    /// </summary>
    public static Prop Stool(float height = Height, Colour? paint = null) =>
        Legs(height, paint ?? Palette.Teal).Fixed().WithLedge(height);

    /// <summary>It stands firm, whatever bumps into it, until a paw takes it.</summary>
    public static Prop LooseStool(float height = Height, Colour? paint = null) =>
        Legs(height, paint ?? Palette.Teal)
            .MovedBy(new Rigidbody { Mass = 2, IsKinematic = true }, InteractionObject.None, SurfaceMaterial.Wood)
            .Tagged<AudioPlayerDynamic>()
            .Tagged<DistanceCheckAgent>()
            .Grabbable();

    /// <summary>
    /// Neither fixed nor movable yet: that is left to the callers. The legs splay from 0.19 off the
    /// centre at the floor to 0.11 under the seat, while the solid ones are upright posts at 0.11
    /// on both axes, about the middle of that slant. The rungs meet the drawn legs: at 0.38 of the
    /// height these are some 0.158 out, which on the diagonal is 0.112 along each axis.
    /// </summary>
    private static Prop Legs(float height, Finish seat) =>
        Prop.Named("Stool")
            .Looks(
                new Model()
                    .Solid(
                        Lathe(
                                [
                                    (0, 0),
                                    (0.204f, 0),
                                    (0.218f, 0.01f),
                                    (0.22f, 0.026f),
                                    (0.215f, 0.042f),
                                    (0.198f, 0.05f),
                                    (0, 0.046f),
                                ],
                                sides: 30
                            )
                            .At(y: height - 0.05f),
                        seat
                    )
                    .Add(
                        Rod(new(0, 0.016f, 0.19f), new(0, height - 0.05f, 0.11f), 0.016f, 0.024f, sides: 14)
                            .Turned(y: 45)
                            .Around(4),
                        Palette.Honey
                    )
                    .Solid(Block(0.04f, height - 0.05f, 0.04f).AtCorners(0.11f, 0.11f))
                    .Add(
                        Rod(new(-0.112f, height * 0.38f, 0.112f), new(0.112f, height * 0.38f, 0.112f), 0.01f, sides: 8)
                            .Around(4),
                        Palette.Honey
                    )
            );

    /// <summary>
    /// Three places make it 1.68 wide between the arms.
    /// </summary>
    public static Prop Sofa(Colour? cloth = null, int places = 3) =>
        Upholstered("Sofa", cloth ?? Palette.Teal, places, backHeight: 0.9f);

    public static Prop Armchair(Colour? cloth = null) =>
        Upholstered("Armchair", cloth ?? Palette.Mustard, places: 1, backHeight: 1.02f);

    /// <summary>
    /// The profile is measured inwards from the radius, so a width must stay above 0.34: there,
    /// radius - 0.11 comes down to the 0.06 of the next point, and the top would fold back on
    /// itself. The height does not follow the width.
    /// </summary>
    public static Prop Pouffe(Colour? cloth = null, float width = 0.55f)
    {
        // Cover and cord take six sides for each gore, so both are pinched at the same places and
        // the cord stays on the cloth.
        const int Gores = 8;
        var colour = cloth ?? Palette.Coral;
        var radius = width / 2;
        var model = new Model()
            .Add(
                Lathe(
                        [
                            (radius - 0.085f, 0),
                            (radius - 0.035f, 0.027f),
                            (radius - 0.009f, 0.08f),
                            (radius, 0.16f),
                            (radius - 0.008f, 0.225f),
                            (radius - 0.028f, 0.27f),
                            (radius - 0.062f, 0.302f),
                            (radius - 0.11f, 0.32f),
                            (0.06f, 0.322f),
                            (0, 0.3f),
                        ],
                        Gores * 6
                    )
                    .Warped(DrawnIn),
                Patterns.Weave(colour),
                at => Colour.White.Darker(SeamAt(at) * 0.14f)
            )
            .Add(Torus(radius - 0.003f, 0.012f, Gores * 6).Warped(DrawnIn).At(y: 0.16f), Palette.Cream)
            .Add(Dome(0.025f).At(y: 0.3f), Palette.Cream)
            .Solid(Block(width * 0.8f, 0.32f, width * 0.8f));
        return Prop.Named("Pouffe").Looks(model).Fixed(SurfaceMaterial.Fabric).WithLedge(0.32f);

        static Vector3 DrawnIn(Vector3 at)
        {
            // Only X and Z shrink, so heights stay. On a seam 0.275 becomes about 0.265; in the
            // middle of a gore nothing moves.
            var share = 1 - 0.035f * SeamAt(at);
            return at * new Vector3(share, 1, share);
        }

        // From 0 in the middle of a gore to 1 where it is sewn to the next.
        static float SeamAt(Vector3 at)
        {
            // A whole number is a seam, a half is the middle of a gore. With 8 gores, 45 degrees
            // gives 1 and so a seam, 22.5 degrees gives 0.5.
            var gore = MathF.Atan2(at.X, at.Z) / MathF.Tau * Gores;
            // The fourth power keeps the seam narrow: a quarter of a gore away, 0.5 has already
            // fallen to 0.06.
            return MathF.Pow(1 - 2 * MathF.Abs(gore - MathF.Round(gore)), 4);
        }
    }

    private static Prop Upholstered(string name, Colour colour, int places, float backHeight)
    {
        // Both the width of one seat and the step between its cushions, panels and buttons, so
        // these stay in line however many places there are.
        const float Place = 0.56f;
        const float Feet = 0.1f;
        var (inner, cloth, cushions) = (places * Place, Patterns.Weave(colour), Patterns.Weave(colour.Lighter(0.15f)));
        var (padding, cord) = (Patterns.Buttoned(colour.Lighter(0.08f)), colour.Lighter(0.3f));
        // For one place 0.28 + 0.08 = 0.36, for three 0.92. The solid arm reaches from 0.09 inside
        // this to 0.11 outside, which laps the solid seat by 0.01 and leaves no slit between them.
        var arm = inner / 2 + 0.08f;
        // The layers at the back lie millimetres apart, and their order matters: cloth ends at z
        // 0.416, padding is set at 0.4165, cord at 0.418, and the solid back ends at 0.42. Moving
        // one means checking the others.
        var model = new Model()
            .Add(Fittings.BunFoot(Feet + 0.01f).AtCorners(arm - 0.02f, 0.32f), Palette.Walnut)
            // Set back, so that nothing slides under it out of reach.
            .Solid(Block(inner + 0.1f, Feet, 0.6f), cloth.Darker(0.4f))
            .Add(Box(inner + 0.2f, 0.22f, 0.78f, round: 0.04f).At(y: Feet), cloth.Darker(0.1f))
            .Solid(Block(inner, Height - Feet, 0.82f).At(y: Feet))
            .Solid(Box(inner + 0.2f, backHeight - Feet, 0.2f, round: 0.09f).At(0, Feet, 0.32f))
            .Add(Box(inner + 0.2f, backHeight - Feet, 0.194f, round: 0.09f).At(0, Feet, 0.319f), cloth)
            // Hardly proud of the cloth round them, so that scratches still show on them.
            .Add(
                Panel(Place - 0.03f, backHeight - 0.26f).At(0, backHeight / 2 + 0.05f, 0.4165f).Row(places, x: Place),
                padding
            )
            .Add(
                Piping(Place - 0.03f, backHeight - 0.26f).At(0, backHeight / 2 + 0.05f, 0.418f).Row(places, x: Place),
                cord
            )
            .Add(Panel(0.7f, 0.33f).Turned(y: 90).At(arm + 0.1065f, Feet + 0.215f).Paired(), padding)
            .Add(Piping(0.7f, 0.33f).Turned(y: 90).At(arm + 0.108f, Feet + 0.215f).Paired(), cord)
            // As wide as what paws feel, or scratches would hang in the air beside it.
            .Add(Box(0.192f, 0.45f, 0.815f, round: 0.015f).At(arm + 0.01f, Feet).Paired(), cloth)
            .Add(Cylinder(0.105f, 0.82f, round: 0.03f).Facing().At(arm + 0.015f, 0.55f, 0.4f).Paired(), cloth)
            .Solid(Block(0.2f, 0.55f, 0.82f).At(arm + 0.01f, Feet).Paired())
            .Add(Torus(0.074f, 0.005f).Facing().At(arm + 0.015f, 0.55f, -0.4185f).Paired(), cord)
            .Add(Button(0.017f).At(arm + 0.015f, 0.55f, -0.418f).Paired(), cord)
            .Add(Box(Place, 0.15f, 0.66f, round: 0.06f).At(0, Height - 0.15f, -0.1f).Row(places, x: Place), cushions)
            .Add(
                // Its rim lies deep in the back, so that no gap shows from the side.
                Plump(Place, backHeight - 0.42f, 0.17f)
                    .Turned(x: 8)
                    .At(0, backHeight / 2 + 0.2f, 0.27f)
                    .Row(places, x: Place),
                cushions
            )
            .Add(
                Button(0.015f)
                    .At(0, backHeight / 2 + 0.2f, 0.104f)
                    .Row(2, y: 0.16f, z: 0.022f)
                    .Row(3, x: 0.14f)
                    .Row(places, x: Place),
                cord
            )
            .Solid(Block(inner, backHeight - Height, 0.12f).At(0, Height, 0.17f));
        // The solid seat begins at z -0.41 and the solid cushions of the back at 0.11, so -0.15 is
        // the middle of what is left to stand on.
        return Prop.Named(name)
            .Looks(model)
            .Fixed(SurfaceMaterial.Fabric, InteractionObject.Sofa)
            .Climbable()
            .Scratchable()
            .WithLedge(Height, z: -0.15f);
    }

    /// <summary>Covered with cloth, and facing the viewer.</summary>
    private static Shape Button(float radius) =>
        Lathe([(radius, 0), (radius * 0.74f, radius * 0.5f), (0, radius * 0.7f)]).Facing();

    /// <summary>The front of an upright cushion that bulges by that much, centred.</summary>
    private static Shape Plump(float width, float height, float bulge) =>
        Sheet(
            12,
            10,
            (u, v) =>
            {
                // As u goes 0, 0.5, 1, x goes -1, 0, 1, in steps that get finer towards the rim,
                // where the cushion curves most.
                var (x, y) = (-float.CosPi(u), -float.CosPi(v));
                // Full in the middle and 0 on the rim, with a broad flat top: halfway out it is
                // still 0.97, at 0.9 it is 0.65. The floor of 0 matters because a fractional power
                // of a negative number is NaN.
                var rise = MathF.Pow(MathF.Max((1 - x * x * x * x) * (1 - y * y * y * y), 0), 0.4f);
                // Draws in the corners alone, to 0.93 of their distance; the middle of an edge,
                // where x or y is 0, stays put.
                var corner = 1 - 0.07f * x * x * y * y;
                return new Vector3(x * corner * width / 2, y * corner * height / 2, -bulge * rise);
            }
        );

    /// <summary>What is padded inside <see cref="Piping"/>.</summary>
    private static Shape Panel(float width, float height) =>
        Extrusion(Outline(width, height), 0.004f)
            .Without(-Vector3.UnitZ, Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY);

    /// <summary>
    /// Shared by padding and cord, so that the cord runs exactly along the edge. Both sizes must be
    /// over 0.14 to hold two corners of 0.07.
    /// </summary>
    private static (float X, float Y)[] Outline(float width, float height) =>
        Contours.RoundedRectangle(width, height, 0.07f, steps: 5);

    /// <summary>A cord round an upright panel, centred.</summary>
    private static Shape Piping(float width, float height)
    {
        // The first point comes again at the end of the path, or the cord would stop one stretch
        // short of closing.
        var outline = Outline(width, height);
        return Tube(
                [.. outline.Append(outline[0]).Select(point => new Vector3(point.X, point.Y, 0))],
                0.007f,
                steps: 1,
                sides: 4
            )
            .Without(-Vector3.UnitZ);
    }
}
