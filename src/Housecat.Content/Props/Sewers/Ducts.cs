/*
 * Builds what stands in a ventilation duct: a metal finish, a turning fan, a ladder, a flange with
 * a lamp, and a panel that slides open. The fan and the panel are animated by clips that find
 * their moving part by name, so "Blades" and "Leaf" must read the same in the part and in the
 * clip. SlidingPanel falls back on Hatch for its leaf, and Hatch is painted with Tread. Hatch's
 * solid block ends at height 0, which makes that the level of the floor it closes.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Doors;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What is found inside the ventilation.</summary>
public static class Ducts
{
    /// <summary>Riveted sheets.</summary>
    public static Finish Sheeting(Colour metal) =>
        Patterns.Repeating(
            (nameof(Sheeting), metal),
            0.6f,
            page =>
            {
                // Measures are in hundredths of the page, and what is drawn later covers what came
                // before. The nested boxes leave a dark border, which becomes the joint between
                // sheets when the page repeats. Name and metal together form the key, so two
                // metals do not share a page.
                page.Fill(metal.Darker(0.28f))
                    .Box(0.5f, 0.5f, 99, 99, metal.Darker(0.1f), 1)
                    .Box(0.9f, 0.9f, 98.2f, 98.2f, metal, 1)
                    .Line(24, 66, 66, 24, metal.Lighter(0.1f), 7)
                    .Line(37, 69, 69, 37, metal.Lighter(0.08f), 2)
                    .Scatter(
                        260,
                        16,
                        line => line.Line(-14, 0, 14, 0, metal.Darker(0.3f).WithAlpha(0.12f), 0.2f),
                        maxTurn: 0.6f
                    );
                // Five rivets, at 8, 29, 50, 71 and 92, as far from one edge as from the other.
                // The second loop repeats the row at 94, as near to its edge as 6 is to the first.
                for (var along = 8; along < 100; along += 21)
                    Rivet(along, 6);
                for (var along = 8; along < 100; along += 21)
                    Rivet(along, 94);

                // Shadow, head and glint in that order, shifted opposite ways so that the rivet
                // seems lit from one side. Drawn in another order, the shadow would cover the
                // head.
                void Rivet(float x, float y) =>
                    page.Circle(x + 0.2f, y + 0.35f, 1.35f, metal.Darker(0.4f))
                        .Circle(x, y, 1.15f, metal.Darker(0.08f))
                        .Circle(x - 0.3f, y - 0.35f, 0.5f, metal.Lighter(0.35f));
            },
            pixels: 512
        );

    /// <summary>It turns for ever, on a front face. Its origin is its hub.</summary>
    public static Prop Fan(float radius = 0.3f)
    {
        // The still part of the fan. Layers are told apart by z: the back plate at 0, the yellow
        // ring at -0.02 and the guard's bars at -0.05, in front of the blades.
        var fan = Prop.Named("Fan")
            .Looks(
                new Model()
                    .Add(
                        Lathe([(radius, 0), (radius * 0.5f, 0), (0, 0)], sides: 40).Facing(),
                        at => Palette.Navy.Darker(0.35f * Scalar.InverseLerp(0.4f, 1, at.XY.Length() / radius))
                    )
                    .Add(Torus(radius, 0.022f, sides: 48).Facing().At(z: -0.02f), Palette.SafetyYellow)
                    .Add(Sphere(0.009f, sides: 8).At(z: radius).Around(8).Facing().At(z: -0.04f), Palette.Slate)
                    .Add(
                        Block(radius * 2, 0.008f, 0.012f).Around(2).Turned(y: 45).Paired().Facing().At(z: -0.05f),
                        Palette.Slate
                    )
                    .Floating()
            )
            .Fixed(SurfaceMaterial.Metal);
        // A part of its own, so that it can turn while the housing stands still. The warp works on
        // a single blade before it is moved out from the hub: its width goes from about 0.7 at the
        // inner end to 1.3 at the outer one, whatever the radius.
        fan.Part(
            "Blades",
            new Model()
                .Add(
                    // Wider towards its end, and pitched to push the air.
                    Blob(radius * 0.52f, 0.012f, radius * 0.85f, sides: 24)
                        .Warped(at => new(at.X * (1 + at.Z / radius * 0.7f), at.Y - at.X * 0.16f, at.Z))
                        .At(z: radius * 0.5f)
                        .Around(4)
                        .Facing(),
                    at => Palette.Silver.Darker(0.22f * Scalar.InverseLerp(0.45f, 0.1f, at.XY.Length() / radius))
                )
                .Add(Sphere(radius * 0.15f, sides: 20), Palette.Tomato)
                .Floating(),
            Vector3.Back * 0.02f
        );
        // A quarter turn is enough for the loop, because four equal blades look the same after 90
        // degrees. A full turn takes 1.4 seconds. The linear ease keeps the speed even where the
        // clip starts again, and another number of blades would need another angle.
        fan.Animated(layer =>
            layer.State(
                new ClipBuilder("Turning")
                    .Key(0, Pose.Rest)
                    .Then(0.35f, Pose.Rest.Turn("Blades", z: 90), Ease.Linear)
                    .Loop()
            )
        );
        return fan;
    }

    /// <summary>Against a wall. The cat climbs it by walking into it.</summary>
    public static Prop Ladder(float height = 2.8f, float width = 0.7f)
    {
        // Rounded down, so the rungs stay within the rails: 2.8 / 0.18 gives 15, which span 2.52
        // and leave about 0.14 at either end. A ladder lower than 0.18 gets none.
        var rungs = (int)(height / 0.18f);
        // One flat, uncoloured slab does the colliding, so the cat meets an even face and not
        // separate rungs.
        return Prop.Named("Ladder")
            .Looks(
                new Model()
                    .Add(Box(0.05f, height, 0.06f).At(x: width / 2).Paired(), Palette.SafetyYellow)
                    .Add(Block(width, 0.03f, 0.04f).At(y: height / 2).Row(rungs, y: 0.18f), Palette.Orange)
                    .Solid(Block(width + 0.05f, height, 0.06f))
            )
            .Fixed(SurfaceMaterial.Metal)
            .Climbable();
    }

    /// <summary>The flange where two lengths of a duct that runs along Z meet, with a lamp under it.</summary>
    public static Prop Flange(float width = 0.8f, float height = 0.8f) =>
        Prop.Named("Flange")
            .Looks(
                new Model()
                    .Add(Box(0.06f, height, 0.07f).At(x: width / 2).Paired(), Palette.Slate)
                    .Add(Box(width, 0.07f, 0.07f).At(y: height - 0.06f), Palette.Slate)
                    .Add(Block(width, 0.004f, 0.07f), Palette.Slate)
                    .Add(Cylinder(0.062f, 0.022f, 0.005f, sides: 20).At(y: height - 0.08f), Palette.Steel)
                    .Add(
                        Dome(0.05f, sides: 18).Scaled(1, -0.7f, 1).At(y: height - 0.079f),
                        Colour.White.Glowing(),
                        at => Colour.Lerp(Palette.China, Palette.Butter, (at.Y - height + 0.114f) / 0.035f)
                    )
                    .Add(
                        Tube(
                                [(-0.056f, 0, 0), (-0.04f, -0.034f, 0), (0.04f, -0.034f, 0), (0.056f, 0, 0)],
                                0.003f,
                                sides: 5
                            )
                            .Copied(Matrix4x4.Identity, Matrix4x4.CreateRotationY(MathF.PI / 2))
                            .At(y: height - 0.08f),
                        Palette.Slate
                    )
                    .Floating()
            )
            .Fixed(SurfaceMaterial.Metal);

    /// <summary>A panel that slides by that much when its animator is sent "Open".</summary>
    /// <param name="knocks">So many times it swings and knocks first, until whoever is near looks up.</param>
    public static Prop SlidingPanel(Model? leaf = null, Vector3? travel = null, float seconds = 1.2f, int knocks = 0)
    {
        // The panel itself stays where it is put, and only its leaf moves. Without a given travel
        // it slides one unit to the right.
        var (panel, way) = (Prop.Named("Sliding panel"), travel ?? Vector3.Right);
        // The leaf has a kinematic body because the clip moves it and forces should not. It
        // carries its own surface marker for the same reason: it is a body apart from the panel.
        panel
            .Part("Leaf", leaf ?? Hatch())
            .With(new Rigidbody { IsKinematic = true })
            .Tagged<SeparateRigidbodyTag>()
            .With(new SurfaceMarker { SurfaceType = SurfaceType.Static, SurfaceMaterial = SurfaceMaterial.Metal });
        var opening = new ClipBuilder("Opening").Key(0, Pose.Rest);
        // Each knock takes 0.12 + 0.3 + 0.4 = 0.82 seconds and swings the other way from the one
        // before, so two knocks delay the slide by 1.64 seconds. With 0 the loop is skipped and
        // the panel slides at once.
        for (var knock = 0; knock < knocks; knock++)
            opening
                .Event(SlidingPanelSound.Knocks)
                .Then(0.12f, Pose.Rest.Turn("Leaf", z: knock % 2 == 0 ? 5 : -5), Ease.OutSine)
                .Then(0.3f, Pose.Rest, Ease.OutBounce)
                .Hold(0.4f);
        // The event is put in before the movement, so the sound starts with the slide and not at
        // its end.
        opening
            .Event(SlidingPanelSound.Slides)
            .Then(seconds, Pose.Rest.Move("Leaf", way.X, way.Y, way.Z), Ease.InOutSine);
        // The still state is declared first, and the one transition leads from it to the opening.
        // None leads back, so the leaf stays open once it has moved.
        panel.Animated(layer =>
            layer.State(ClipBuilder.Still("Shut", Pose.Rest)).To(layer.State(opening.Once()), 0).OnTrigger("Open")
        );
        // The clip's events are named by SlidingPanelSound, so that component has to be on the
        // panel that plays the clip.
        return panel.Tagged<SlidingPanelSound>();
    }

    /// <summary>Steel with raised lozenges, worn bright.</summary>
    private static Finish Tread =>
        Patterns.Repeating(
            nameof(Tread),
            metres: 0.16f,
            page =>
            {
                page.Fill(Palette.Steel.Darker(0.2f));
                // Two rows of four. The remainder gives the column and the whole division the row,
                // so stud 5 lies at (37.5, 75) and leans by -45. The margins are half the spacing,
                // which keeps the studs evenly spread across the joints when the page repeats.
                for (var i = 0; i < 8; i++)
                    page.At(
                        12.5f + i % 4 * 25,
                        25 + i / 4 * 50,
                        stud =>
                            stud.Oval(0.8f, 1.2f, 3.4f, 11, Palette.Slate.Darker(0.1f))
                                .Oval(0, 0, 3.2f, 10.5f, Palette.Steel)
                                .Oval(-0.7f, -1, 1.6f, 8, Palette.Silver.Lighter(0.4f)),
                        turn: i % 2 == 0 ? 45 : -45
                    );
            }
        );

    /// <summary>
    /// A lid for a square hole in a floor. It collides level with that floor. Its parts differ in height on both sides,
    /// since it is seen from below as well.
    /// </summary>
    public static Model Hatch(float size = 0.9f) =>
        new Model()
            .Add(Box(size + 0.1f, 0.02f, size + 0.1f, 0.006f), Palette.SafetyYellow)
            .Add(Box(size - 0.08f, 0.028f, size - 0.08f, 0.006f).At(y: -0.004f), Tread)
            // A bar to lift it by, let in from either side.
            .Add(Block(size * 0.34f, 0.03f, 0.1f).At(0, -0.005f, size * 0.28f), Palette.Charcoal)
            .Add(Block(size * 0.3f, 0.036f, 0.03f).At(0, -0.008f, size * 0.28f), Palette.Silver)
            .Solid(Block(size, 0.1f, size).At(y: -0.1f))
            .Floating();
}
