/*
 * Builds two props, a front door with a peephole and a giant watch, out of simple shapes, and
 * attaches the game components that run them. Each factory assembles its model first, then adds
 * child parts and points, and hands these to the components as references. The glass, the dial and
 * the dust are drawn in code on pages measured in units of Sketch.Width across, whatever their
 * size in pixels. Fronts face negative z, so a detail that must show on top has the smaller z.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Doors;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The doors of the house that are more than holes in a wall.</summary>
public static class Entrances
{
    /// <summary>Metres up the front door, where a cat on a stool can put its eye.</summary>
    public const float PeepholeHeight = 0.8f;

    /// <summary>
    /// The case, dial, crown and ring take their heights from this, but the sizes of the dial and
    /// its rim are plain numbers, which must be changed along with it.
    /// </summary>
    private const float WatchRadius = 0.5f;

    /// <summary>The garden on a sunny day, as much of it as ribbed glass lets through.</summary>
    private static ImageTexture FrostedGlass =>
        Sketch.Paint(
            nameof(FrostedGlass),
            256,
            256,
            page =>
            {
                page.Fill(Palette.SkyBlue.Lighter(0.45f), Palette.Butter.Lighter(0.3f))
                    .Soft(
                        4,
                        garden =>
                            garden
                                .Oval(24, 74, 30, 24, Palette.Leaf.Lighter(0.35f))
                                .Oval(80, 82, 34, 26, Palette.SpringGreen.Lighter(0.35f))
                                .Circle(72, 54, 11, Palette.Pink)
                                .Circle(60, 62, 7, Palette.Pink.Lighter())
                                .Circle(34, 30, 12, Palette.China)
                                .Box(0, 90, 100, 12, Palette.Linen)
                    );
                // The ribs are translucent and come last, so the garden shows through them. In
                // each step of 2.6 a light rib covers 0 to 0.9 and a dark one 1.5 to 2.2, which
                // leaves bare glass between them.
                for (var x = 0f; x < Sketch.Width; x += 2.6f)
                    page.Box(x, 0, 0.9f, 100, Palette.China.WithAlpha(0.4f))
                        .Box(x + 1.5f, 0, 0.7f, 100, Palette.Slate.WithAlpha(0.09f));
            }
        );

    /// <summary>Shut for good, with a peephole whose camera stands that far behind it.</summary>
    public static Prop FrontDoor(float cameraBehind = 0.5f)
    {
        // Across is shared by the brass ring, the lens, the scope and the rim, so the peephole
        // moves as one. The slab is 0.07 thick and its front lies at z = -0.035; the dark cards
        // behind the panels sit at -0.0355, because two surfaces at the same depth would flicker.
        const float Width = 1f;
        const float Across = -0.3f;
        var (paint, brass) = (Patterns.Wood(Palette.Teal), Patterns.PolishedBrass);
        var model = new Model()
            .Solid(Box(Width, 2.05f, 0.07f), paint.Lengthwise())
            .Add(Box(0.1f, 2.1f, 0.1f).At(Width / 2 + 0.04f).Paired(), Palette.China)
            .Add(Box(Width + 0.24f, 0.12f, 0.11f).At(y: 2.05f), Palette.China)
            .Add(Card(0.36f, 0.49f).Row(2, x: 0.42f).At(0, 0.385f, -0.0355f), Palette.Teal.Darker(0.35f))
            .Add(Box(0.32f, 0.45f, 0.02f).Row(2, x: 0.42f).At(0, 0.16f, -0.035f), paint.Lengthwise())
            .Add(
                Extrusion(Contours.Arch(0.66f, 0.6f, 0.3f), 0.02f).At(0, 1.28f, -0.035f),
                Materials.GlowingTextured(FrostedGlass)
            )
            .Add(Block(0.025f, 0.55f, 0.03f).Row(2, x: 0.22f).At(0, 1.28f, -0.035f), Palette.Teal)
            .Add(Box(0.3f, 0.085f, 0.014f, round: 0.006f).At(0.05f, 0.978f, -0.04f), brass)
            .Add(Box(0.23f, 0.04f, 0.012f, round: 0.005f).At(0.05f, 1, -0.049f), brass)
            .Add(Cylinder(0.006f, 0.004f, sides: 10).Facing().At(0.05f, 1.02f, -0.046f).Row(2, x: 0.27f), brass)
            .Add(Sphere(0.036f, sides: 20).At(0.4f, 1.02f, -0.085f), brass)
            .Add(Cylinder(0.03f, 0.012f, round: 0.004f, sides: 20).Facing().At(0.4f, 1.02f, -0.035f), brass)
            .Add(Torus(0.045f, 0.01f, sides: 28).Facing().At(Across, PeepholeHeight, -0.04f), brass)
            .Add(
                Dome(0.04f).Scaled(1, 0.4f, 1).Facing().At(Across, PeepholeHeight, -0.035f),
                Palette.SkyBlue.Glowing()
            );
        var door = Prop.Named("Front door").Looks(model).Fixed();

        // The scope stands 0.15 below the peephole and 0.2 before the middle of the door. The
        // camera is its child and so inherits its position and scale.
        var scope = door.Point("Peephole", new(Across, PeepholeHeight - 0.15f, -0.2f));
        scope.LocalScale = new(0.6f);
        var camera = new SceneObject("Peephole camera", scope.SceneObject);
        // Dividing by the scale cancels the 0.6 inherited from the scope, so the offset counts in
        // the door's metres. With the default of 0.5 the camera ends at z = -0.2 + 0.7 = 0.5, and
        // at a height of 0.65 + 0.4 = 1.05.
        camera.Transform.LocalPosition = new Vector3(0, 0.4f, cameraBehind + 0.2f) / scope.LocalScale;
        // Both points of the profile have height 0, so this is a flat ring with a hole of radius
        // 0.095, not a tube.
        var barrel = Lathe([(0.095f, 0), (0.4f, 0)], sides: 32).TwoSided().Facing();
        // The rim hangs on the door, not on the scope, so its position repeats the camera's by
        // hand: the same height, PeepholeHeight + 0.25, and 0.1 further back. At that distance a
        // view of 90 degrees reaches 0.1 from its middle, just more than the hole, so the ring
        // frames the picture. Move the two together.
        door.Part(
            "Peephole rim",
            new Model().Add(barrel, Palette.Ink.Glowing()).Floating(),
            new(Across, PeepholeHeight + 0.25f, cameraBehind + 0.1f)
        );
        // It starts disabled and renders nothing until something enables it.
        camera.Add(new Camera { FieldOfView = 90, Enabled = false });
        scope.SceneObject.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Sphere });
        // Each call makes a texture of its own, so several front doors don't draw over each
        // other's view. 960 by 540 is 16:9.
        scope.SceneObject.Add(new ViewScope { _renderTexture = new RenderTexture(960, 540) { HasDepth = true } });
        return door;
    }

    /// <summary>A pocket watch as tall as a child, for a west wall. It slides north, off whatever it covers.</summary>
    /// <param name="beside">It opens while the cat is in there.</param>
    public static Prop BigWatch(DistanceCheckArea? beside = null)
    {
        // One count of sides for case, dial and rim, so that their outlines run parallel.
        const int Round = 64;
        var brass = Palette.Brass.Glossy();
        // The case has its middle at 0.46 and a radius of 0.5, so it dips 0.04 below the origin,
        // where the walnut foot hides it. The dial's radius is 0.43, and the rim, which spans
        // 0.415 to 0.465, covers its edge. The last block has no paint: it is there for collisions
        // only.
        var model = new Model()
            .Add(
                Cylinder(WatchRadius, 0.08f, round: 0.025f, sides: Round).Facing().At(0, WatchRadius - 0.04f, 0.04f),
                brass
            )
            .Add(Extrusion(Contours.Ellipse(0.86f, 0.86f, Round), 0.01f).At(0, WatchRadius - 0.04f, -0.04f), WatchFace)
            .Add(Torus(0.44f, 0.025f, sides: Round).Facing().At(0, WatchRadius - 0.04f, -0.04f), brass)
            .Add(Cylinder(0.06f, 0.1f, round: 0.02f).At(y: WatchRadius * 2 - 0.05f), brass)
            .Add(Torus(0.1f, 0.016f).Facing().At(y: WatchRadius * 2 + 0.12f), brass)
            .Add(Box(0.8f, 0.14f, 0.06f, round: 0.025f), Palette.Walnut)
            .Solid(Block(0.9f, 0.9f, 0.08f));
        var watch = Prop.Named("Big watch").Looks(model.Floating()).Fixed(SurfaceMaterial.Metal).Unmerged();

        // The card has the proportions of one frame of the sheet, 1.3 / 0.45 = 2.89 against 128 /
        // 44 = 2.91 pixels, so the clouds stay round. At z = -0.09 it floats in front of the dial.
        var puff = watch.Part("Dust", new Model().Add(Card(1.3f, 0.45f), DustSheet).Floating(), new(0, 0.2f, -0.09f));
        puff.Shadowless();
        // The watch starts out blocked. An area of its own is made only when the caller passes
        // none, since the right side of ?? is not run otherwise. The column count must be that of
        // the drawn sheet, hence the shared DustFrames.
        return watch.With(
            new BigWatch
            {
                IsWatchBlocked = true,
                _dormerArea = beside ?? watch.Point("Beside").SceneObject.Add<DistanceCheckArea>(),
                _pffAnimation = puff.SceneObject.Add(
                    new TextureSheetAnimation { _columns = DustFrames, _frameRate = 0.06f }
                ),
            }
        );
    }

    /// <summary>Enamel with a paw print, as a cat stands right before it.</summary>
    private static ImageTexture WatchFace =>
        Sketch.Paint(
            nameof(WatchFace),
            1024,
            1024,
            page =>
            {
                var (ink, gold) = (Palette.Walnut.Darker(0.25f), Palette.Brass.Darker(0.1f));
                // The two gold circles, at 43 and 46.5, enclose the minute track: ticks run from
                // 43.4 to 46 and the hour dots sit at 44.8. As 60 / 12 = 5, a dot covers every
                // fifth tick. The paw lies below the middle, away from the raised hands.
                page.Fill(Palette.Linen)
                    .Soft(5, glaze => glaze.Circle(50, 50, 43, Palette.China))
                    .Circle(50, 50, 46.5f, gold, outline: 0.7f)
                    .Circle(50, 50, 43, gold, outline: 0.4f)
                    .Around(50, 50, 60, mark => mark.Line(0, -43.4f, 0, -46, ink, 0.45f))
                    .Around(50, 50, 12, mark => mark.Circle(0, -44.8f, 1.1f, ink))
                    .Circle(50, 50, 26, gold.WithAlpha(0.5f), outline: 0.4f)
                    .Paw(50, 66, 7, Palette.Ginger.WithAlpha(0.75f));
                for (var hour = 1; hour <= 12; hour++)
                {
                    // Each hour is a turn of 30 degrees from the top. The page's y grows
                    // downwards, hence the minus before the cosine: 12 lands at (50, 15.5) and 3
                    // at (84.5, 50).
                    var (sin, cos) = MathF.SinCos(hour * MathF.PI / 6);
                    page.Text($"{hour}", 50 + 34.5f * sin, 50 - 34.5f * cos, hour % 3 == 0 ? 12 : 8.5f, ink);
                }
                // Later shapes cover earlier ones, so the long hand lies over the short one and
                // the hub over both.
                page.At(50, 50, hand => AddHand(hand, 23, 2.6f), -58)
                    .At(50, 50, hand => AddHand(hand, 36, 2), 52)
                    .Circle(50, 50, 3.6f, gold)
                    .Circle(50, 50, 1.8f, Palette.Tomato);
            }
        );

    /// <summary>It widens to a leaf near its tip.</summary>
    private static void AddHand(Sketch page, float length, float width)
    {
        // The hand is drawn pointing up from its pivot at (0, 0), with a tail of 5 behind it. For
        // length 36 and width 2 the neck is at -18, the curves are pulled out to 3 on either side
        // at -25.92, and the tip is at -36.
        var (leaf, neck) = (length * 0.72f, length * 0.5f);
        // The invariant format keeps the decimal point. In a culture that writes a comma the path
        // would be misread.
        page.Path(
            FormattableString.Invariant(
                $"M{-width / 2} 5 L{-width / 3} {-neck} Q{-width * 1.5f} {-leaf} 0 {-length} Q{width * 1.5f} {-leaf} {width / 3} {-neck} L{width / 2} 5 Z"
            ),
            Palette.Ink
        );
    }

    private const int DustFrames = 8;

    /// <summary>The first frame, on which it rests, is empty.</summary>
    private static Material DustSheet =>
        Materials.Get(
            nameof(DustSheet),
            () =>
                new Material(BuiltInShaders.Unlit)
                {
                    Texture = Sketch.Paint(nameof(DustSheet), 1024, 44, DrawDust),
                }.WithBlending(BlendMode.Alpha)
        );

    /// <summary>
    /// The loop starts at frame 1, which leaves the first cell blank for the watch at rest. From
    /// there the clouds grow, spread and fade, from an alpha of 0.875 to 0.125.
    /// </summary>
    private static void DrawDust(Sketch page)
    {
        const float Cell = Sketch.Width / DustFrames;
        for (var frame = 1; frame < DustFrames; frame++)
        {
            var age = (float)frame / DustFrames;
            // The radius grows as fast as the centre rises, so the clouds keep their lower edge
            // 0.7 above the bottom. In the last frame the outermost reaches 2 * 2.075 + 1.375 =
            // 5.525 from the middle of its cell, within the 6.25 of half a cell, so that no dust
            // shows in the neighbouring frame.
            for (var cloud = -2; cloud <= 2; cloud++)
                page.Circle(
                    (frame + 0.5f) * Cell + cloud * (1.2f + age),
                    page.Height - 1.2f - age,
                    0.5f + age,
                    Palette.Cream.WithAlpha(1 - age)
                );
        }
    }
}
