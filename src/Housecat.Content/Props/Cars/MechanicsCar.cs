/*
 * Builds a car to be repaired and then driven at a gate, on two roots that overlap: _car and
 * _shell. The constructor makes both, then the CarLogic that refers to their bodies, and after
 * that runs the Add methods, which hang parts on the roots and write what the logic needs into its
 * fields. Both roots have the same origin and tilt, so a local position means the same place under
 * either. The gates and the boxes that mark the drive go under Set instead, so they do not follow
 * the shell.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Cars;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>
/// The broken roadster with its hoist, pump and gate. Place <see cref="Set"/> unturned, since the car drives along the
/// world's +X. The loose parts lie round it until they are placed somewhere else.
/// </summary>
public sealed partial class MechanicsCar
{
    /// <summary>Metres from the set's origin to the gate, along +X.</summary>
    public const float GateDistance = 2.4f;
    public const float GateWidth = 2.6f;
    public const float GateHeight = 2.2f;

    /// <summary>Degrees by which the jack lifts its right side.</summary>
    private const float Tilt = 4;

    /// <summary>Holds the locks and controls.</summary>
    private readonly Prop _car;

    /// <summary>Holds the bodywork, and collides.</summary>
    private readonly Prop _shell;
    /// <summary>
    /// Filled in stages: the constructor gives it the bodies and the threshold, AddWheels the left
    /// wheels and the jack, and AddCrash the glass, noses, gates and measuring boxes.
    /// </summary>
    private readonly CarLogic _logic;

    /// <param name="repairs">How many must be counted before the key goes in.</param>
    public MechanicsCar(int repairs = 6)
    {
        // A positive turn about X raises what lies at -Z. At the wheels, where z is -0.63, that is
        // 0.63 × sin 4°, or about 4 cm, and the left side drops by as much.
        var tilt = Quaternion.Euler(Tilt, 0, 0);
        _car = Set.Point("Car", rotation: tilt).SceneObject;
        _shell = Set.Point("Car body", rotation: tilt).SceneObject;
        // The body has to be added before the logic is created, because _carRB is read from the
        // shell there. Being kinematic, it is moved by code and not by forces.
        _shell.With(new Rigidbody { IsKinematic = true }).Tagged<SeparateRigidbodyTag>().Fixed(SurfaceMaterial.Metal);
        _shell.Looks(CarBodywork.Body());
        _logic = _car.SceneObject.Add(
            new CarLogic
            {
                _carAB = _car.SceneObject.Add(new ArticulationBody { IsImmovable = true }),
                _carRB = _shell.Rigidbody,
                _allowStartProgressThreshold = repairs,
            }
        );
        _car.Tagged<CarTag>().Point("Salon", new(-0.2f, 0.6f, 0.3f)).SceneObject.Add<SalonTag>();

        AddWheels();
        AddDoors();
        AddTrim();
        AddDent();
        AddSpoiler();
        AddDashboard();
        AddEngineAndHoist();
        AddCrash();
    }

    /// <summary>
    /// Property initialisers run before the constructor's body, so the set and the loose parts
    /// exist by the time the Add methods place them.
    /// </summary>
    public Prop Set { get; } = Prop.Named("Mechanic's car");
    public Prop Wheel { get; } = CarParts.Wheel();
    public Prop Key { get; } = Keys.DoorKey(CarBodywork.Paint, "Car key").Tagged<CarKeyTag>();
    public Prop Hammer { get; } = HandTools.PanelHammer();
    public Prop Saw { get; } = Saws.HandSaw();
    public Prop Plate { get; } = CarParts.NumberPlate();
    public Prop Mirror { get; } = CarParts.WingMirror();

    /// <summary>Everything as it first stands.</summary>
    public static Prop Roadster(int repairs = 6) => new MechanicsCar(repairs).Set;

    private void AddDoors()
    {
        foreach (var turn in new[] { 0, 180 })
        {
            // The second door is turned half round, so local -Z faces outwards on both and one
            // test on Z counts the outer face of either. The turn also swaps the ends: the car's
            // rear, at -X, is local -X at turn 0 but local +X at 180, hence the sign given to
            // rear.
            var door = Prop.Named("Car door")
                .Looks(CarBodywork.Door(rear: turn == 0 ? -1 : 1))
                .Under(_shell, new(-0.12f, 0.3f, turn == 0 ? -0.655f : 0.655f), turn)
                .Paintable(resolution: 128, counts: point => point.Z < -0.04f)
                .With(
                    new PaintableProgressDetector
                    {
                        _progressThreshold = 0.4f,
                        _paintAllOnComplete = true,
                        _colorOnComplete = CarBodywork.Paint,
                    }
                )
                .Tagged<CarDoorTag>();
            // This waits for the chain above to end, so it reaches the materials the door has
            // after Looks and Paintable.
            foreach (var material in door.Renderer.SharedMaterials)
                material.Shader = Shader.Load(typeof(MechanicsCar), "Primer.glsl");
        }
    }

    private void AddTrim()
    {
        Fit(Plate, "Plate holder", new(1.69f, 0.3f, 0), turn: -90, CarParts.PlateBracket()).Tagged<LicensePlateTag>();
        Fit(Mirror, "Mirror holder", new(0.42f, 0.79f, -0.66f), turn: 90, CarParts.MirrorFoot())
            .Tagged<SideMirrorTag>();
        // Fit has placed the ghosts and the copies by now, so the loose parts can be moved without
        // disturbing them. The mirror lies at z = 1.5, across the car from its holder at -0.66.
        Plate.Under(Set, new(0.3f, 0.07f, -1.7f), turn: 20);
        Mirror.Under(Set, new(-0.2f, 0.02f, 1.5f), turn: 140);
    }

    /// <summary>
    /// Makes the bracket a lock with the part as its key. The ghost and the copy that stays both
    /// take their place from the socket, so moving the holder moves them too. The holder is
    /// returned for the caller to tag.
    /// </summary>
    private Prop Fit(Prop part, string name, Vector3 at, float turn, Model bracket)
    {
        var holder = Prop.Named(name).Looks(bracket).With(new SphereCollider { Radius = 0.08f }).Under(_car, at, turn);
        var socket = holder.AsLock(holder.Point("Seat"), part);
        holder.Tagged<AudioPlayerKeyAttacher>();
        part.WithGhostIn(socket).StaysAs(part.CopyAt(socket.LockTransform));
        return holder;
    }

    private void AddCrash()
    {
        var glass = _shell
            .Part(
                "Windscreen",
                new Model().Add(Box(0.012f, 0.36f, 1.16f, 0.004f), Palette.Frost.Glass()).Floating(),
                new(0.42f, 0.8f, 0)
            )
            .With(new SurfaceMarker { SurfaceType = SurfaceType.Static, SurfaceMaterial = SurfaceMaterial.Glass })
            .Breaks(into: 7, inside: Palette.Frost);
        glass.Transform.LocalRotation = Quaternion.Euler(0, 0, CarBodywork.Rake);
        _logic._frontGlass = glass.Get<Breakable>();
        // A knock leaves the glass whole; breaking it is left to the logic, which holds the
        // Breakable.
        _logic._frontGlass._canBeBrokenFromCollision = false;

        // Three states of one nose, crumpled by 0, 0.5 and 1, share the shell's origin, so one can
        // replace another without a jump. The two gates below share a place for the same reason.
        _logic._wholeCar = _shell.Part("Nose", CarBodywork.Nose(crumple: 0));
        _logic._riggedCar = _shell.Part("Crumpling nose", CarBodywork.Nose(crumple: 0.5f));
        _logic._crashedCar = _shell.Part("Wrecked nose", CarBodywork.Nose(crumple: 1)).With(AddSteam);
        foreach (Prop nose in new[] { _logic._wholeCar, _logic._riggedCar, _logic._crashedCar })
            nose.Shadowless();
        _logic._wholeGate = Set.Part("Gate", CarBodywork.Gate(isBurst: false), new(GateDistance, 0, 0))
            .Fixed()
            .Unmerged();
        _logic._crashedGate = Set.Part("Burst gate", CarBodywork.Gate(isBurst: true), new(GateDistance, 0, 0))
            .Fixed()
            .Unmerged();
        // At first the whole nose and the whole gate are seen. The steam is part of the wrecked
        // nose, so it is put away with it.
        foreach (var later in new[] { _logic._riggedCar, _logic._crashedCar, _logic._crashedGate })
            later.SetActive(false);

        // From the bumper's point at x = 1.7 to the gate at 2.4 there is 0.7 m to drive.
        _logic._bumperCollider = Measure(_shell, "Bumper", new(1.7f, 0.35f, 0), new(0.2f, 0.6f, 1.4f));
        // With the radius of 1.2 set below, the sphere reaches x = 2.7, which is 0.3 m past the
        // gate. It belongs to the shell and so travels with it.
        _logic._hitSpherePos = _shell.Point("Impact", new(1.5f, 0.6f, 0));
        (_logic._hitSphereRadius, _logic._characterLayerMask) = (1.2f, LayerMask.Of(GameLayers.Character));
        // Two boxes of one size mark the car's place at the set's origin and again DriveDistance
        // further along +X.
        _logic._boundStart = Measure(Set, "Place before", default, new(3.8f, 2, 2.2f));
        _logic._boundFinish = Measure(Set, "Place after", new(CarLogic.DriveDistance, 0, 0), new(3.8f, 2, 2.2f));

        // Gives a box that can be read for its place and size; being disabled, it blocks nothing.
        static BoxCollider Measure(Prop owner, string name, Vector3 at, Vector3 size) =>
            owner.Point(name, at).SceneObject.Add(new BoxCollider { Size = size, Enabled = false });
    }

    private static void AddSteam(Prop nose)
    {
        // At 8 puffs a second, each lasting 1.6 seconds, about 13 are in the air at once.
        var steam = nose.Point("Steam", new(1.45f, 0.8f, 0), Emitters.Upwards).SceneObject;
        steam.Add(new ParticleRenderer(ParticleLook.Puff));
        steam
            .Add(
                new ParticleSystem
                {
                    Shape = EmitterShape.Cone(20, 0.15f),
                    RateOverTime = 8,
                    StartColour = Palette.Silver.WithAlpha(0.6f),
                    StartSpeed = (0.3f, 0.6f),
                    StartSize = (0.15f, 0.3f),
                    StartLifetime = 1.6f,
                }
            )
            .Dispersing();
    }
}
