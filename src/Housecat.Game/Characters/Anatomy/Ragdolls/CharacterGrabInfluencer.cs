using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

/// <summary>
/// Lets the body parts below it be grabbed only while their actor lies fallen. A dragged body comes along as on a rope,
/// since joints alone are too soft for a cat in a hurry, and keeps out of the cat's way.
/// </summary>
public sealed class CharacterGrabInfluencer : Behaviour
{
    /// <summary>Metres a second for each metre that the body has fallen behind.</summary>
    private const float Pull = 12f;

    /// <summary>Metres a second.</summary>
    private const float FastestPull = 5f;

    /// <summary>Metres a second, ahead and up, at which a body that is let go leaves the cat. Closer, it would hide its way.</summary>
    private static readonly Vector2 Toss = new(2.2f, 1.4f);

    /// <summary>
    /// What stays in line with the hips that are held, where it is from them, and the share of the way there that it makes
    /// up in a step. Folded, it would hide the cat's way.
    /// </summary>
    internal (Rigidbody Part, Vector3 Place, float Firmness)[] stretched = [];

    private ActorRagdoll _ragdoll;
    private PlayerMovement _movement;
    private GrabbableObject[] _grabbables = [];
    private GrabbableObject? _held;
    private (Vector3 Position, Quaternion Rotation) _heldAt;
    private float _rope;

    public void Construct(ActorRagdoll ragdoll, PlayerMovement movement) => (_ragdoll, _movement) = (ragdoll, movement);

    protected override void OnWake() => _grabbables = GetAllInChildren<GrabbableObject>();

    protected override void OnEnable()
    {
        foreach (var part in _grabbables)
        {
            part.InteractBlockers.Add(InteractBlock);
            part.OnGrabbed += OnGripChanged;
            part.OnUngrabbed += OnGripChanged;
        }
    }

    protected override void OnDisable()
    {
        foreach (var part in _grabbables)
        {
            part.InteractBlockers.Remove(InteractBlock);
            part.OnGrabbed -= OnGripChanged;
            part.OnUngrabbed -= OnGripChanged;
        }
    }

    protected override void OnPhysicsStep()
    {
        if (!_held.IsAlive())
            return;

        Accompany(_held.Transform);
        foreach (var (part, place, firmness) in stretched)
            Straighten(part, _held.Transform.TransformPoint(place), _held.Transform.Rotation, firmness);

        var way = WayToHeld(_held);
        var pull = MathF.Min((way.Length() - _rope) * Pull, FastestPull);
        if (pull <= 0f)
            return;

        foreach (var bone in _ragdoll.RagdollMixer.Bones)
            if (bone.SceneObject != _held.SceneObject)
                bone.Body.Velocity +=
                    way.Normalized * MathF.Max(0f, pull - Vector3.Dot(bone.Body.Velocity, way.Normalized));
    }

    private void Straighten(Rigidbody part, Vector3 position, Quaternion rotation, float firmness)
    {
        var rate = firmness / Time.DeltaTime;
        (rotation * part.Rotation.Inverted).ToAngleAxis(out var angle, out var axis);
        part.Velocity = (position - part.Position) * rate;
        part.AngularVelocity = axis * (Scalar.DeltaAngle(0f, angle) * Scalar.DegToRad * rate);
    }

    private Vector3 WayToHeld(GrabbableObject held) =>
        (held.Transform.Position - _ragdoll.RagdollMixer.Bones[0].Body.Position).WithY(0f);

    /// <summary>Turns and moves the whole body as its hips were, so that no quick turn throws a limb across the view.</summary>
    private void Accompany(Transform hips)
    {
        var turn = hips.Rotation * _heldAt.Rotation.Inverted;
        foreach (var (part, _, _) in stretched)
        {
            part.Position = hips.Position + turn * (part.Position - _heldAt.Position);
            part.Rotation = turn * part.Rotation;
        }
        _heldAt = (hips.Position, hips.Rotation);
    }

    private bool InteractBlock() => _ragdoll.IsFallen;

    private void OnGripChanged(GrabbableObject part)
    {
        _held = part.IsGrabbed ? part : null;
        _rope = WayToHeld(part).Length();
        _heldAt = (part.Transform.Position, part.Transform.Rotation);
        foreach (var (body, place, _) in stretched)
        {
            // Held and let go as one with the hips, which are put down clear of the floor.
            body.ExcludedLayers = part.IsGrabbed ? LayerMask.All : LayerMask.None;
            if (!part.IsGrabbed)
                (body.Position, body.Rotation) = (part.Transform.TransformPoint(place), part.Transform.Rotation);
        }
        if (!part.IsGrabbed)
            foreach (var bone in _ragdoll.RagdollMixer.Bones)
                bone.Body.Velocity = (_movement.Transform.Forward.WithY(0f).Normalized * Toss.X).WithY(Toss.Y);
        Ignore(
            GameLayers.CharacterSurface,
            part.IsGrabbed,
            _movement.groundChecker,
            _movement.forwardCollideChecker,
            _movement.backCollideChecker
        );

        // The cat stands on bare limbs too, but never climbs them.
        Ignore(GameLayers.Character, part.IsGrabbed, _movement.groundChecker);
    }

    private void Ignore(int layer, bool isIgnored, params ReadOnlySpan<GroundChecker> checkers)
    {
        Physics.IgnoreLayerCollision(layer, GameLayers.LocomotionBody, isIgnored);
        foreach (var checker in checkers)
        {
            if (isIgnored)
                checker.RemoveLayer(layer);
            else
                checker.AddLayer(layer);
        }
    }
}
