/*
 * Equips the four wheel places: three wheels stand ready, and the fourth awaits the loose Wheel,
 * which fits two locks, one on the pump's mount and one on the rear axle. AddWheels needs _car,
 * _shell and _logic to exist, since it hangs parts on the first two and fills fields of the third.
 * It builds the axle, its bolts and the wheel's resting place, then calls AddPump. TireInflator
 * gets the pump's socket and WheelAxleLogic the axle's, so each task is tied to its own lock.
 */
using Housecat.Content.Kit;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Cars.Screws;
using Housecat.Game.Props.Cars.Tyres;
using Housecat.Game.Props.Controls;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Props;

// The right rear wheel is off: it is pumped up, put on its axle and bolted.
public sealed partial class MechanicsCar
{
    private const int Bolts = 3;
    /// <summary>
    /// Half the wheelbase, so wheels stand at x = -1 and 1. Track is likewise measured from the
    /// middle, with the right side at -Z.
    /// </summary>
    private const float Axle = 1;
    private const float Track = 0.63f;

    public Prop Pump { get; } = Prop.Named("Tyre pump");

    private void AddWheels()
    {
        const float Hub = CarParts.WheelRadius;
        _shell.Part("Wheel", CarParts.FullWheel(), new(Axle, Hub, -Track));
        // These belong to Set, not to the tilted shell, which would sink this side about 4 cm into
        // the ground.
        _logic._leftSideWheels =
        [
            .. new[] { -Axle, Axle }.Select(x =>
                Prop.Named("Wheel").Looks(CarParts.FullWheel()).Under(Set, new(x, Hub, Track), turn: 180).Transform
            ),
        ];
        _logic._jack = Set.Part("Jack", CarParts.Jack(), new(-0.5f, 0, -0.78f));

        // This one position serves the axle under _car and the bolts and mounted wheel under
        // _shell. They line up because both parents share an origin and a tilt.
        var at = new Vector3(-Axle, Hub, -Track);
        var axle = _car.Part("Axle", CarParts.BrakeDrum(), at);
        var socket = axle.AsLock(axle.Point("Seat"), Wheel);
        var hub = axle.Tagged<AudioPlayerWheelAttacher>().Get<AttacherInteractable>();
        hub._waitsForLock = true;
        hub.OnBroughtTooEarly += hub
            .SceneObject.Add(new Note("It belongs here, but not while it's flat.\nThe pump is beside the car."))
            .Tell;
        axle.With(
            new WheelAxleLogic
            {
                _attacher = socket,
                _screws = [.. Enumerable.Range(0, Bolts).Select(bolt => AddBolt(at, bolt))],
            }
        );

        // The axle's ghost comes first and starts switched off: that is how the two tasks tell it from the pump's.
        Wheel.With(
            new AttacherHologram
            {
                hologramObject = WheelGhost(socket),
                _attacher = socket,
                CanBeActivated = false,
            }
        );
        // The wheel that stays hangs under _shell, so it goes where the bodywork goes.
        Wheel.StaysAs(_shell.Part("Mounted wheel", CarParts.FullWheel(), at));
        // The wheel's axis runs along Z, so a quarter turn about X lays it flat.
        Wheel.Under(Set, new(-2.3f, 0.1f, -1.2f)).Transform.LocalRotation = Quaternion.Euler(90, 0, 0);
        AddPump();
    }

    private Screw AddBolt(Vector3 hub, int index)
    {
        // The bolts sit on a circle of 0.11 m, at 0, 120 and 240 degrees. Bolt 0 is straight above
        // the hub; bolt 1 is 0.055 m below it and about 0.095 m to the side. Turning about Z
        // leaves the 0.076 m outwards as it is.
        var offset = Quaternion.Euler(0, 0, 360f * index / Bolts) * new Vector3(0, 0.11f, -0.076f);
        return _shell.AddScrew(ScrewType.WheelBolt, hub + offset);
    }

    /// <summary>
    /// Makes a new ghost for each call, as each socket shows its own at its LockTransform.
    /// </summary>
    private static SceneObject WheelGhost(Attacher socket) =>
        KeysAndLocks.GhostOf(Prop.Named("Wheel").Looks(CarParts.FullWheel()), socket.LockTransform);

    private void AddPump()
    {
        Pump.Looks(CarParts.PumpStand()).Fixed(SurfaceMaterial.Metal).Under(Set, new(-2.4f, 0, 1.3f));
        var mount = Pump.Part("Wheel mount", CarParts.BrakeDrum(), new(0, 0.34f, -0.06f));
        var socket = mount.AsLock(mount.Point("Seat"), Wheel);
        Wheel.With(new AttacherHologram { hologramObject = WheelGhost(socket), _attacher = socket });

        // The wheel must already carry a box collider, a skinned renderer and a child named by
        // TyreOutline, which the inflator is given below.
        var flat = Wheel.SceneObject.GetInChildren<BoxCollider>()!;
        var needle = Pump.Part("Needle", CarParts.Needle(0.055f), new(CarParts.PumpAt, 0.52f, 0.02f));
        var button = Pump.SilentButton(
            "Pump button",
            ControlLooks.Button(Palette.Tomato, radius: 0.06f),
            new(CarParts.PumpAt, 0.12f, -0.12f),
            depth: 0.02f
        );
        button.Tagged<PumpHintTag>();
        // The flat tyre's collider is on the wheel, while the full one waits, disabled, on the
        // pump. The needle's target is three quarters of a turn, given as angles because a
        // quaternion would not tell -270 from 90.
        Pump.With(
            new TireInflator
            {
                _button = button.Get<ButtonLinear>(),
                _tireAttacher = socket,
                _tireRenderer = Wheel.SceneObject.GetInChildren<SkinnedMeshRenderer>()!,
                _tireOutline = Wheel.SceneObject.FindNamed(CarParts.TyreOutline)!.Transform,
                _wheelColliders = [flat],
                _inflatedColliders =
                [
                    Pump.Point("Full tyre")
                        .SceneObject.Add(new BoxCollider { Size = CarParts.WheelSize, Enabled = false }),
                ],
                _pressureArrow = needle.Transform,
                _pressureArrowTargetRotation = new(0, 0, -270),
            }
        );
    }
}
