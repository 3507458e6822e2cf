/*
 * Assembles the ride-on mower as a working prop, and the loose wheels and stick that can repair
 * it. RideOn builds the body, wheels and stick, then two groups that swap: Boarding, with the pads
 * for getting on, and Driver, which holds the way off, the driving and the blades. The teleport
 * pads turn one group on and the other off, so what is on Driver is there just while somebody
 * rides. AddDrive wires stick, tank, gauges and wheels to the mover. When repairs are needed,
 * AddSlots hides the missing parts and keeps Boarding off until the slots are complete.
 */
using Housecat.Content.Hud;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Ducks;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Mowers;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The ride-on mower, and the parts that it may be missing.</summary>
public static partial class Mowers
{
    /// <summary>
    /// Radii, and also the heights of the axles: AddWheel takes the radius from the axle's Y, which
    /// keeps a wheel's lowest point at the mower's ground level.
    /// </summary>
    private const float SmallWheel = 0.12f;
    private const float BigWheel = 0.19f;

    /// <summary>
    /// It faces +Z and is 0.85 by 1.5 m. The cat fills the tank at its back, uses the pad on either side, and drives as
    /// it walks. Its origin is where a reset parks it.
    /// </summary>
    /// <param name="needsRepair">
    /// It can't be ridden until two wheels and the stick have been brought to the slots named "Mower".
    /// </param>
    public static Prop RideOn(bool needsRepair = false)
    {
        // This parent stays where it is put while the mower below it drives off, which leaves the
        // resetter a place to return it to.
        var place = Prop.Named("Mower's place");
        var mower = place
            .Part("Mower", Bodywork())
            .OnLayer(GameLayers.Dynamic)
            .With(
                new Rigidbody
                {
                    Mass = 60,
                    IsKinematic = true,
                    LinearDrag = 1,
                    FrozenAxes = FrozenAxes.RotationX | FrozenAxes.RotationZ,

                    // Or it would hang on the edge of a heap of earth that its wheels roll over.
                    ExcludedLayers = LayerMask.Of(GameLayers.Decorations),
                }
            )
            .Tagged<Speedometer>()
            .Tagged<DuckPuffTag>()
            .With(new SurfaceMarker { SurfaceType = SurfaceType.Static, SurfaceMaterial = SurfaceMaterial.Metal });
        // The order matters: the repair below takes index 1, the front left, and index 2, the rear
        // left, and its bricks stand on that side.
        Prop[] wheels =
        [
            mower.AddWheel(new(0.36f, SmallWheel, 0.42f)),
            mower.AddWheel(new(-0.36f, SmallWheel, 0.42f)),
            mower.AddWheel(new(-0.36f, BigWheel, -0.38f)),
            mower.AddWheel(new(0.36f, BigWheel, -0.38f)),
        ];
        // Turns +Z upwards, as the stick is modelled along it. The mover takes this mount as the
        // stick's rest, and the repair slot is placed here too.
        var mount = mower.Holder(
            "Stick mount",
            new(0.17f, 0.42f, 0.17f),
            Quaternion.LookRotation(Vector3.Up, Vector3.Forward)
        );
        var stick = mount.Part("Stick", StickLook()).With(new SurfaceMarker { SurfaceType = SurfaceType.Static });

        // Boarding and Driver are swapped as wholes, so whatever should exist only while riding,
        // or only while not, belongs under one of them.
        var boarding = mower.Holder("Boarding");
        TeleportButton[] getOn = [BoardFrom(-1), BoardFrom(1)];
        var driver = mower.Holder("Driver").Hidden();
        // On top of the dashboard, and between the paws, which would hide it.
        var getOff = driver.AddPad("Get off", new(0, 0.655f, 0.221f), turn: 0, radius: 0.055f);
        // The first is the holder of both boarding pads, not a single pad, so using either side
        // turns off both. The second is the frame of the one pad for getting off.
        var (onPad, offPad) = (boarding.SceneObject, getOff.SceneObject);

        // At 0.52 it lies just above the cushion, whose surface is at about 0.51.
        var seat = mower.Point("Seat", new(0, 0.37f + SeatLift, -0.25f));
        // Both pads lead to the same seat and put the cat under the mower's transform, so that it
        // is carried along.
        foreach (var pad in getOn)
        {
            (pad._target, pad._moveToHierarchyAfterTeleport, pad._freezePlayerAfterTeleport) = (
                seat,
                mower.Transform,
                true
            );
            (pad._turnOnAfterTeleport, pad._turnOffAfterTeleport) = ([driver], [onPad]);
        }

        // The cat stands up where it sat: beside the mower there may be a wall.
        getOff._target = mower.Point("Standing place", new(0, 0.39f + SeatLift, -0.25f));
        (getOff._turnOnAfterTeleport, getOff._turnOffAfterTeleport) = ([onPad], [driver]);

        // All that drives is added to the driver's holder, hidden by now, so the mower can't be
        // steered before somebody boards.
        AddDrive(mower, driver, wheels, stick, offPad);
        driver
            .Holder("Blades", new(0, 0.15f, 0.5f))
            .With(new LawnmoverBlades { detectRadius = 0.4f, _layers = LayerMask.Of(GameLayers.Character) });
        // Each entry names the slot's type, the fitted part to hide and what stands in for it. The
        // stick leaves no gap to prop up, so it has none.
        if (needsRepair)
            AddSlots(
                mower,
                onPad,
                (AttachSlots.AttachSlotType.Wheel, wheels[1], mower.Part("Bricks", Bricks(), new(-0.25f, 0, 0.44f))),
                (
                    AttachSlots.AttachSlotType.WheelBig,
                    wheels[2],
                    mower.Part("Bricks", Bricks(), new(-0.25f, 0, -0.42f))
                ),
                (AttachSlots.AttachSlotType.Joystick, stick, null)
            );

        // It sits on the place and not on the moving mower. The two lists give the state in which
        // nobody rides: boarding on, driver off.
        return place.With(
            new LawnmowerResetter
            {
                _lawnmowerTransform = mower.Transform,
                _defaultLocation = place.Transform,
                _objectToActivate = [onPad],
                _objectToDeactivate = [driver],
            }
        );

        // For side 1 the pad is at x = 0.315, just outside the 0.31 of the body, and turned by -90
        // degrees, so that its face, which is local -Z, looks outwards. Side -1 mirrors both.
        TeleportButton BoardFrom(int side) =>
            boarding.AddPad("Get on", new(side * 0.315f, 0.3f, 0.02f), turn: side * -90, radius: 0.085f);
    }

