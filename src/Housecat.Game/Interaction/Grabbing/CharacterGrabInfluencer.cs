using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Interaction.Grabbing;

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

    private ActorRagdoll _ragdoll;
    private PlayerMovement _movement;
    private GrabbableObject[] _grabbables = [];
    private GrabbableObject? _held;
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

        var way = WayToHeld(_held);
        var pull = MathF.Min((way.Length() - _rope) * Pull, FastestPull);
        if (pull <= 0f)
            return;

        foreach (var bone in _ragdoll.RagdollMixer.Bones)
            if (bone.SceneObject != _held.SceneObject)
                bone.Body.Velocity +=
                    way.Normalized * MathF.Max(0f, pull - Vector3.Dot(bone.Body.Velocity, way.Normalized));
    }

    private Vector3 WayToHeld(GrabbableObject held) =>
        (held.Transform.Position - _ragdoll.RagdollMixer.Bones[0].Body.Position).WithY(0f);

    private bool InteractBlock() => _ragdoll.IsFallen;

    private void OnGripChanged(GrabbableObject part)
    {
        _held = part.IsGrabbed ? part : null;
        _rope = WayToHeld(part).Length();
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
