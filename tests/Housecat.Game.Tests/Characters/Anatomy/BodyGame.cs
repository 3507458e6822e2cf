/*
 * Adds Granny's body to the cat's game and gives tests the means to move her and throw things at
 * her. Populate assembles her and the navigation grid each time the scene is built, and the
 * resulting body is recorded so that Granny refers to the latest. Walk feeds her path-following
 * step by step, as no planner does it here, and Hurl launches a prop along +Z.
 */
using Housecat.Content.Characters.Granny;
using Housecat.Content.Kit;
using Housecat.Engine.Injection;
using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Tests.Characters.Anatomy;

/// <summary>Granny with no mind of her own, in front of the cat and facing it, for a test to steer.</summary>
public sealed class BodyGame : CatGame
{
    /// <summary>
    /// Gains one body per scene build, so after a reload the earlier entries belong to scenes that
    /// are gone.
    /// </summary>
    private readonly List<GrannyBody> _built;

    public BodyGame(
        Action<Scene>? build = null,
        float distance = 3,
        Action<GrannyBody>? change = null,
        SceneType type = SceneType.GrannyHouseScene
    )
        : this([], build, distance, change, type) { }

    /// <summary>
    /// The list comes in as a parameter because the callback passed to the base constructor cannot
    /// use this object's fields. The callback and the field end up sharing one list.
    /// </summary>
    private BodyGame(
        List<GrannyBody> built,
        Action<Scene>? build,
        float distance,
        Action<GrannyBody>? change,
        SceneType type
    )
        : base(scene => built.Add(Populate(scene, build, distance, change)), type) => _built = built;

    public GrannyBody Granny => _built[^1];

    /// <summary>Follows the path to a point, and returns where she was when she had arrived.</summary>
    public Vector3 Walk(Vector3 goal, Action? eachStep = null)
    {
        Granny.Locator.SetTargetPosition(Granny.Mover.RootPosition, goal, force: true);
        RunUntil(
            () =>
            {
                // The path may take some frames to be found, and until then she is not moved. The
                // eachStep callback runs in those frames too.
                if (!Granny.Locator.IsPathPending())
                    Granny.Mover.MoveByPath();
                eachStep?.Invoke();
                return Granny.Mover.IsArrived();
            },
            withinSeconds: 30
        );
        // Needed because arrival just ends the loop, and the position returned should be that of a
        // body told to stop.
        Granny.Mover.StopMoving();
        return Granny.Mover.RootPosition;
    }

    /// <summary>Sends a prop at a point from a metre in front of it, past gravity.</summary>
    public Prop Hurl(Prop prop, Vector3 target, float speed)
    {
        prop.Rigidbody.UsesGravity = false;
        // Subtracting the bounds' centre puts the prop's middle, not its origin, a metre before
        // the target, so it flies at the point itself.
        Scene.Spawn(prop, target + Vector3.Back - prop.Bounds.Centre, Quaternion.Identity);
        RunFrames(2);
        prop.Rigidbody.Velocity = Vector3.Forward * speed;
        // The time to cover one metre plus a margin: at speed 4 that is 0.25 + 0.1 = 0.35 seconds.
        // Speed must be above zero.
        RunSeconds(1 / speed + 0.1f);
        return prop;
    }

    public static GrannyBody Populate(Scene scene, Action<Scene>? build, float distance, Action<GrannyBody>? change)
    {
        var root = new SceneObject("Granny");
        root.Add<InjectionScope>();
        root.Add<ActorAI>();
        root.Add<ActorInitializer>();
        root.Add<ActorTimersManager>();
        // The grid's area is fixed and does not move with the distance given for Granny.
        root.Add(new GridGraph { Area = new Bounds(new(0, 0, 3), new(9, 0.4f, 9)), Layers = GameLayers.Scenery });
        // A yaw of 180 turns her to face -Z, towards the cat at the origin.
        var body = new GrannyBody(root, Vector3.Forward * distance, yaw: 180);
        // Runs before the spawn, so changes to the body are in place when its components start.
        // The build callback runs after it.
        change?.Invoke(body);
        scene.Spawn(root);
        build?.Invoke(scene);
        return body;
    }
}
