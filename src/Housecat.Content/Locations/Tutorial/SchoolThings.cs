using Housecat.Content.Clips;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Doors;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Locations.Tutorial;

/// <summary>The equipment of the kitten school.</summary>
internal static class SchoolThings
{
    public const float GateWidth = 1.3f;
    public const float TowerHeight = 1.15f;

    /// <summary>A good jump reaches it from the floor, and any jump from the pouffe.</summary>
    public const float JumpTableHeight = 0.4f;

    /// <summary>
    /// Degrees to the right, for a cat that comes back to a lesson: its screen is beside the next gate.
    /// </summary>
    private const float TurnToScreen = 28;

    private static readonly Shader ScreenShader = Shader.Load(typeof(SchoolThings), "LessonScreen.glsl");
    private static readonly Shader GateShader = Shader.Load(typeof(SchoolThings), "LessonGate.glsl");

    private static ImageTexture PawPrint =>
        Sketch.Icon(
            nameof(PawPrint),
            page =>
            {
                page.Fill(Palette.Orange).Oval(50, 60, 15, 12, Colour.White);
                foreach (var (x, y) in new[] { (30, 44), (43, 33), (57, 33), (70, 44) })
                    page.Oval(x, y, 6, 7.5f, Colour.White);
            }
        );

    public static Material[] ShaderSamples() => [new(ScreenShader) { Texture = PawPrint }, GateMaterial()];

    /// <summary>
    /// A television with cat's ears, and a caption of two lines under its picture, to be read from across the room.
    /// </summary>
    public static Prop Screen(ScreenClip clip, string caption)
    {
        const float Width = 1.5f;
        const float Inside = Width - 0.1f;
        const float CaptionHeight = 0.46f;
        const float PictureHeight = Inside * 0.75f;
        const float Height = CaptionHeight + PictureHeight + 0.13f;

        var set = Prop.Named("Lesson screen")
            .Looks(
                new Model()
                    .Solid(Box(Width, Height, 0.1f, round: 0.045f), Palette.Navy)
                    .Add(Ear((0.24f, -0.04f), (0.53f, 0.23f), (0.6f, -0.08f)).Paired(), Palette.Navy)
                    .Add(Ear((0.37f, 0.01f), (0.5f, 0.14f), (0.535f, 0.01f), thickness: 0.09f).Paired(), Palette.Pink)
                    .Add(
                        Card(Inside, CaptionHeight).At(0, 0.05f + CaptionHeight / 2, -0.052f),
                        Materials.GlowingTextured(
                            Pictures.Sign(
                                caption,
                                Palette.Ink,
                                Palette.China,
                                aspect: Inside / CaptionHeight,
                                pixels: 1024
                            )
                        )
                    )
                    .Floating()
            )
            .Fixed();

        var player = clip.ToPlayer(playsAtOnce: false);
        var picture = new Material(ScreenShader) { Texture = player.sharedTexture };
        set.Part(
                "Picture",
                new Model().Add(Card(Inside, PictureHeight), picture).Floating(),
                new(0, Height - 0.05f - PictureHeight / 2, -0.053f)
            )
            .With(player);
        return set;

        // On the set's upper edge.
        static Shape Ear(
            (float X, float Y) inner,
            (float X, float Y) tip,
            (float X, float Y) outer,
            float thickness = 0.08f
        ) => Extrusion([inner, tip, outer], thickness, bevel: thickness < 0.09f ? 0.02f : 0).At(y: Height);
    }

    /// <summary>Bars a doorway until the lesson before it is done.</summary>
    public static Prop Gate<TGate>(int lesson)
        where TGate : TutorialGate, new()
    {
        var sheet = Card(GateWidth, Wall.DoorHeight).At(y: Wall.DoorHeight / 2).TwoSided();
        var gate = Prop.Named("Gate")
            .Looks(new Model().Add(sheet, GateMaterial()).Solid(Block(GateWidth, Wall.DoorHeight, 0.06f)));
        var wall = new InvisibleWall
        {
            WallIndex = lesson,
            Renderers = [gate.Renderer],
            Colliders = [gate.Get<Collider>()],
        };
        return gate.With(wall)
            .With(
                new TGate { _start = gate.Point("Start", Vector3.UnitZ * 0.7f, Quaternion.Euler(0, TurnToScreen, 0)) }
            );
    }

