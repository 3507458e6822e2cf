/*
 * Builds a table radio whose buttons, knobs, pointer and aerial are all wired to one Radio
 * component. The pointer is made first because both the radio and the tuning knob hold it. The
 * radio is created next, then handed to the volume knob, and attached to the set last. Both knobs
 * come from one helper that differs only in place, notches and the component it carries.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Radios;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Radios with working knobs.</summary>
public static class Radios
{
    /// <summary>
    /// The height of the cabinet; the buttons and the aerial stand on it.
    /// </summary>
    private const float Top = 0.24f;
    /// <summary>
    /// Half the cabinet's depth of 0.16, towards the viewer. Change the two together, or the face
    /// and the knobs will float or sink.
    /// </summary>
    private const float Front = -0.08f;

    /// <summary>Degrees for a tap, which changes the volume by a quarter, or moves the pointer by 2.5 cm.</summary>
    private const float Tap = 25;

    /// <summary>
    /// A table radio with station buttons and an aerial on top, volume on the left and tuning on the right.
    /// </summary>
    public static Prop Wireless(Colour? colour = null)
    {
        var set = Prop.Named("Radio")
            .Looks(
                new Model()
                    .Solid(Box(0.44f, Top, 0.16f, 0.035f), colour ?? Palette.Teal)
                    .Add(Box(0.36f, 0.1f, 0.012f, 0.005f).At(0, 0.115f, Front), Palette.Linen)
                    .Add(Box(0.33f, 0.007f, 0.018f, 0.003f).Row(4, y: 0.02f).At(0, 0.162f, Front), Palette.Brass)
                    .Add(Box(0.23f, 0.06f, 0.012f, 0.005f).At(0, 0.035f, Front), Palette.Cream)
                    .Add(Block(0.003f, 0.02f, 0.014f).Row(11, x: 0.02f).At(0, 0.045f, Front), Palette.Charcoal)
                    .Glossy()
            )
            .JointedBody(4, InteractionObject.Radio)
            .Grabbable()
            .Tagged<TurnUpRadioHintTag>();

        // The quarter turn lays this holder's Z along the width of the set. It stands 8 mm out, so
        // that the pointer shows in front of the scale's marks, which reach 7 mm.
        Prop dial = set.Point("Dial", new(0, 0.04f, Front - 0.008f), Quaternion.Euler(0, 90, 0)).SceneObject;
        var pointer = dial.Part("Pointer", new Model().Add(Block(0.004f, 0.05f, 0.006f), Palette.Tomato).Floating())
            .SceneObject.Add<RadioPointer>();
        // The keys stand at -0.12, -0.05 and 0.02. ToArray is needed because the query is lazy:
        // without it, each pass over the stations would add the buttons to the set again.
        var stations = Enumerable
            .Range(0, 3)
            .Select(i =>
                set.SilentButton(
                    $"Station {i + 1}",
                    DeviceParts.KeyCap($"{i + 1}", Palette.Cream, 0.055f),
                    new(-0.12f + i * 0.07f, Top, -0.02f)
                )
            )
            .ToArray();
        Buttons.Group(stations);
        // Not on the set yet, but the initialiser already adds the aerial and the tuning knob to
        // it. Seven notches make six taps, so the pointer covers 6 × 2.5 = 15 cm, within the 20 cm
        // of marks.
        var radio = new Radio
        {
            first = stations[0].Get<ButtonLinear>(),
            second = stations[1].Get<ButtonLinear>(),
            third = stations[2].Get<ButtonLinear>(),
            _radioPointer = pointer,
            _radioAntenna = set.AddAerial(),
            radioTune = set.AddKnob("Tuning", 0.16f, notches: 7, new RadioTune { _radioPointer = pointer }),
        };
        // Five notches are four steps of a quarter each, from silent to full, over 100 degrees.
        set.AddKnob("Volume", -0.16f, notches: 5, new RadioVolume { _radio = radio });
        return set.With(radio);
    }

    private static RadioAntenna AddAerial(this Prop set)
    {
        // Both the joint's upper limit and the target value, so the aerial aims for the very end
        // of its travel. Keep them the same.
        const float Lean = 60;
        var rod = new Model()
            .Add(Sphere(0.02f), Palette.Charcoal)
            .Add(Rod(default, new(0, 0.3f, 0), 0.006f, 0.004f), Palette.Steel)
            .Add(Sphere(0.014f).At(y: 0.3f), Palette.Tomato)
            .Glossy();
        // A damping of 32 is a little under the 2 × √400 = 40 that would stop all overshoot, so
        // the aerial swings slightly before it settles.
        return set.Link("Aerial", rod, new(0.15f, Top, 0.04f))
            .Turning(
                Vector3.Back,
                new()
                {
                    UpperLimit = Lean,
                    Stiffness = 400,
                    Damping = 32,
                    DriveType = ArticulationDriveType.Acceleration,
                }
            )
            .With(new ArticulationInteractable { targetValue = Lean })
            .SceneObject.Add<RadioAntenna>();
    }

    /// <summary>
    /// Returns the component it was given, with its own type, so the caller can store it directly.
    /// The travel has one step fewer than there are notches: 7 notches give 25 × 6 = 150 degrees.
    /// </summary>
    private static T AddKnob<T>(this Prop set, string name, float x, int notches, T steps)
        where T : RotatorOfIndication
    {
        // This turn and the knob's own -90 degrees about Z together point the knob's up axis along
        // -Z, out of the front.
        Prop axle = set.Point($"{name} axle", new(x, 0.065f, Front), Quaternion.Euler(0, 90, 0)).SceneObject;
        var knob = axle.Knob(
            name,
            ControlLooks.Knob(Palette.Cream, radius: 0.055f),
            default,
            Quaternion.Euler(0, 0, -90),
            notches,
            Tap * (notches - 1)
        );
        // Set before the component is added, so that it is there from the component's first moment
        // on the object.
        steps._indicator = knob.Point("Indicator");
        return knob.SceneObject.Add(steps);
    }
}
