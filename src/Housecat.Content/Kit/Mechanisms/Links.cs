using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Ropes;
using Housecat.Game.Sound.Contacts;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Kit;

/// <summary>The articulated bodies under every control and door.</summary>
public static class Links
{
    /// <summary>Kilograms. The cat's weight crushes through anything lighter.</summary>
    private const float LightestLink = 0.2f;

    /// <summary>For a control on a front face: the top of its look points at the viewer, along -Z.</summary>
    public static Quaternion OnFront => Quaternion.Euler(-90, 0, 0);

    /// <summary>
    /// A free prop with controls of its own: it takes the place of <see cref="Prop.Body"/>, before they are added.
    /// </summary>
    public static Prop JointedBody(
        this Prop prop,
        float mass,
        InteractionObject kind = InteractionObject.None,
        SurfaceMaterial material = SurfaceMaterial.Wood
    ) =>
        prop.EnsureSolid()
            .MovedBy(new ArticulationBody { Mass = mass, AngularDrag = 0.8f }, kind, material)
            .ShadesGround()
            .Tagged<AudioPlayerDynamic>()
            .SleepsWhenFar();

    /// <summary>
    /// A fixed machine that can be aimed at, and whose controls, added after this, all sleep and wake together.
    /// </summary>
    public static Prop JointedFixture(this Prop prop, SurfaceMaterial material = SurfaceMaterial.Wood) =>
        prop.OnLayer(GameLayers.Dynamic)
            .With(new ArticulationBody { IsImmovable = true })
            .With(new SurfaceMarker { SurfaceType = SurfaceType.Static, SurfaceMaterial = material })
            .SleepsWhenFar();

    /// <summary>Adds a moving part that paws can touch, its joint still to be chosen. Returns the part.</summary>
    /// <param name="isRound">
    /// Whether it collides as it looks, rather than as a box, whose corners would hide the next knob from the aim.
    /// </param>
    public static Prop Link(
        this Prop housing,
        string name,
        Model look,
        Vector3 at,
        Quaternion? rotation = null,
        float mass = LightestLink,
        bool isRound = false
    )
    {
        var mount = housing.Mount(name, ref at);
        var part = mount.Part(name, look.Floating(), at);
        if (isRound)
            part.With(Hulls.ColliderFor(part.Renderer.Mesh!));
        part.Transform.LocalRotation = rotation ?? Quaternion.Identity;
        return part.Knocking()
            .AsHandle()
            .With(
                new ArticulationBody
                {
                    Mass = mass,
                    UsesGravity = false,
                    JointFriction = 0,
                }
            );
    }

    /// <summary>Lets a link turn about an axis through its origin.</summary>
    public static Prop Turning(
        this Prop part,
        Vector3 axis,
        ArticulationDrive drive,
        AxisMotion motion = AxisMotion.Limited
    )
    {
        var link = part.Jointed(ArticulationJointType.Revolute, axis, drive);
        link.TwistMotion = motion;
        return part;
    }

    /// <summary>Lets a link slide along a direction, between its drive's limits.</summary>
    public static Prop Sliding(this Prop part, Vector3 direction, ArticulationDrive drive)
    {
        part.Jointed(ArticulationJointType.Prismatic, direction, drive).XMotion = AxisMotion.Limited;
        return part;
    }

    /// <summary>Metres or radians a second.</summary>
    public static Prop NoFasterThan(this Prop part, float speed) =>
        part.With(_ => part.Get<ArticulationBody>().MaxJointVelocity = speed);

    /// <summary>
    /// For what is driven or held while the cat is far: a sleeping link forgets what was done to its drive.
    /// </summary>
    public static Prop StaysAwake(this Prop part)
    {
        part.SceneObject.GetInParent<ObjectActivityController>(includeInactive: true)!.IsCatPresensDependent = false;
        return part;
    }

    /// <summary>
    /// For a link that only its machine moves: like scenery, it keeps the paw from what lies behind it.
    /// </summary>
    public static Prop Shielding(this Prop part)
    {
        part.Marker.SurfaceType = SurfaceType.Static;
        return part.OnLayer(GameLayers.Default);
    }

    /// <summary>Lets a moving part of a free prop be heard when it knocks against something.</summary>
    internal static Prop Knocking(this Prop part) =>
        part.SceneObject.GetInParent<AudioPlayerDynamic>(includeInactive: true) is null
            ? part
            : part.Tagged<AudioAgentCollider>();

    /// <summary>What paws and the aim need of a part that stays on its prop.</summary>
    internal static Prop AsHandle(this Prop part) =>
        part.EnsureSolid()
            .OnLayer(GameLayers.Dynamic)
            .Tagged<Speedometer>()
            .With(new SurfaceMarker { SurfaceType = SurfaceType.Dynamic, CanBeMouthGrabbed = false })
            .Outlined();

    /// <summary>A rope or band from a fixed point of the prop to a moving one.</summary>
    internal static void Cord(this Prop prop, Vector3 from, Transform to, float radius, Finish finish) =>
        prop.Part("Cord", new Model().Add(Cylinder(radius, 1, sides: 8).Turned(x: 90), finish).Floating(), from)
            .With(new StretchedCord { _end = to });

    /// <summary>Makes a fixed thing the root of its own controls, so that they sleep only when it does.</summary>
    internal static Prop Anchored(this Prop prop) =>
        prop.Unmerged()
            .With(new ArticulationBody { IsImmovable = true })
            .Tagged<DistanceCheckAgent>()
            .Tagged<ObjectActivityController>();

    private static ArticulationBody Jointed(
        this Prop part,
        ArticulationJointType type,
        Vector3 axis,
        ArticulationDrive drive
    )
    {
        var link = part.Get<ArticulationBody>();
        (link.JointType, link.AnchorRotation, link.XDrive) = (type, Quaternion.FromTo(Vector3.Right, axis), drive);
        return link;
    }

    /// <summary>
    /// A link hangs on the housing if that is articulated, and otherwise on a root of its own, put where the link is.
    /// </summary>
    private static Prop Mount(this Prop housing, string name, ref Vector3 at)
    {
        if (housing.SceneObject.GetInParent<ArticulationBody>(includeInactive: true) is not null)
            return housing;
        if (housing.SceneObject.Get<Rigidbody>() is not null)
            throw new InvalidOperationException($"{housing.SceneObject} needs {nameof(JointedBody)} to carry {name}.");

        Prop mount = housing.Point($"{name} mount", at).SceneObject;
        at = Vector3.Zero;
        return mount.With(new ArticulationBody { IsImmovable = true }).SleepsWhenFar();
    }

    private static Prop SleepsWhenFar(this Prop prop) =>
        prop.Tagged<DistanceCheckAgent>().Tagged<ObjectActivityController>();

    private static Prop EnsureSolid(this Prop part) =>
        part.SceneObject.GetInChildren<Collider>() is null
            ? part.With(new BoxCollider { Centre = part.Bounds.Centre, Size = part.Bounds.Size })
            : part;
}