    /// <summary>A block wrapped in carpet, too high to jump onto, with paw prints leading up its front.</summary>
    public static Prop Tower()
    {
        const int Bobbles = 11;
        var model = new Model()
            .Solid(Box(1.1f, TowerHeight, 0.9f, round: 0.04f), Patterns.Carpet(Palette.Teal))
            .Add(Pillow(0.7f, 0.05f, 0.6f).At(y: TowerHeight + 0.005f), Patterns.Dots(Palette.Mustard, Palette.Cream))
            .Add(Cylinder(0.05f, TowerHeight - 0.02f).AtCorners(0.52f, 0.42f), CatThings.Coils)
            .Add(Box(1.18f, 0.08f, 0.98f, round: 0.035f).At(y: TowerHeight - 0.075f), Patterns.Carpet(Palette.Cream))
            .Add(Box(1.18f, 0.07f, 0.98f, round: 0.02f), Patterns.Wood(Palette.Oak));
        // A braid with bobbles hangs from its top, out of reach of a cat on the floor.
        for (var i = 0; i < Bobbles; i++)
            model.Add(
                Sphere(0.022f, sides: 10).At((i - (Bobbles - 1) / 2f) * 0.088f, TowerHeight - 0.105f, -0.462f),
                Patterns.Yarn(i % 2 == 0 ? Palette.Mustard : Palette.Coral)
            );
        for (var step = 0; step < 5; step++)
        {
            var side = step % 2 == 0 ? -1 : 1;
            model.Add(
                FeltPaw(),
                Matrix4x4.CreateRotationZ(side * 0.16f)
                    * Matrix4x4.CreateTranslation(side * 0.1f, 0.18f + step * 0.18f, -0.45f)
            );
        }

        return Prop.Named("Climbing tower").Looks(model).Fixed(SurfaceMaterial.Fabric).Climbable();
    }

    /// <summary>A paw print of felt, sewn on.</summary>
    private static Model FeltPaw()
    {
        (float X, float Y)[] pad =
        [
            (0, 0.04f),
            (0.026f, 0.028f),
            (0.046f, -0.004f),
            (0.04f, -0.032f),
            (0.018f, -0.034f),
            (0, -0.026f),
            (-0.018f, -0.034f),
            (-0.04f, -0.032f),
            (-0.046f, -0.004f),
            (-0.026f, 0.028f),
        ];
        var toe = Contours.Ellipse(0.027f, 0.038f, sides: 18);
        return new Model()
            .Add(Cut(Contours.Smooth(Contours.Smooth(pad, isClosed: true), isClosed: true)), Palette.Cream)
            .Add(Cut(toe).Turned(z: -6).At(0.017f, 0.062f).Paired(), Palette.Cream)
            .Add(Cut(toe).Turned(z: -26).At(0.048f, 0.036f).Paired(), Palette.Cream);

        static Shape Cut((float X, float Y)[] outline) => Extrusion(outline, 0.014f, bevel: 0.005f);
    }

