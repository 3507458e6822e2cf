using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.AddOns;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Kit;

/// <summary>
/// Makes props into keys and gives them locks. The cat seats a key by using it on the lock, or by dropping it there.
/// </summary>
public static class KeysAndLocks
{
    /// <summary>Metres from the seat within which a loose key is drawn in.</summary>
    private const float Catch = 0.06f;

    /// <summary>Seconds: slow enough to see the key fly in from the paw.</summary>
    private const float FlightTime = 0.25f;

    /// <summary>Newtons: more than the cat weighs.</summary>
    private const float TearOutForce = 70f;

    /// <summary>Metres from the keyhole's face to the origin of the key that is in it.</summary>
    private const float KeyOut = 0.045f;

    /// <summary>
    /// In place of <c>Body</c>: a key that becomes a part of its lock. Its model must have no solids.
    /// </summary>
    public static Prop AsKey(
        this Prop key,
        float mass = 0.5f,
        InteractionObject kind = InteractionObject.None,
        SurfaceMaterial material = SurfaceMaterial.Metal,
        Vector3? grip = null,
        float lean = 0
    )
    {
        key.WithKeyCollider().JointedBody(mass, kind, material).Grabbable(grip, lean);
        key.Get<ObjectActivityController>().forceUseMatchAnchors = true;
        return key.With(new ArticulationAttacher { _attacherLogicType = AttacherLogicType.Key });
    }

    /// <summary>
    /// In place of <c>Body</c>: a key that a joint holds, and that can be knocked out. Its model must have no solids.
    /// </summary>
    public static Prop AsRigidKey(
        this Prop key,
        float mass = 0.5f,
        InteractionObject kind = InteractionObject.None,
        SurfaceMaterial material = SurfaceMaterial.Wood,
        Vector3? grip = null
    ) =>
        key.WithKeyCollider()
            .Body(mass, kind, material)
            .Grabbable(grip)
            .With(new RigidbodyAttacher { _attacherLogicType = AttacherLogicType.Key });

    /// <summary>
    /// Makes a part into a lock, which stays where it is unless it has a jointed body. A key's origin is brought to the
    /// seat, a point of that part.
    /// </summary>
    /// <param name="part">Has a collider for the cat to aim at.</param>
    public static ArticulationAttacher AsLock(this Prop part, Transform seat, params Prop[] keys)
    {
        var attacher = Searching(new ArticulationAttacher { _lerpToTargetDuration = FlightTime }, seat, keys);
        if (part.SceneObject.Get<ArticulationBody>() is null)
            part.With(new ArticulationBody { IsImmovable = true });
        part.AsTarget(attacher);
        return attacher;
    }

    /// <summary>As <see cref="AsLock"/>, for rigid keys. A part without a body gets a kinematic one.</summary>
    public static RigidbodyAttacher AsRigidLock(this Prop part, Transform seat, params Prop[] keys)
    {
        if (part.SceneObject.Get<Rigidbody>() is null)
            part.With(new Rigidbody { IsKinematic = true }).Tagged<SeparateRigidbodyTag>();

        var attacher = new RigidbodyAttacher
        {
            joint = part.SceneObject.Add(
                new SixAxisJoint
                {
                    Anchor = seat.LocalPosition,
                    LinearMotion = AxisMotion.Locked,
                    AngularMotion = AxisMotion.Locked,
                }
            ),
            setToFreeOnDettach = true,
            DropKeyOnAttach = true,
            _attachDuration = FlightTime,
            _dettachForceOnGrab = TearOutForce,
            _dettachForceOnFree = TearOutForce,
        };
        part.AsTarget(Searching(attacher, seat, keys))
            .With(new RigidbodyAttacherExcludeCollision { startExludeOnBeginAttachProcess = true })
            .Tagged<RigidbodyAttacherExcludeVelocity>();
        return attacher;
    }

    /// <summary>
    /// For locks that share their keys: a lock that is restored from a save seats the first of its list.
    /// </summary>
    public static Prop[] StartingWith(this Prop[] keys, Prop own) => [own, .. keys.Where(key => key != own)];

