/*
 * Builds the props in the garage that do something: a tablet with pages, a hatch opened by a pass,
 * and a burner that bursts a jar. Each of these three methods makes the visible body first, then
 * the moving or breaking parts, and last attaches a logic component that is given references to
 * them, so the parts have to exist before it. Shaft calls PassKey when its caller brings no pass.
 * Tablet depends on DrawPages, whose page width must match the slice of texture that the screen
 * shows.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Characters.Mechanic.Tablet;
using Housecat.Game.Interaction.Controls;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Fires;
using Housecat.Game.Props.MovedParts;
using Housecat.Game.World.Activity;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The mechanic's odds and ends.</summary>
public static class Workshop
{
    /// <summary>Leans on its stand, showing one of four pages of cars.</summary>
    public static Prop Tablet()
    {
        // One wide texture holds all four pages side by side. Each is 192 by 144 pixels, the same
        // 4:3 as the card of 0.24 by 0.18 that shows it, so the cars are not stretched.
        var screen = new Material(BuiltInShaders.Unlit)
        {
            Texture = Sketch.Paint(nameof(Tablet), 768, 144, DrawPages, TextureWrap.Repeat),
        };
        // The first two numbers scale the texture and the last two shift it. A quarter of the
        // width is one page, and a shift of 0 shows the first; 0.25, 0.5 and 0.75 would show the
        // others. The same material goes to the card and to TabletLogic.
        screen.SetVector("_BaseMap_ST", new Vector4(0.25f, 1, 0, 0));
        return Prop.Named("Tablet")
            .Looks(
                new Model()
                    .Add(Box(0.27f, 0.21f, 0.014f, 0.006f).Turned(x: 18), Palette.Charcoal.Glossy())
                    .Add(Card(0.24f, 0.18f).At(0, 0.105f, -0.008f).Turned(x: 18), screen)
                    .Add(Box(0.16f, 0.14f, 0.01f, 0.004f).Turned(x: -25).At(z: 0.11f), Palette.Coral)
                    .Solid(Block(0.27f, 0.2f, 0.13f).At(z: 0.05f))
            )
            .Fixed(SurfaceMaterial.Glass)
            .Unmerged()
            .Tagged<TabletTag>()
            .With(new TabletLogic { _screenMat = screen });
    }

    /// <summary>A hatch to stand against a wall, with a reader beside it.</summary>
    /// <param name="pass">A <see cref="PassKey"/>; by default it lies in front.</param>
    public static Prop Shaft(Prop? pass = null)
    {
        // The posts stand at ±0.335 and are 0.07 wide, which leaves an opening of 0.6, exactly the
        // width of the leaf.
        var shaft = Prop.Named("Shaft door")
            .Looks(
                new Model()
                    .Solid(Box(0.07f, 0.7f, 0.12f).At(0.335f).Paired(), Palette.SafetyYellow)
                    .Solid(Box(0.74f, 0.07f, 0.12f).At(y: 0.7f), Palette.SafetyYellow)
                    .Add(Box(0.073f, 0.06f, 0.123f).At(0.335f, 0.32f).Row(4, y: 0.16f).Paired(), Palette.Charcoal)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);
        var leaf = new Model()
            .Solid(Box(0.6f, 0.7f, 0.03f), Palette.Steel)
            .Add(Box(0.5f, 0.03f, 0.05f).At(y: 0.34f).Row(6, y: 0.1f), Palette.Slate);
        // The leaf is a part with a body of its own, since it moves while the frame stays fixed.
        // Being kinematic, it goes where it is put and neither falls nor gives way when pushed.
        var door = shaft
            .Part("Hatch", leaf.Glossy().Floating())
            .With(new Rigidbody { IsKinematic = true })
            .Tagged<SeparateRigidbodyTag>();
        // Moves the leaf between two points on the frame within one second. The leaf is 0.7 tall
        // and rises by 0.66, so its lowest 0.04 still shows under the lintel when it is open.
        var opening = new MoveableObjectLogic
        {
            _visual = door.Transform,
            _initialTransform = shaft.Point("Shut"),
            _targetTransform = shaft.Point("Open", Vector3.Up * 0.66f),
            TransitionDuration = 1,
        };
        // A pass is made and laid before the hatch just when the caller gives none. One that is
        // handed in stays where the caller put it.
        pass ??= PassKey().Under(shaft, new(0.2f, 0.02f, -0.6f), turn: 30);
        var reader = new Model()
            .Add(Box(0.14f, 0.16f, 0.06f).Centred().At(z: 0.02f), Palette.Charcoal)
            .Add(Block(0.02f, 0.1f, 0.004f).Centred().At(z: -0.011f), Palette.Mint.Glowing());
        // The lock and ShaftDoor must be given the same pass, and ShaftDoor the same mover that is
        // attached here. The reader's centre at 0.46 leaves 0.02 between its edge and the post's,
        // which ends at 0.37.
        return shaft
            .With(opening)
            .Tagged<AudioPlayerBigMovingObject>()
            .With(
                new ShaftDoor
                {
                    _attacher = shaft.AddLock(pass, new(0.46f, 0.35f, 0), reader.Floating()),
                    _door = opening,
                    _key = pass,
                }
            );
    }

    /// <summary>
    /// The dark band and the brass chip are a hair larger than the card they run through, 0.013 and
    /// 0.014 thick against 0.012, so that they show on both faces and do not flicker. All are
    /// centred, which lets the pass turn about its middle when carried.
    /// </summary>
    public static Prop PassKey() =>
        Prop.Named("Pass")
            .Looks(
                new Model()
                    .Add(Box(0.085f, 0.012f, 0.13f, 0.005f).Centred(), Palette.Mint)
                    .Add(Block(0.086f, 0.013f, 0.02f).Centred().At(z: -0.03f), Palette.Ink)
                    .Add(Block(0.025f, 0.014f, 0.025f).Centred().At(z: 0.02f), Palette.Brass)
                    .Glossy()
                    .Floating()
            )
            .AsKey()
            .Mouthful()
            .Tagged<PassKeyTag>();

    /// <summary>A camping burner under a jar, which bursts when the valve is more than half open.</summary>
    public static Prop GasCylinder()
    {
        // The heights build on each other: the bottle ends at 0.34, the burner plate at 0.45, and
        // the four prongs just above 0.55, where the jar is set at 0.56. Raising one means raising
        // all that follow, the flame and valve included.
        var cylinder = Prop.Named("Gas cylinder")
            .Looks(
                new Model()
                    .Solid(
                        Lathe([
                            (0, 0),
                            (0.13f, 0),
                            (0.15f, 0.03f),
                            (0.15f, 0.24f),
                            (0.11f, 0.31f),
                            (0.03f, 0.34f),
                            (0, 0.34f),
                        ]),
                        Palette.Tomato
                    )
                    .Add(Cylinder(0.152f, 0.06f).At(y: 0.1f), Palette.Cream)
                    .Add(Cylinder(0.025f, 0.1f).At(y: 0.33f), Palette.Brass)
                    .Add(Rod(new(0, 0.39f, 0), new(0, 0.39f, -0.17f), 0.012f), Palette.Brass)
                    .Add(Cylinder(0.05f, 0.02f, 0.006f).At(y: 0.43f), Palette.Charcoal)
                    .Add(
                        Tube([(0.03f, 0.42f, 0), (0.1f, 0.46f, 0), (0.1f, 0.55f, 0), (0.03f, 0.555f, 0)], 0.006f)
                            .Around(4),
                        Palette.Steel
                    )
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);
        // The crank sits at the end of the brass rod, which leaves the neck at the same height of
        // 0.39 and ends at z -0.17.
        var valve = cylinder
            .Reel(
                "Gas valve",
                ControlLooks.Crank(Palette.Cobalt, radius: 0.05f),
                new(0, 0.39f, -0.16f),
                Links.OnFront,
                taps: 3
            )
            .Tagged<KnobTurnaround>();
        valve.Get<ReelController>()._blockOnComplete = false;

        // It must be able to turn a little past shut, or it would never read as quite closed.
        var stem = valve.Get<ArticulationBody>();
        // The drive is copied, changed in its lower limit alone and put back, so the other
        // settings that Reel made are kept.
        stem.XDrive = stem.XDrive with { LowerLimit = -6 };
        var turning = valve.Get<RotatorInteractable>();
        // Added to what Reel has set, not put in its place, so this follows any change made there.
        turning.fastAdditionalValue += 3;

        // It turns back at its end, which a steady turn would overrun.
        (turning.additionalValue, turning.detectAsFastTapDelay) = (0, float.PositiveInfinity);
        var jar = cylinder
            .Part(
                "Jar",
                new Model()
                    .Add(Cylinder(0.055f, 0.12f, 0.015f), Palette.Orange)
                    .Add(Cylinder(0.045f, 0.025f, 0.005f).At(y: 0.115f), Palette.Silver)
                    .Glossy()
                    .Floating(),
                new(0, 0.56f, 0)
            )
            .With(new SurfaceMarker { SurfaceType = SurfaceType.Static, SurfaceMaterial = SurfaceMaterial.Glass })
            .Breaks(into: 5, inside: Palette.Orange);
        // A knock does not break the jar. It is left to GasCylinderLogic, which is handed this
        // Breakable along with the valve's controller.
        jar.Get<Breakable>()._canBeBrokenFromCollision = false;
        // At 0.45 the flame starts on the burner plate's upper face, 0.11 below the jar.
        var flame = cylinder.Point("Flame", new(0, 0.45f, 0), Emitters.Upwards).SceneObject;
        flame.Add(new ParticleRenderer(ParticleLook.Glow));
        // The fire does not start by itself, as PlaysOnEnable is off; the logic holds it and the
        // valve. At 60 particles a second that live for 0.4 seconds, about 24 burn at once, each
        // shrinking to nothing as it rises.
        return cylinder.With(
            new GasCylinderLogic
            {
                _reelController = valve.Get<ReelController>(),
                _gasBreakable = jar.Get<Breakable>(),
                _fireFX = flame.Add(
                    new ParticleSystem
                    {
                        PlaysOnEnable = false,
                        Shape = EmitterShape.Cone(18, 0.2f),
                        RateOverTime = 60,
                        StartColour = Palette.SkyBlue,
                        StartSpeed = (3.5f, 6),
                        StartSize = (0.8f, 1.3f),
                        StartLifetime = 0.4f,
                        SizeOverLife = Curve.Linear(0, 1, 1, 0),
                    }
                ),
            }
        );
    }

    private static void DrawPages(Sketch page)
    {
        // Four pages, one for each of the first four bright colours. This count is tied to the
        // quarter in Tablet's texture scale and to the 25 units below, so a fifth page needs all
        // three changed.
        foreach (var (index, colour) in Palette.Brights.Take(4).Index())
        {
            // The sheet is 100 units across, so the pages start at 0, 25, 50 and 75. Each car
            // spans 4 to 21 within its page and thus never shows at the edge of its neighbour.
            var left = index * 25;
            // The order is what layers the car: background, cabin, then the body over the cabin's
            // lower half, and the wheels over the body.
            page.Box(left, 0, 25, page.Height, colour.Lighter(0.8f))
                .Box(left + 8, 4, 9, 6, colour.Darker(), round: 2.5f)
                .Box(left + 4, 7.5f, 17, 4.5f, colour, round: 2)
                .Circle(left + 8, 12, 2, Palette.Ink)
                .Circle(left + 17, 12, 2, Palette.Ink)
                .Line(left + 5, 16.3f, left + 20, 16.3f, Palette.Slate, 0.8f);
        }
    }
}