    /// <summary>As big as a bed, and boarded up below, so that there is no way but up.</summary>
    public static Prop JumpTable()
    {
        const float Width = 1.9f;
        const float Depth = 1.1f;
        const float Top = 0.05f;
        const float Under = JumpTableHeight - Top;
        var check = Patterns.Gingham(Palette.Coral);
        var flap = Extrusion([(-0.3f, 0), (-0.3f, -0.13f), (0, -0.24f), (0.3f, -0.13f), (0.3f, 0)], 0.004f);
        return Prop.Named("Low table")
            .Looks(
                new Model()
                    .Solid(Box(Width, Top, Depth, round: 0.02f).At(y: Under), Patterns.Wood(Palette.Honey))
                    .Solid(Block(Width - 0.1f, Under, Depth - 0.1f), Patterns.Boards(Palette.Cream))
                    .Add(
                        Fittings.TurnedLeg(Under, 0.05f).AtCorners(Width / 2 - 0.06f, Depth / 2 - 0.06f),
                        Patterns.Wood(Palette.Honey)
                    )
                    .Add(Block(0.6f, 0.004f, Depth + 0.008f).At(y: JumpTableHeight - 0.003f), check)
                    .Add(flap.At(y: JumpTableHeight).Row(2, z: Depth + 0.004f), check)
            )
            .Fixed()
            .WithLedge(JumpTableHeight);
    }

    /// <summary>A serving dome. It is hollow, so something can lie under it.</summary>
    /// <summary>So low that a kitten gets at the fish from every side.</summary>
    public static Prop ServingBoard()
    {
        const float Height = 0.045f;
        return Prop.Named("Serving board")
            .Looks(new Model().Solid(Box(0.46f, Height, 0.46f, round: 0.02f), Patterns.Wood(Palette.Berry)))
            .Fixed()
            .WithLedge(Height);
    }

    public static Prop Lid()
    {
        const float Radius = 0.19f;
        var model = new Model()
            .Add(Dome(Radius).Scaled(1, 0.72f, 1).TwoSided(), PolishedSilver)
            .Add(Torus(Radius, 0.01f).At(y: 0.01f), Palette.Brass.Glossy())
            .Add(Lathe([(0.024f, 0.132f), (0.011f, 0.142f), (0.011f, 0.15f)]), Palette.Brass.Glossy())
            .Add(Sphere(0.022f, sides: 20).At(y: 0.166f), Palette.Brass.Glossy())
            .Solid(Block(0.26f, 0.05f, 0.26f).At(y: 0.09f));
        // No gap between the sides, through which the cat would see what is under it, and be offered to eat that.
        for (var turn = 0; turn < 360; turn += 45)
            model.Solid(Block(0.155f, 0.1f, 0.03f).At(z: Radius - 0.02f).Turned(y: turn));
        return Prop.Named("Lid")
            .Looks(model)
            .Body(mass: 0.8f, InteractionObject.PotCap, SurfaceMaterial.Metal)
            .Grabbable();
    }

    /// <summary>A cat's basket that leads to another scene.</summary>
    public static Prop Bed(SceneType leadsTo) => CatThings.Basket().SleepCushion(wakesIn: leadsTo);

    /// <summary>
    /// A dome shows the room bent round it: ceiling, windows, walls and, below a dark skirting, the floor.
    /// </summary>
    private static Finish PolishedSilver =>
        Materials.GlossyTextured(
            Sketch.Paint(
                nameof(PolishedSilver),
                256,
                128,
                page =>
                {
                    page.Fill(Palette.China, Palette.Silver.Darker(0.12f));
                    for (var x = 12f; x < Sketch.Width; x += 50)
                        page.Path(
                                $"M{x} 13 Q{x + 9} 10 {x + 18} 13 L{x + 20} 27 Q{x + 9} 25 {x - 2} 27 Z",
                                Colour.White
                            )
                            .Line(x + 9, 11, x + 9, 26, Palette.Silver.Darker(0.1f), 0.8f);
                    page.Box(0, 34, Sketch.Width, 2.6f, Palette.Steel.Darker(0.25f))
                        .Box(0, 36.6f, Sketch.Width, 14, Palette.Silver.Darker(0.2f))
                        .Box(0, 41, Sketch.Width, 3, Palette.Linen.Darker(0.08f));
                }
            )
        );

    private static Material GateMaterial() =>
        new Material(GateShader) { Texture = PawPrint }.WithBlending(BlendMode.Alpha);
}
