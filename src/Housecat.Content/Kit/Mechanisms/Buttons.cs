using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Props.Controls;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Outlines;

namespace Housecat.Content.Kit;

/// <summary>
/// Controls that are pressed. A look stands on its origin, and is pressed from above. Each returns the new part.
/// </summary>
public static class Buttons
{
    /// <summary>Newtons a metre: a paw or the cat's weight gets it down, and it is back within a few frames.</summary>
    private const float Spring = 300;
    private const float Damping = 12;

    /// <summary>A <see cref="ButtonLinear"/> that clicks.</summary>
    /// <param name="staysDown">One press leaves it down and the next lets it up.</param>
    public static Prop PushButton(
        this Prop housing,
        string name,
        Model look,
        Vector3 at,
        Quaternion? rotation = null,
        float depth = 0.01f,
        bool staysDown = false
    ) => housing.PushButton<AudioPlayerBigButton>(name, look, at, rotation, depth, staysDown);

    /// <summary>The same with another click.</summary>
    public static Prop PushButton<TSound>(
        this Prop housing,
        string name,
        Model look,
        Vector3 at,
        Quaternion? rotation = null,
        float depth = 0.01f,
        bool staysDown = false
    )
        where TSound : AudioPlayerPhysicController, new() =>
        housing.SilentButton(name, look, at, rotation, depth, staysDown).Tagged<TSound>();

    /// <summary>For a prop that makes its own sounds.</summary>
    public static Prop SilentButton(
        this Prop housing,
        string name,
        Model look,
        Vector3 at,
        Quaternion? rotation = null,
        float depth = 0.01f,
        bool staysDown = false
    ) =>
        housing
            .BareButton(name, look, at, rotation, depth)
            .With(
                new ButtonInteractable
                {
                    _driveAxis = Axis.Y,
                    targetValue = -depth,
                    autoRelease = !staysDown,
                }
            );

    /// <summary>
    /// A silent <see cref="ButtonLinear"/> that the cat cannot aim at: for code, or a close-up, to press.
    /// </summary>
    public static Prop BareButton(
        this Prop housing,
        string name,
        Model look,
        Vector3 at,
        Quaternion? rotation = null,
        float depth = 0.01f
    ) =>
        housing
            .Link(name, look, at, rotation)
            .With(part => part.Get<ArticulationBody>().YDrive = new() { Damping = Damping })
            .With(
                new ButtonLinear
                {
                    _fullPressDepth = depth,
                    _pressSpringForce = Spring,
                    _releaseSpringForce = Spring,
                }
            );

    /// <summary>Makes push buttons a group, in which only the last one pressed is down.</summary>
    public static void Group(params Prop[] buttons)
    {
        var members = Array.ConvertAll(buttons, button => button.Get<ButtonLinear>());
        foreach (var member in members)
            member._controllersChain = [.. members.Where(other => other != member)];
    }

    /// <summary>
    /// A silent <see cref="ButtonAngular"/> that tips about X, for code to press. See <see cref="Pedal"/> for the cat.
    /// </summary>
    public static Prop Trigger(
        this Prop housing,
        string name,
        Model look,
        Vector3 at,
        Quaternion? rotation = null,
        float degrees = 20
    ) =>
        housing
            .Link(name, look, at, rotation)
            .Turning(
                Vector3.Right,
                new()
                {
                    UpperLimit = degrees,
                    Damping = 45,
                    DriveType = ArticulationDriveType.Acceleration,
                }
            )
            .With(
                new ButtonAngular
                {
                    _fullPressAngle = degrees,
                    _stepPressAngle = degrees / 2,
                    _pressSpringForce = 900,
                    _releaseSpringForce = 900,
                }
            );

    /// <summary>
    /// A <see cref="Trigger"/> that the cat presses: what reaches along +Z from its origin goes down.
    /// </summary>
    public static Prop Pedal(
        this Prop housing,
        string name,
        Model look,
        Vector3 at,
        Quaternion? rotation = null,
        float degrees = 20
    ) =>
        housing
            .Trigger(name, look, at, rotation, degrees)
            .With(new ButtonInteractable { _driveAxis = Axis.X, targetValue = degrees });

    /// <summary>A <see cref="Tumbler"/>: a rocker whose +Z end, the upper one on a front face, is on.</summary>
    public static Prop RockerSwitch(
        this Prop housing,
        string name,
        Model look,
        Vector3 at,
        Quaternion? rotation = null,
        bool isOn = false
    )
    {
        const float Depth = 0.006f;
        const float Rock = 12;
        Prop frame = housing.Point(name, at, rotation).SceneObject;
        var rocker = frame.Part("Rocker", look.Floating()).Outlined();
        var size = rocker.Bounds.Size;

        // Who presses it in the middle turns it on.
        var edge = size.Z * ControlLooks.RockerEdge;
        var (on, off) = (End("On", edge, size.Z / 2), End("Off", -size.Z / 2, edge));
        Group(on, off);
        return frame
            .With(
                new Tumbler
                {
                    isOnByDefault = isOn,
                    switchVisual = rocker.Transform,
                    onButton = on.Get<ButtonLinear>(),
                    offButton = off.Get<ButtonLinear>(),
                    switchButtonAngle = -Rock,
                    switchButtonPressedDepth = -Depth,
                }
            )
            .Tagged<AudioPlayerSmallButton>();

        Prop End(string end, float from, float to) =>
            frame
                .SilentButton(
                    end,
                    new Model().Solid(Shapes.Block(size.X, size.Y + Depth, to - from)),
                    new(0, 0, (from + to) / 2),
                    depth: Depth
                )
                .With(new InteractableOutlineConnection { connectedOutlines = [rocker.Get<OutlineRenderer>()] });
    }

    /// <summary>A <see cref="TouchPanel"/>: on while a paw rests on it, or the key is held on it.</summary>
    public static Prop TouchPad(this Prop housing, string name, Model look, Vector3 at, Quaternion? rotation = null)
    {
        var pad = housing.Part(name, look.Floating(), at).AsHandle();
        pad.Transform.LocalRotation = rotation ?? Quaternion.Identity;
        pad.Marker.SurfaceType = SurfaceType.Static;
        return pad.Tagged<TouchPanel>()
            .With(new TouchHoldInteractable { _autoRelease = true })
            .Tagged<AudioPlayerSmallButton>();
    }
}
