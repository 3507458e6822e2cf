using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Doors;
using Housecat.Game.Sound.Contacts;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Kit;

/// <summary>
/// Doors, lids and drawers, which an interaction opens and shuts. A look is modelled shut. Each returns the new part.
/// </summary>
public static class Openings
{
    private const float DoorMass = 4;
    private const float Stiffness = 500;
    private const float Damping = 42;

    /// <summary>
    /// A leaf hinged at its origin, with a <see cref="Lever"/> that is in state 1 while it is open, and a latch that
    /// clicks.
    /// </summary>
    /// <param name="degrees">Positive swings a leaf that reaches along +X out towards the viewer.</param>
    /// <param name="axis">Upright unless given: <c>Vector3.Right</c> makes a lid or an oven door.</param>
    public static Prop HingedDoor(
        this Prop housing,
        string name,
        Model look,
        Vector3 hinge,
        float degrees = 100,
        Vector3? axis = null
    )
    {
        var swing = MathF.Abs(degrees);
        return housing
            .Link(name, look, hinge, mass: DoorMass)
            .Turning(
                (axis ?? Vector3.Up) * MathF.Sign(degrees),
                new() { UpperLimit = swing, DriveType = ArticulationDriveType.Acceleration }
            )
            .With(
                new Lever
                {
                    _lowerLimit = 0,
                    _upperLimit = swing,
                    _stiffness = Stiffness,
                    _damping = Damping,
                }
            )
            .With(door =>
                door.With(
                    new ArticulationInteractable
                    {
                        targetValue = swing,
                        changeDuration = 0.5f,
                        uniqueInteractablePoint = door.Point("Prompt", door.Bounds.Centre),
                    }
                )
            )
            .Tagged<AudioPlayerLever>();
    }

    /// <summary>Comes out towards the viewer with whatever lies on its solids.</summary>
    public static Prop Drawer(this Prop housing, string name, Model look, Vector3 at, float travel = 0.3f)
    {
        // Colliders are off while the target moves, and the contents would drop out. So it jumps, and a soft spring
        // follows.
        var drawer = housing.Slider(
            name,
            look,
            at,
            Vector3.Back * travel,
            new() { Stiffness = 70, Damping = 16 },
            seconds: 0
        );
        return drawer.NoFasterThan(0.7f);
    }

    /// <summary>Slides by that offset to open.</summary>
    public static Prop SlidingDoor(this Prop housing, string name, Model look, Vector3 at, Vector3 slide) =>
        housing.Slider(name, look, at, slide, new() { Stiffness = Stiffness, Damping = Damping }, seconds: 0.5f);

    /// <summary>
    /// Adds a leaf that stands on its origin, collides as a box of that size, and opens by sliding that far.
    /// </summary>
    public static SlideDoor AddSlideDoor(this Prop owner, Model leaf, Vector3 size, Vector3 at, Vector3 travel)
    {
        Prop door = owner.Point("Sliding door", at).SceneObject;
        BoxCollider Stop(string name, Vector3 place, bool isOn) =>
            door.Point(name, place)
                .SceneObject.Add(
                    new BoxCollider
                    {
                        Centre = Vector3.Up * size.Y / 2,
                        Size = size,
                        Enabled = isOn,
                    }
                );

        return door.SceneObject.Add(
            new SlideDoor
            {
                _door = door.Part("Leaf", leaf.Floating()).Transform,
                _closedDoorCollider = Stop("Closed", default, isOn: true),
                _openDoorCollider = Stop("Open", travel, isOn: false),
                _openDoorSpeed = 0.35f,
            }
        );
    }

    private static Prop Slider(
        this Prop housing,
        string name,
        Model look,
        Vector3 at,
        Vector3 slide,
        ArticulationDrive spring,
        float seconds
    )
    {
        var part = housing.Link(name, look, at, mass: DoorMass);
        // For its sound: it runs into its stops with a metallic knock.
        part.Marker.InteractionObject = InteractionObject.BreadBox;
        return part.Sliding(
                slide,
                spring with
                {
                    UpperLimit = slide.Length(),
                    DriveType = ArticulationDriveType.Acceleration,
                }
            )
            .With(
                new ArticulationInteractable
                {
                    targetValue = slide.Length(),
                    changeDuration = seconds,
                    uniqueInteractablePoint = part.Point("Prompt", part.Bounds.Centre.WithZ(part.Bounds.Min.Z)),
                }
            )
            .Tagged<AudioPlayerDynamic>();
    }
}
