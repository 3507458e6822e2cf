using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

/// <summary>
/// Lets the body parts below it be grabbed only while their actor lies fallen. A dragged body comes along in one piece,
/// since joints alone are too soft for a cat in a hurry, and keeps out of the cat's way. Where it has no room, such as
/// in a duct, the cat can't take it: it slips out of the paw.
/// </summary>
public sealed class CharacterGrabInfluencer : Behaviour
{
    /// <summary>Seconds in which a body that is let go slides from the paw to where it will lie.</summary>
    private const float LayingTime = 0.3f;

    /// <summary>Metres that the cat drags a body before it has to find room for it again.</summary>
    private const float RoomStep = 0.5f;

    internal LimpBody _body;

    /// <summary>What is seen of them. Like all that is carried, it passes through walls, and is drawn over them.</summary>
    internal SceneObject _figure;

    private ActorRagdoll _ragdoll;
    private PlayerMovement _movement;
    private ObjectInteractor _interactor;
    private GrabbableObject[] _grabbables = [];
    private GrabbableObject? _held;
    private (Vector3 Position, Quaternion Rotation) _bed;
    private Vector3 _soughtBedAt;

    public void Construct(ActorRagdoll ragdoll, PlayerMovement movement, ObjectInteractor interactor) =>
        (_ragdoll, _movement, _interactor) = (ragdoll, movement, interactor);

    protected override void OnWake() => _grabbables = GetAllInChildren<GrabbableObject>();

    protected override void OnEnable()
    {
        foreach (var part in _grabbables)
        {
            part.InteractBlockers.Add(InteractBlock);
            part.OnGrabbed += Hold;
            part.OnUngrabbed += LetGo;
        }
    }

    protected override void OnDisable()
    {
        foreach (var part in _grabbables)
        {
            part.InteractBlockers.Remove(InteractBlock);
            part.OnGrabbed -= Hold;
            part.OnUngrabbed -= LetGo;
        }
    }

    protected override void OnPhysicsStep()
    {
        if (!_held.IsAlive())
            return;
        var cat = _movement.Transform.Position;
        if (Vector3.Distance(cat, _soughtBedAt) > RoomStep && !FindBed(cat))
        {
            _interactor.GetInteractor<ObjectGrabInteractor>()?.EmptyInteract();
            return;
        }

        _body.Stretch();
    }

    private bool InteractBlock() => _ragdoll.IsFallen;

    private void Hold(GrabbableObject part)
    {
        _held = part;
        part.additionalLayeredObjects =
        [
            .. _figure.GetAllInChildren<Renderer>(includeInactive: true).Select(look => look.SceneObject),
        ];
        _body.Loosen();
        _body.OnLoosened -= EndLaying;
        MeetCat(false);
        var refuge = _ragdoll.OpenFloorBy(part.Transform.Position);
        if (!FindBed(_movement.Transform.Position) && !FindBed(refuge))
            _bed = (refuge + Vector3.Up, part.Transform.Rotation);
    }

    /// <summary>Carried, it passed through everything, so it is laid where there is room for the whole of it.</summary>
    private void LetGo(GrabbableObject part)
    {
        _held = null;
        FindBed(_movement.Transform.Position);

        // On its way to a place behind the cat it would pass through the eyes.
        var isAhead = Vector3.Dot(_movement.Transform.Forward, _bed.Position - _movement.Transform.Position) > 0f;
        _body.OnLoosened += EndLaying;
        _body.LayOn(_bed, isAhead ? LayingTime : 0f);
    }

    /// <summary>
    /// Looks for a place near those feet with room for the whole body. Without any, the last one still holds.
    /// </summary>
    private bool FindBed(Vector3 feet)
    {
        _soughtBedAt = feet;
        if (_body.FindBedFor(feet, _movement.Transform.Forward) is not { } bed)
            return false;

        _bed = bed;
        return true;
    }

    private void EndLaying(bool isLoose)
    {
        _body.OnLoosened -= EndLaying;
        MeetCat(true);
    }

    private void MeetCat(bool isMet)
    {
        Ignore(
            GameLayers.CharacterSurface,
            !isMet,
            _movement.groundChecker,
            _movement.forwardCollideChecker,
            _movement.backCollideChecker
        );

        // The cat stands on bare limbs too, but never climbs them.
        Ignore(GameLayers.Character, !isMet, _movement.groundChecker);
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
