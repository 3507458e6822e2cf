using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

/// <summary>
/// Lets the body parts below it be grabbed only while their actor lies fallen. A dragged body comes along in one piece,
/// since joints alone are too soft for a cat in a hurry, and keeps out of the cat's way. Where it has no room, such as in
/// a duct, the cat can't take it: it slips out of the paw.
/// </summary>
public sealed class CharacterGrabInfluencer : Behaviour
{
    /// <summary>Seconds in which a body that is let go slides from the paw to where it will lie.</summary>
    private const float LayingTime = 0.3f;

    /// <summary>Metres that the cat drags a body before it has to find room for it again.</summary>
    private const float RoomStep = 0.5f;

    /// <summary>
    /// What stays in line with the hips that are held, where it is from them, and the share of the way there that it makes
    /// up in a step. Folded, it would hide the cat's way.
    /// </summary>
    internal (Rigidbody Part, Vector3 Place, float Firmness)[] stretched = [];

    /// <summary>Turns the hips of somebody who stands and faces +Z to how they lie on the floor, with the head towards +Z.</summary>
    internal Quaternion lying = Quaternion.Identity;

    private ActorRagdoll _ragdoll;
    private PlayerMovement _movement;
    private ObjectInteractor _interactor;
    private GrabbableObject[] _grabbables = [];
    private GrabbableObject? _held;
    private (Vector3 Position, Quaternion Rotation) _heldAt;
    private Rigidbody? _laid;
    private float _layingFor;
    private (Vector3 Position, Quaternion Rotation) _letGoAt;
    private (Vector3 Position, Quaternion Rotation) _bed;
    private Vector3 _soughtBedAt;

    /// <summary>True when the cat takes the body, and false once that lies again where the cat let go.</summary>
    public event Action<bool>? OnCarried;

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
        if (_laid is not null)
            Lay(_laid);
        if (!_held.IsAlive())
            return;
        var cat = _movement.Transform.Position;
        if (Vector3.Distance(cat, _soughtBedAt) > RoomStep && !FindBed(_held, cat))
        {
            _interactor.GetInteractor<ObjectGrabInteractor>()?.EmptyInteract();
            return;
        }

        Stretch(_held.Transform);
    }

    private void Stretch(Transform hips)
    {
        Accompany(hips);
        foreach (var (part, place, firmness) in stretched)
            Straighten(part, hips.TransformPoint(place), hips.Rotation, firmness);
    }

    private void Straighten(Rigidbody part, Vector3 position, Quaternion rotation, float firmness)
    {
        var rate = firmness / Time.DeltaTime;
        (rotation * part.Rotation.Inverted).ToAngleAxis(out var angle, out var axis);
        part.Velocity = (position - part.Position) * rate;
        part.AngularVelocity = axis * (Scalar.DeltaAngle(0f, angle) * Scalar.DegToRad * rate);
    }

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

    private void Hold(GrabbableObject part)
    {
        (_held, _laid) = (part, null);
        _heldAt = (part.Transform.Position, part.Transform.Rotation);
        ChangeSolidity(isSolid: false);
        var refuge = _ragdoll.StandingPointBy(part.Transform.Position);
        if (!FindBed(part, _movement.Transform.Position) && !FindBed(part, refuge))
            _bed = (refuge + Vector3.Up, part.Transform.Rotation);
    }

    /// <summary>Carried, it passed through everything, so it is laid where there is room for the whole of it.</summary>
    private void LetGo(GrabbableObject part)
    {
        _held = null;
        _laid = part.Require<Rigidbody>();
        _laid.ExcludedLayers = LayerMask.All;
        _letGoAt = (part.Transform.Position, part.Transform.Rotation);
        FindBed(part, _movement.Transform.Position);

        // On its way to a place behind the cat it would pass through the eyes.
        var isAhead = Vector3.Dot(_movement.Transform.Forward, _bed.Position - _movement.Transform.Position) > 0f;
        _layingFor = isAhead ? 0f : LayingTime;
    }

    /// <summary>Looks for a place near those feet with room for the whole body. Without any, the last one still holds.</summary>
    private bool FindBed(GrabbableObject hips, Vector3 feet)
    {
        _soughtBedAt = feet;
        var space = new LyingSpace(Physics, hips.Require<Rigidbody>(), stretched, lying);
        if (space.FindAround(feet, _movement.Transform.Forward, hips.Transform.Rotation) is not { } bed)
            return false;

        _bed = bed;
        return true;
    }

    private void Lay(Rigidbody hips)
    {
        _layingFor += Time.DeltaTime;
        var share = Scalar.SmoothStep(0f, 1f, _layingFor / LayingTime);
        hips.Transform.SetPose(
            Vector3.Lerp(_letGoAt.Position, _bed.Position, share),
            Quaternion.SlerpClamped(_letGoAt.Rotation, _bed.Rotation, share)
        );
        (hips.Position, hips.Rotation) = (hips.Transform.Position, hips.Transform.Rotation);
        hips.Velocity = hips.AngularVelocity = Vector3.Zero;
        Stretch(hips.Transform);
        if (share < 1f && _ragdoll.IsFallen)
            return;

        foreach (var (part, place, _) in stretched)
        {
            (part.Position, part.Rotation) = (hips.Transform.TransformPoint(place), hips.Rotation);
            part.Velocity = part.AngularVelocity = Vector3.Zero;
        }
        hips.ExcludedLayers = LayerMask.None;
        _laid = null;
        ChangeSolidity(isSolid: true);
    }

    /// <summary>Whether things meet its limbs, and the cat meets any of it.</summary>
    private void ChangeSolidity(bool isSolid)
    {
        foreach (var (part, _, _) in stretched)
            part.ExcludedLayers = isSolid ? LayerMask.None : LayerMask.All;
        Ignore(
            GameLayers.CharacterSurface,
            !isSolid,
            _movement.groundChecker,
            _movement.forwardCollideChecker,
            _movement.backCollideChecker
        );

        // The cat stands on bare limbs too, but never climbs them.
        Ignore(GameLayers.Character, !isSolid, _movement.groundChecker);
        OnCarried?.Invoke(!isSolid);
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