    /// <summary>
    /// The slot type has to be the one that RideOn gives the front wheel's slot, and the shared
    /// radius makes the spare the size of the gap.
    /// </summary>
    public static Prop SpareSmallWheel() =>
        Spare("Small wheel", WheelLook(SmallWheel), AttachSlots.AttachSlotType.Wheel).Tagged<LawnmoverWheelSmallTag>();

    public static Prop SpareBigWheel() =>
        Spare("Big wheel", WheelLook(BigWheel), AttachSlots.AttachSlotType.WheelBig).Tagged<LawnmoverWheelBigTag>();

    /// <summary>The mouth takes it too, so that the paw is free for a wheel.</summary>
    public static Prop SpareStick() =>
        Spare("Spare stick", StickLook(), AttachSlots.AttachSlotType.Joystick)
            .Mouthful()
            .Tagged<LawnmoverJoystickTag>();

    /// <summary>
    /// Common to the spares: a body of mass 1 that can be grabbed, and the type that tells which
    /// slot it is for.
    /// </summary>
    private static Prop Spare(string name, Model look, AttachSlots.AttachSlotType type) =>
        Prop.Named(name).Looks(look).Body(1).Grabbable().With(new SlotAttachable { Type = type });

    /// <summary>
    /// The look lies on its side, so the holder turns it upright with its axis along X. The wheel
    /// itself is a child with no turn of its own, and the holder later serves as the slot's place.
    /// </summary>
    private static Prop AddWheel(this Prop mower, Vector3 axle) =>
        mower.Holder("Axle", axle, Quaternion.Euler(0, 0, -90)).Part("Wheel", WheelLook(axle.Y));

