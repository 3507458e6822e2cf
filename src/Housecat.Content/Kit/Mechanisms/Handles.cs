using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Ropes;

namespace Housecat.Content.Kit;

/// <summary>Controls that are turned or pulled. A look stands on its origin. Each returns the new part.</summary>
public static class Handles
{
    /// <summary>Radians a second: slow enough to be seen, and for every notch to be reported.</summary>
    private const float TurnSpeed = 9;

    /// <summary>Degrees a second of a crank that is held on to.</summary>
    private const float HoldSpeed = 300;

    /// <summary>More than anybody gives a valve.</summary>
    private const int Turnings = 1000;

    /// <summary>Seconds.</summary>
    private const float LongestTap = 0.25f;

    /// <summary>
    /// A <see cref="RotationController"/> that turns clockwise about its Y axis, a notch for each tap or on and on while
    /// held, and at the next hold back. The position at which it starts counts as the first of its notches.
    /// </summary>
    public static Prop Knob(
        this Prop housing,
        string name,
        Model look,
        Vector3 at,
        Quaternion? rotation = null,
        int notches = 2,
        float degrees = 90
    )
    {
        var knob = housing.Winder(name, look, at, rotation, notches, degrees);
        knob.Get<RotatorInteractable>().revertAfterLongInteract = true;
        return knob;
    }

    /// <summary>
    /// Lets a knob with two notches go round and round, and so be shut and open by turns. They are a degree short, as
    /// no gas comes at exactly half a turn.
    /// </summary>
    public static Prop GoesRound(this Prop knob)
    {
        var notches = knob.Get<RotationController>();
        (notches._numOfStates, notches._lowerLimit) = (Turnings + 1, -1);
        notches._upperLimit = notches._upperLimit * Turnings - 1;
        knob.Get<RotatorInteractable>().revertAfterLongInteract = false;
        return knob;
    }

    /// <summary>A knob that can only be wound up: something else has to bring it back.</summary>
    public static Prop Winder(
        this Prop housing,
        string name,
        Model look,
        Vector3 at,
        Quaternion? rotation = null,
        int notches = 2,
        float degrees = 90
    )
    {
        var step = degrees / (notches - 1);
        return housing
            .Link(name, look, at, rotation, isRound: true)
            .Turning(Vector3.Up, new() { UpperLimit = degrees })
            .NoFasterThan(TurnSpeed)
            .With(new RotationController { _numOfStates = notches, _upperLimit = degrees })
            .With(
                new RotatorInteractable
                {
                    fastAdditionalValue = step,
                    // A tap stays below half a notch until it ends, and a longer press gets past it.
                    additionalValue = step * 0.51f / LongestTap,
                    detectAsFastTapDelay = LongestTap,
                }
            )
            .Tagged<AudioPlayerLever>();
    }

    /// <summary>
    /// A knob on a front face whose angle is its own local Z angle, for props that read it so. It opens anticlockwise.
    /// </summary>
    public static Prop Dial(this Prop housing, string name, Model look, Vector3 at, int notches = 2, float degrees = 90)
    {
        var dial = housing.Knob(
            name,
            new Model().Add(look, Matrix4x4.CreateFromQuaternion(Links.OnFront)),
            at,
            null,
            notches,
            degrees
        );
        return dial.Turning(Vector3.Forward, dial.Get<ArticulationBody>().XDrive);
    }

    /// <summary>
    /// A two-state <see cref="Lever"/> that leans that far to -Z when off and to +Z when on. Claws can throw it too.
    /// </summary>
    public static Prop ThrowLever(
        this Prop housing,
        string name,
        Model look,
        Vector3 at,
        Quaternion? rotation = null,
        float degrees = 35
    ) =>
        housing
            .Link(name, look, at, rotation, mass: 0.5f)
            .Turning(
                Vector3.Right,
                new()
                {
                    LowerLimit = -degrees,
                    UpperLimit = degrees,
                    DriveType = ArticulationDriveType.Acceleration,
                }
            )
            .With(
                new Lever
                {
                    _lowerLimit = -degrees,
                    _upperLimit = degrees,
                    _stiffness = 400,
                    _damping = 32,
                }
            )
            .With(new ArticulationInteractable { defaultValue = -degrees, targetValue = degrees })
            .Tagged<AudioPlayerLever>();

    /// <summary>A <see cref="ReelController"/> about its Y axis, which that many taps wind right up.</summary>
    public static Prop Reel(
        this Prop housing,
        string name,
        Model look,
        Vector3 at,
        Quaternion? rotation = null,
        int taps = 6
    )
    {
        // The last state needs the full winding, which a drive that aims for just that may never quite reach.
        const float Overwind = 6;
        // As the disc that its handle describes, which doesn't turn away from under the dot.
        var crank = housing.Link(name, look, at, rotation, mass: 1, isRound: true);
        var reel = new ReelController
        {
            _articulationBody = crank.Get<ArticulationBody>(),
            _handleSurfaceMarker = crank.Marker,
        };
        var winding = reel.FullWinding + Overwind;
        return crank
            .Turning(Vector3.Up, new() { UpperLimit = winding }, AxisMotion.Free)
            .NoFasterThan(TurnSpeed)
            .With(reel)
            .With(
                new RotatorInteractable
                {
                    fastAdditionalValue = winding / taps,
                    additionalValue = HoldSpeed,
                    detectAsFastTapDelay = LongestTap,
                }
            )
            .Tagged<RotatorLikeInteractable>()
            .Tagged<AudioPlayerLever>();
    }

    /// <summary>
    /// A <see cref="Rope"/> whose handle hangs at <paramref name="at"/>, on a cord tied to its origin. Claws drag it,
    /// and an interaction pulls it or lets it up.
    /// </summary>
    public static Prop PullRope(
        this Prop housing,
        string name,
        Model look,
        Vector3 at,
        float cord = 1,
        float pull = 0.2f
    )
    {
        var handle = housing
            .Part(name, look.Floating(), at)
            .AsHandle()
            .With(
                new Rigidbody
                {
                    Mass = 0.5f,
                    UsesGravity = false,
                    LinearDrag = 4,
                    FrozenAxes = FrozenAxes.All & ~FrozenAxes.PositionY,
                }
            )
            .With(new Rope { _lowerLimit = -pull, _upperLimit = 0 })
            .Tagged<TouchHoldInteractable>()
            .Tagged<AudioPlayerLever>();
        housing.Cord(at + Vector3.Up * cord, handle.Transform, 0.006f, Palette.Linen);
        return handle;
    }
}
