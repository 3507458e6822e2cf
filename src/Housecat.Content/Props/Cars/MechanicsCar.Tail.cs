/*
 * Builds two jobs at the back of the car: a dent to be knocked out with the hammer, and a spoiler
 * to be sawn off. AddDent gives the tail panel and the bumper a blend shape for the damage, starts
 * both fully dented, and leaves it to the dent's logic to undo that. AddSpoiler chains a guide, a
 * slide and a holder, so that the saw can move to and fro and sink, and passes them to the logic
 * along with the poses the spoiler goes through. The drawing methods paint the scratches and
 * creases that belong to the dent.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Controls;
using Housecat.Game.World.Presence;
using Housecat.Toolkit.Painting;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

// The dent in the tail, and the spoiler on top of it.
public sealed partial class MechanicsCar
{
    /// <summary>Metres that the saw slides, and forward strokes that cut the spoiler off.</summary>
    private const float Stroke = 0.15f;
    /// <summary>
    /// Not a whole number: at 0.15 metres a stroke the cut takes 0.27, so it ends during the second
    /// stroke.
    /// </summary>
    private const float Strokes = 1.8f;

    /// <summary>
    /// The part of its paint texture's side that the tail uses: all of it would be slow to spray, and no prettier.
    /// </summary>
    internal const float TailUvSpan = 0.25f;

    /// <summary>
    /// In the shell's frame, and the middle of the damage, the hit area and the hammer's ghost. Its
    /// Z has to stay 0, since Dented measures sideways from 0 and not from here.
    /// </summary>
    private static readonly Vector3 Dent = new(-1.62f, 0.48f, 0);

    /// <summary>Paint under scratches and creases, which fade with its "_AlphaMultiplier".</summary>
    internal static Material Scuffed()
    {
        var material = Materials.Glossy.DrawnBy(Shader.Load(typeof(MechanicsCar), "Scuffed.glsl"));
        material.SetTexture("_Scuffs", Sketch.Paint(nameof(Scuffed), 1024, 512, DrawScuffs));
        // The shader has to know how much of the texture the panel uses, and AddDent shrinks the
        // panel's coordinates by the same constant.
        material.SetFloat("_UvSpan", TailUvSpan);
        return material;
    }

    /// <summary>
    /// The page is 100 by 50 units, and the folds start from near its middle. The two strips of a
    /// fold share one edge, and the opposite signs of their widths put them on either side of it.
    /// In the scrapes, i * 3 % 7 gives 0, 3, 6, 2, 5, 1, 4, which leaves their ends ragged instead
    /// of in a row.
    /// </summary>
    private static void DrawScuffs(Sketch page)
    {
        // The sheet has folded along lines that run out from where it was hit: one side of each lies in the shade, and
        // the other catches the light.
        foreach (var (turn, length) in ((float, float)[])[(74, 30), (158, 13), (248, 25)])
            page.At(
                50,
                26,
                fold =>
                    fold.Path(Crease(length, -0.9f), CarBodywork.Paint.Darker(0.4f))
                        .Path(Crease(length, 0.7f), CarBodywork.Paint.Lighter(0.45f)),
                turn
            );

        // The post slid off sideways.
        for (var i = 0; i < 7; i++)
            page.Path(
                $"M{34 + i * 2} {29 + i * 0.9f} Q{46 + i} {31 + i} {58 + i * 3 % 7} {30.4f + i * 0.8f}",
                Palette.China.WithAlpha(0.5f),
                outline: 0.16f + i % 3 * 0.08f
            );

        // Years of reversing into things.
        page.Scatter(46, 6, scratch => scratch.Path("M-6 0 Q-1 -0.9 6 0.3", Palette.China.WithAlpha(0.4f), 0.14f), 25)
            .Scatter(
                12,
                2,
                chip =>
                    chip.Path("M-1 0.2 L-0.5 -0.5 L0.4 -0.4 L1 0.1 L0.4 0.6 Z", Palette.China.WithAlpha(0.8f))
                        .Path("M-0.9 0.1 L-0.5 -0.5 L0.4 -0.4 L0.9 0 L0.4 0.4 Z", Palette.Walnut.Lighter(0.2f))
            );
    }

    /// <summary>From the middle upwards, and tapering off at both ends.</summary>
    private static string Crease(float length, float width) =>
        FormattableString.Invariant(
            $"M0 -1 Q{length * 0.08f} {-length * 0.5f} 0 {-length} Q{length * 0.08f + width * 2} {-length * 0.45f} 0 -1 Z"
        );

    /// <summary>
    /// Pushes a point forwards into the car, by 0.09 at the middle and evenly less down to nothing
    /// at 0.3 metres: at 0.15 it is 0.045. The clamp keeps what lies further out from being pulled
    /// backwards. Depth doesn't count, so the panel and the bumper bend alike.
    /// </summary>
    private static Vector3 Dented(Vector3 point) =>
        point + Vector3.Right * (0.09f * Scalar.Clamp01(1 - float.Hypot(point.Y - Dent.Y, point.Z) / 0.3f));

    private void AddDent()
    {
        // The meshes themselves are whole, and the damage is the blend shape, so mending means
        // lowering its weight. It is the only shape on either, which is why index 0 is used below.
        var panel = _shell.Morphing("Tail panel", CarBodywork.TailPanel(Scuffed()), ("Dent", Dented));
        var bumper = _shell.Morphing("Rear bumper", CarBodywork.RearBumper(), ("Dent", Dented));
        // A quarter along each side is a sixteenth of the area. It has to match the span that
        // Scuffed gave to the shader, or the scuffs would come out at the wrong size.
        panel.Mesh!.SetAttribute<Vector2>(
            VertexAttribute.TexCoord0,
            [.. panel.Mesh.GetUvs().Select(uv => uv * TailUvSpan)]
        );
        // The car arrives damaged.
        panel.SetBlendShapeWeight(0, BlendShape.FullWeight);
        bumper.SetBlendShapeWeight(0, BlendShape.FullWeight);

        // The way onto the boot from behind. A cat doesn't stay on what is as narrow as the bumper looks.
        var step = _shell.Point("Step on the bumper", new(-1.73f, 0.31f, 0)).SceneObject;
        step.Layer = GameLayers.Trim;
        step.Add(new BoxCollider { Size = new(0.2f, 0.06f, 1.3f) });

        var area = _shell.Point("Dent area", Dent);
        // The scale is a diameter, so this sphere reaches 0.25 from the dent. It is separate from
        // the radius of 0.4 that the logic gets for its target.
        area.LocalScale = new(0.5f);
        var ghost = KeysAndLocks.GhostOf(
            Hammer,
            _shell.Point("Hammer's place", Dent + new Vector3(-0.16f, -0.2f, 0), Quaternion.Euler(0, 90, 0))
        );
        // What the hammer hits is a plain block, which stays the same while the panel is
        // straightened. Catching needs the block's collider to be there already, so it comes after
        // the part is made. The logic is added in a lambda because it refers to the part it sits
        // on.
        _shell
            .Part("Dent", new Model().Solid(Block(0.14f, 0.5f, 1.2f).Centred()), Dent + Vector3.Right * 0.04f)
            .With(Catching)
            .With(new PaintableContainer { _paintables = [panel.SceneObject.Add<SkinnedMeshSurface>()] })
            .With(dent =>
                dent.With(
                    new CarDentLogic
                    {
                        _carBody = panel,
                        _bumperBody = bumper,
                        _targetArea = dent.Transform,
                        _targetAreaRadius = 0.4f,
                        _hammerSurfaceMarker = Hammer.Marker,
                        _hammerDCAgent = Hammer.Get<DistanceCheckAgent>(),
                        _activeArea = area.SceneObject.Add(
                            new DistanceCheckArea { AreaFormType = AreaFormType.Sphere }
                        ),
                        _hologram = ghost.Transform,
                    }
                )
            );
        // A quarter turn about Z lays the upright hammer on its side, on the floor behind the car.
        Hammer.Under(Set, new(-2.9f, 0.04f, 0.2f)).Transform.LocalRotation = Quaternion.Euler(0, 30, 90);
    }

    /// <summary>A throw from close by comes in at a slant, and would skid off across the room.</summary>
    private static void Catching(Prop dent) =>
        dent.SceneObject.GetInChildren<Collider>()!.Material = new() { StaticFriction = 6, DynamicFriction = 6 };

    /// <summary>
    /// Each body carries the next: the guide can only sink, the slide on it only goes forwards and
    /// back, and the holder on that seats the saw. Keeping the two directions in separate joints
    /// lets the logic deal with the depth of the cut apart from the strokes.
    /// </summary>
    private void AddSpoiler()
    {
        // Metres that the saw can go down as the cut gets deeper.
        const float Sink = 0.04f;
        var foot = new Vector3(-1.36f, CarBodywork.Deck, 0);
        // A template for both joints. With makes a copy, so each sets its own limit and leaves the
        // other's alone.
        var firm = new ArticulationDrive
        {
            Stiffness = 2500,
            Damping = 100,
            DriveType = ArticulationDriveType.Acceleration,
        };
        Prop guide = _car.Point("Saw guide", foot + new Vector3(0.09f, 0.15f, -0.32f)).SceneObject;
        guide.With(
            new ArticulationBody
            {
                JointType = ArticulationJointType.Prismatic,
                XMotion = AxisMotion.Locked,
                YMotion = AxisMotion.Limited,
                YDrive = firm with { LowerLimit = -Sink },
                UsesGravity = false,
            }
        );
        // Fixed to the shell while the clamp runs along it. The slide travels from Z -0.32 to
        // -0.17, and half a stroke more than -0.32 puts the rail's middle at the middle of that,
        // with 0.095 to spare at either end.
        _shell.Part(
            "Saw rail",
            new Model().Add(Box(0.05f, 0.07f, 0.34f), Palette.Steel.Glossy()).Floating(),
            foot + new Vector3(0.09f, 0, Stroke / 2 - 0.32f)
        );
        var slide = guide
            .Link("Saw slide", CarParts.SawClamp(), default, mass: 1)
            .Sliding(Vector3.Forward, firm with { UpperLimit = Stroke })
            .With(new ArticulationInteractable { targetValue = Stroke });
        Prop holder = slide.Point("Saw holder").SceneObject;
        // The box reaches from 0.13 to 0.43 ahead of the holder. From Z -0.32 that is -0.19 to
        // 0.11, and after a full stroke -0.04 to 0.26, so it lies across the spoiler's foot the
        // whole way.
        holder
            .With(new ArticulationBody { Mass = 0.5f, UsesGravity = false })
            .With(new BoxCollider { Centre = new(0, 0, 0.28f), Size = new(0.06f, 0.1f, 0.3f) });
        var socket = holder.AsLock(holder.Point("Seat"), Saw);
        holder.Tagged<AudioPlayerKeyAttacher>();
        Saw.WithGhostIn(socket).Under(Set, new(-1.3f, 0.03f, -1.7f)).Transform.LocalRotation = Quaternion.Euler(
            0,
            70,
            90
        );

        var spoiler = _shell.Part("Spoiler", CarBodywork.Spoiler(), foot);
        var dust = _shell.Burst(
            "Sawdust",
            ParticleLook.Puff,
            Palette.Pine,
            count: 18,
            speed: 0.7f,
            size: 0.025f,
            gravity: 0.5f
        );
        // Set afterwards, since the burst was made without a position. It puts the dust beside the
        // foot, close to the saw's line.
        dust.Transform.LocalPosition = foot + new Vector3(0.08f, 0.1f, 0);
        // The spoiler goes from uncut to tilted backwards by 22 degrees, and then to lying behind
        // the car. Mind the two bodies: the linear one is the guide, which sinks, and the socket's
        // is the slide. The multiplier is 1 / (0.15 * 1.8), about 3.7 for each metre sawn, so one
        // full stroke does 0.56 of the job.
        _car.With(
            new SpoilerLogic
            {
                _removablePartVisual = spoiler.Transform,
                _removablePartInitialTransform = _shell.Point("Spoiler uncut", foot),
                _removablePartTargetTransform = _shell.Point("Spoiler cut", foot, Quaternion.Euler(5, 0, 22)),
                _removablePartFallTargetTransform = _shell.Point(
                    "Spoiler fallen",
                    new(-1.75f, 0.12f, 0),
                    Quaternion.Euler(0, 6, 100)
                ),
                _sawingFX = dust,
                _sawAttacher = socket,
                _sawLinearBody = guide.Get<ArticulationBody>(),
                _sawSocketBody = slide.Get<ArticulationBody>(),
                _sawHologram = Saw.Get<AttacherHologram>(),
                _sawingSpeedMultiplier = 1 / (Stroke * Strokes),
            }
        );
    }
}