    /// <summary>A pad on a moving thing needs a body of its own to be aimed at.</summary>
    private static TeleportButton AddPad(this Prop owner, string name, Vector3 at, float turn, float radius)
    {
        // The frame carries position and turn for the pad, its dial and its writing. The caller
        // must still set the target and the lists of what to switch.
        var frame = owner.Holder($"{name} frame", at, Quaternion.Euler(0, turn, 0));
        var pad = frame
            .TouchPad(
                name,
                new Model().Add(Cylinder(radius, 0.02f, 0.006f, sides: 28), Palette.China),
                default,
                Links.OnFront
            )
            .With(
                new Rigidbody
                {
                    IsKinematic = true,
                    ExcludedLayers = LayerMask.Of(GameLayers.Dynamic, GameLayers.LocomotionBody),
                }
            )
            .Tagged<SeparateRigidbodyTag>();
        // The canvas is 100 units across, so for a radius of 0.085 the dial is 0.157 m wide and
        // stays within the pad. It lies 22 mm before the frame and the writing 23 mm, so the text
        // isn't buried.
        var dial = Canvas.InWorld("Dial", 100, 100, metresWide: radius * 1.85f);
        new Prop(dial.SceneObject).Under(frame, Vector3.Back * 0.022f);
        dial.AddRing(Theme.Sand, 94, 11);
        frame.Writing(name, radius * 0.36f, Palette.Ink, new(0, radius * 0.1f, -0.023f));
        frame.Writing("look here,\nhold E", radius * 0.2f, Palette.Ink, new(0, -radius * 0.36f, -0.023f));

        // The accent ring has the size of the sand one and is added later, so it covers it as the
        // button fills it.
        return frame.SceneObject.Add(
            new TeleportButton
            {
                _circleImage = dial.AddRing(Theme.Accent, 94, 11),
                _touchPanel = pad.Get<TouchPanel>(),
                _durationActivate = 1,
                _durationDeactivate = 0.1f,
            }
        );
    }

    /// <summary>The dashboard's picture has its face.</summary>
    private static (Transform Needle, Transform Zero) Dial(this Prop mower, string name, float x) =>
        mower.Holder(name, Fascia.MultiplyPoint(new(x, DialHeight, -0.003f)), Fascia.Rotation).NeedleAboutY(DialRadius);

    private static FuelTank AddTank(this Prop mower)
    {
        // One tank drives two gauges, at the can for whoever fills it and on the dashboard for the
        // driver. The indicator, zero and sweep lists are matched by index, so keep rear and dash
        // in the same order in each.
        var tank = mower.Part("Fuel tank", TankLook(), new(0, 0.04f, -0.69f));
        var dash = mower.Dial("Fuel gauge", DialAt);
        var rear = tank.GaugeAboutY("Tank gauge", new(0, 0.215f, 0.11f), 0.05f);
        return tank.Tagged<GasolineTankTag>()
            .SceneObject.Add(
                new FuelTank
                {
                    Indicator = [rear.Needle, dash.Needle],
                    IndicatorMin = [rear.Zero, dash.Zero],
                    IndicatorAngleMax = [Gauges.Sweep, Gauges.Sweep],
                }
            );
    }

