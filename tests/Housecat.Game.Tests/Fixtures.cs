/*
 * Supplies simple things for a test's scene and short ways to question the game that runs it. A
 * test calls Put or Mount while its scene is being built, with Hinge as one possible link for
 * Mount, and afterwards reads the game through the extension members. These look things up at each
 * call, so they follow the current scene.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Interaction.Prompts;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests;

/// <summary>Plain things for the cat to use.</summary>
internal static class Fixtures
{
    public static Prop Toy(string name = "Toy", float mass = 0.5f) =>
        Prop.Named(name).Looks(Shapes.Box(0.1f, 0.1f, 0.1f), Palette.Cream).Body(mass).Grabbable();

    public static Prop Put(this Scene scene, Prop prop, float x, float y, float z) =>
        scene.Spawn(prop, new Vector3(x, y, z), Quaternion.Identity);

    /// <summary>A moving part on a fixed mount in front of the cat. Returns the part.</summary>
    public static Prop Mount(
        this Scene scene,
        string name,
        ArticulationBody link,
        Vector3 size,
        Vector3 at,
        params Component[] parts
    )
    {
        // The immovable root gives the link something to turn or slide against. The part is its
        // child, so spawning the mount brings both.
        var mount = new SceneObject("Mount");
        mount.Add(new ArticulationBody { IsImmovable = true });
        var part = new SceneObject(name, mount) { Layer = GameLayers.Dynamic };
        part.Add(new BoxCollider { Size = size });
        part.Add(link);
        part.Add(new SurfaceMarker { SurfaceType = SurfaceType.Static });
        part.Add<Speedometer>();
        // The extra parts come last, when the collider, link and marker are already in place.
        Array.ForEach(parts, component => part.Add(component));
        scene.Spawn(mount, at, Quaternion.Identity);
        return part;
    }

    /// <summary>
    /// The limits go with the Limited twist, and without gravity the part does not swing under its
    /// own weight.
    /// </summary>
    public static ArticulationBody Hinge(float lower, float upper) =>
        new()
        {
            JointType = ArticulationJointType.Revolute,
            TwistMotion = AxisMotion.Limited,
            UsesGravity = false,
            XDrive = new ArticulationDrive { LowerLimit = lower, UpperLimit = upper },
        };

    extension(CatGame game)
    {
        public ObjectInteractor Interactor => game.Service<ObjectInteractor>();

        // Asks the right grabber only, so null says nothing about the other paw.
        public GrabbableObject? Held =>
            game.Interactor.GetInteractor<ObjectGrabInteractor>()!.RightGrabber.GrabbedObject;

        // Hidden prompts are included in the search, so that one which is not showing gives false
        // instead of going unfound.
        public bool ShowsPrompt => game.Scene.Require<PressButtonInfo>(includeInactive: true).IsShowing;

        public Prop Thing(string name) => game.Scene.FindNamed(name)!;

        public T Button<T>()
            where T : UserInterfaceButton => game.Service<UserInterfaceButtonsContainer>().GetInterfaceButton<T>();
    }
}