    /// <summary>Gives a key a ghost in its lock, which whoever carries the key sees.</summary>
    public static Prop WithGhostIn(this Prop key, Attacher holder)
    {
        var ghost = GhostOf(key, holder.LockTransform);
        return key.With(
                holder is ArticulationAttacher articulated
                    ? new AttacherHologram { hologramObject = ghost, _attacher = articulated }
                    : new HologramCreator { hologramObject = ghost }
            )
            .Tagged<GrabHologram>();
    }

    /// <summary>A hidden, see-through copy of a prop's own mesh.</summary>
    public static SceneObject GhostOf(Prop thing, Transform place)
    {
        var mesh = thing.Renderer.Mesh!;
        var ghost = new SceneObject("Ghost", place.SceneObject);
        ghost.Add(
            new MeshRenderer(mesh, [.. thing.Renderer.SharedMaterials.Select(_ => GhostMaterial)])
            {
                CastsShadows = false,
            }
        );
        ghost.SetActive(false);
        return ghost;
    }

    internal static Material GhostMaterial =>
        Materials.Get(nameof(GhostMaterial), () => new Material(Shader.Load(typeof(KeysAndLocks), "Ghost.glsl")));

    /// <summary>Swaps a key, once it is seated where its first ghost is, for a part that cannot be taken out.</summary>
    public static Prop StaysAs(this Prop key, Prop fitted)
    {
        var ghost = key.Get<AttacherHologram>();
        (ghost._replaceObject, ghost._oldObject, ghost._newObject) = (true, key, fitted);
        ghost._deactivateAttacherFunctionality = true;
        ghost._attacher.Get<AttacherInteractable>()!._waitsForLock = true;
        fitted.SceneObject.SetActive(false);
        return key;
    }

    /// <summary>A lifeless copy of a prop's own mesh.</summary>
    public static Prop CopyAt(this Prop thing, Transform place) =>
        Prop.Named($"Fitted {thing.SceneObject.Name.ToLowerInvariant()}")
            .With(new MeshRenderer(thing.Renderer.Mesh!, thing.Renderer.SharedMaterials))
            .Under(place.SceneObject);

    /// <summary>
    /// Adds a lock for a door key, with a click, a sparkle and the key's ghost. It stays where it is.
    /// </summary>
    /// <param name="looks">None where the plate is drawn on something that moves.</param>
    public static ArticulationAttacher AddLock(this Prop owner, Prop key, Vector3 at, Model? looks = null)
    {
        Prop part = looks is null ? owner.Point("Lock", at).SceneObject : owner.Part("Lock", looks, at);
        part.Point("Target").SceneObject.Add(new SphereCollider { Radius = 0.06f });

        var seat = part.Point("Seat", new(0, 0.008f, -KeyOut), Quaternion.Euler(0, 0, 90));
        var attacher = part.AsLock(seat, key);
        part.Tagged<AudioPlayerKeyAttacher>()
            .With(
                new AttacherFx
                {
                    attachFx = part.Burst(
                        "Sparkle",
                        ParticleLook.Star,
                        Palette.Lemon,
                        count: 14,
                        speed: 0.8f,
                        size: 0.06f
                    ),
                }
            );
        key.WithGhostIn(attacher);
        return attacher;
    }

    private static T Searching<T>(T attacher, Transform seat, Prop[] keys)
        where T : SearchingAttacher<T>
    {
        attacher._attacherLogicType = AttacherLogicType.OverlapSphereBasedLock;
        attacher._lockTransform = seat;
        attacher._keyAttachers = [.. keys.Select(key => key.Get<T>())];
        attacher._triggerMask = LayerMask.Of(GameLayers.Dynamic);
        attacher._attachSphereRadius = Catch;
        return attacher;
    }

    private static Prop AsTarget(this Prop part, Attacher attacher) =>
        part.OnLayer(GameLayers.Dynamic).With(attacher).Outlined().Tagged<AttacherInteractable>();

    /// <summary>A lock knows a key only by a collider on a direct child.</summary>
    private static Prop WithKeyCollider(this Prop key)
    {
        var bounds = key.Bounds;
        key.Point("Collider").SceneObject.Add(new BoxCollider { Centre = bounds.Centre, Size = bounds.Size });
        return key;
    }
}