    private static void AddDrive(Prop mower, Prop driver, Prop[] wheels, Prop stick, SceneObject getOff)
    {
        var (needle, rest) = mower.Dial("Speed gauge", -DialAt);

        // The stick tilts by 30 degrees, which is half of the full input.
        var mover = new JoystickMover
        {
            Joystick = stick.Transform,
            JoystickMount = stick.Transform.Parent!,
            Rigidbody = mower.Rigidbody,
            LinearSpeed = 3.2f,
            AngularSpeed = 3,
            Tank = mower.AddTank(),
            DrainFuel = true,
            SpeedIndicator = needle,
            SpeedIndicatorMin = rest,
            SpeedIndicatorAngleMax = Gauges.Sweep * 1.6f,
            Wheels = [.. wheels.Select(wheel => wheel.Transform)],
            WheelsForwardSpeed = 1100,
            WheelsRotationSpeed = 400,
            Blade = mower
                .Part(
                    "Blade",
                    new Model()
                        .Add(Block(0.78f, 0.008f, 0.06f), Palette.Steel)
                        .Add(Cylinder(0.022f, 0.03f, sides: 6).At(y: -0.008f), Palette.Steel.Darker(0.3f)),
                    Vector3.Up * 0.03f
                )
                .Transform,
            BladeSpeed = 1500,
            getOutButton = getOff,
        };
        // The cutter reads the Speedometer from the mower, so RideOn has to tag it before calling
        // this. The knob's point is a child of the stick and tilts with it.
        driver
            .With(mover)
            .With(new MowerRider { _mover = mover, _knob = stick.Point("Knob", new(0, 0, 0.17f)) })
            .With(
                new LawnMoverCutter
                {
                    speedometer = mower.Get<Speedometer>(),
                    Particles = [Clippings(-1), Clippings(1)],
                }
            );

        // From under the hood's front, to where the driver sees them fly.
        ParticleSystem Clippings(int side)
        {
            var spray = mower.Burst(
                "Clippings",
                ParticleLook.Chip,
                new Gradient(Palette.SpringGreen.Lighter(0.45f), Palette.Lemon.Lighter(0.2f)),
                count: 14,
                speed: 4.2f,
                size: 0.022f,
                gravity: 0.8f
            );
            // Blades, not flakes.
            spray.Require<ParticleRenderer>().Streak = 0.03f;
            spray.Shape = EmitterShape.Cone(25);
            // The pitch of -65 degrees aims the spray mostly upwards and the yaw of 60 outwards to
            // its own side, a little ahead.
            spray.Transform.SetLocalPose(new(side * 0.45f, 0.25f, 0.55f), Quaternion.Euler(-65, side * 60, 0));
            return spray;
        }
    }

    private static void AddSlots(
        Prop mower,
        SceneObject getOn,
        params (AttachSlots.AttachSlotType Type, Prop Part, Prop? Stopgap)[] missing
    )
    {
        // Within each slot the ghost is taken from the part before the part is hidden. ToArray is
        // needed because the slots are gone through more than once, and a lazy query would make
        // new ghosts each time.
        var slots = missing
            .Select(gap => new AttachSlots.AttachSlot
            {
                Type = gap.Type,
                HologramObject = KeysAndLocks.GhostOf(gap.Part, gap.Part.Transform.Parent!),
                VisibleObject = gap.Part.Hidden(),
                Stopgap = gap.Stopgap?.SceneObject,
                SlotTrigger = gap.Part.Transform.Parent,
                LayerMask = LayerMask.Of(GameLayers.Dynamic),
                Radius = 0.35f,
            })
            .ToArray();
        foreach (var slot in slots)
            slot.HologramObject!.SetActive(true);

        // The pads come back in _onComplete, which also removes the note, so a mower with gaps
        // offers no way to board.
        getOn.SetActive(false);
        var excuse = new ExcuseNote
        {
            _point = mower.Point("Dashboard", new(0, 0.5f, 0.24f)),
            _text = "It won't drive without its missing parts.\nYour tasks will lead you to them.",
        };
        var places = new AttachSlots
        {
            Slots = slots,
            _onComplete = () =>
            {
                getOn.SetActive(true);
                excuse.Destroy();
            },
        };
        // Each place is put at its slot's holder and refers to the slot by index, so the array
        // must keep its order.
        foreach (var (i, slot) in slots.Index())
            new SceneObject("Place", slot.SlotTrigger!.SceneObject).Add(new SlotPlace { _slots = places, _index = i });
        mower.With(excuse).With(places).Tagged<LawnmoverAttachSlotSound>().Tagged<LawnmoverRepairTag>();
    }
}
