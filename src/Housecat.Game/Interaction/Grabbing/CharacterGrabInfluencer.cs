using Housecat.Engine.Scenes;
using Housecat.Game.Actors.Ragdolls;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Interaction.Grabbing;

/// <summary>Lets the body parts below it be grabbed only while their actor lies fallen, and keeps a dragged body out of the cat's way.</summary>
public sealed class CharacterGrabInfluencer : Behaviour
{
    private ActorRagdoll _ragdoll;
    private PlayerMovement _movement;
    private GrabbableObject[] _grabbables = [];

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

    private bool InteractBlock() => _ragdoll.IsFallen;

    private void OnGripChanged(GrabbableObject part)
    {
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
