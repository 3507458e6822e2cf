/*
 * Builds the object tree of a character and the parts that animate, voice and move it. The
 * constructor makes two branches under Root: Modules, which stays put, and the moving body, which
 * carries Figure and its bones through the house. Derived classes then call AddAnimator,
 * AddWalking and the other Add methods, each of which fills in the properties that belong to it.
 * Those properties are null until then, so the order of the calls matters wherever one step reads
 * what another has made.
 */
using Housecat.Content.Characters.People.Figures;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Navigation;
using Housecat.Game.Characters.Anatomy.Voices;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Characters.Bodies;

/// <summary>
/// The modules that move a character on two legs or four. Each kind of body adds them in its own order.
/// </summary>
public abstract partial class ActorBody
{
    private const float WalkerRadius = 0.18f;

    /// <summary>Metres of the capsule's gap over the floor, for rugs and thresholds.</summary>
    private const float WalkerClearance = 0.2f;

    /// <summary>
    /// In the order in which the skeleton built them. The skins share this array, and a mesh's bone
    /// indices count into it, so it must not be reordered.
    /// </summary>
    private readonly Transform[] _bones;

    /// <param name="root">The actor's object. It must stand still, and stay unturned and unscaled.</param>
    protected ActorBody(SceneObject root, Skeleton skeleton, float mass, Vector3 at, float yaw)
    {
        (Root, Skeleton) = (root, skeleton);
        Modules = new SceneObject("Body modules", root);

        var walker = new SceneObject("Moving body", root) { Layer = GameLayers.Walker };
        // Only the walker takes the place and yaw. With Root unmoved, the walker's local pose is
        // also its pose in the world.
        walker.Transform.SetPose(at, Quaternion.Euler(0, yaw, 0));
        MovingBody = walker.Add(
            new Rigidbody
            {
                Mass = mass,
                UsesGravity = false,
                FrozenAxes = FrozenAxes.Rotation | FrozenAxes.PositionY,
                // The walk grid keeps it out of walls. An oven door jammed against the arms could fling it across the
                // house.
                ExcludedLayers = LayerMask.All,
            }
        );
        // A child of the walker, so whatever moves the walker carries the visible figure along.
        Figure = new SceneObject("Figure", walker) { Layer = GameLayers.Character };
        _bones = skeleton.Build(Figure);
    }

    public SceneObject Root { get; }

    /// <summary>Stands still; for modules that need no place of their own.</summary>
    public SceneObject Modules { get; }

    /// <summary>
    /// With gravity off and the height frozen, physics neither drops nor lifts it; it stays at the
    /// height it was given.
    /// </summary>
    public Rigidbody MovingBody { get; }
    public SceneObject Figure { get; }
    public Transform Head => Bone(HumanBone.Head);
    public ActorAnimator Animator { get; private set; }
    public AudioPlayerCharacter Voice { get; private set; }
    public ActorLocator Locator { get; private set; }
    public GenericActorMover Mover { get; private set; }

    protected Skeleton Skeleton { get; }

    /// <summary>
    /// Searches by name at each call, so keep the result if it is needed often. Points and skins
    /// also hang inside Figure and should not take a bone's name. An unknown name fails here.
    /// </summary>
    public Transform Bone(string name) => Figure.FindNamed(name)!.Transform;

    /// <summary>
    /// The position is in the bone's own space, so the point follows the bone through its
    /// animation.
    /// </summary>
    protected static SceneObject Point(string name, Transform bone, Vector3 at)
    {
        var point = new SceneObject(name, bone.SceneObject) { Layer = GameLayers.Character };
        point.Transform.LocalPosition = at;
        return point;
    }

    protected SkinnedMeshRenderer AddSkin(string name, Mesh mesh) => AddSkin(name, SkinShapes.Of(mesh));

    /// <summary>
    /// Sets the ordinary skin material; a caller may replace it on the renderer it gets back, as
    /// AddPranks does for the bones.
    /// </summary>
    protected SkinnedMeshRenderer AddSkin(string name, SkinShapes shapes) =>
        Point(name, Figure.Transform, default)
            .Add(
                new SkinnedMeshRenderer
                {
                    Mesh = shapes.Near,
                    FarMesh = shapes.Far,
                    FarthestMesh = shapes.Farthest,
                    Bones = _bones,
                    SharedMaterial = FigureMaterials.Skin,
                }
            );

    /// <summary>
    /// Makes Voice as well as Animator, so code that assigns sounds must come after it.
    /// </summary>
    protected void AddAnimator(AnimatorGraph graph)
    {
        Voice = Modules.Add<AudioPlayerCharacter>();
        Animator = Modules.Add(
            new ActorAnimator
            {
                _animator = Figure.Add(new Animator { Graph = graph }),
                _attackAnimator = Modules.Add<AttackAnimator>(),
                movementAnimator = Modules.Add<MovementAnimator>(),
                _layerWeightSpeed = 6,
            }
        );
    }

    protected void AddWalking()
    {
        // With the head joint at 1.6 m the height is 1.4 and the centre lies at 0.9, so the
        // capsule spans 0.2 to 1.6 m. A head joint at or below the clearance would leave no height
        // at all.
        var height = Skeleton[HumanBone.Head].Y - WalkerClearance;
        var capsule = MovingBody.SceneObject.Add(
            new CapsuleCollider
            {
                Radius = WalkerRadius,
                Height = height,
                Centre = Vector3.Up * (WalkerClearance + height / 2),
            }
        );
        Modules.Add<PathSmoother>();
        Locator = Modules.Add(
            new ActorLocator { actorDistanceCheckAgent = MovingBody.SceneObject.Add<DistanceCheckAgent>() }
        );
        // The mover gets the capsule made above, so the collider has to exist first.
        Mover = Modules.Add(
            new GenericActorMover
            {
                bodyCollider = capsule,
                ClampPositionToGrid = true,
                pathDetectionRadius = 0.3f,
                arriveThreshold = 0.15f,
                movementAngleMultiplier = 1.5f,
            }
        );
    }
}
