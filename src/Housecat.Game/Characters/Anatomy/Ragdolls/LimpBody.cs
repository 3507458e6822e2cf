using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

/// <summary>
/// Lays somebody who is out cold on a free bit of floor, where no limb is in anything. On the way there the body passes
/// through everything.
/// </summary>
public sealed class LimpBody : Behaviour
{
    /// <summary>Per second: how much of their sprawl the limbs would cover, if nothing slowed them.</summary>
    private const float FlailRate = 6f;

    internal Rigidbody _hips;

    /// <summary>
    /// What stays in line with the hips, where it is from them, and the share of the way there that it makes up in a
    /// step.
    /// </summary>
    internal (Rigidbody Part, Vector3 Place, float Firmness)[] _limbs = [];

    /// <summary>
    /// Where each of those rather lies, and how it is turned, if there is room: nobody out cold lies to attention.
    /// </summary>
    internal (Vector3 Place, Quaternion Turn)[] _sprawl = [];

    /// <summary>
    /// Turns the hips of somebody who stands and faces +Z to how they lie on the floor, with the head towards +Z.
    /// </summary>
    internal Quaternion _lying = Quaternion.Identity;

    private (Vector3 Position, Quaternion Rotation) _hipsAt;
    private (Vector3 Position, Quaternion Rotation) _start;
    private (Vector3 Position, Quaternion Rotation) _bed;
    private float _duration;
    private float _elapsed;

    private bool _isLoose;
    private bool _isSprawling;

    /// <summary>
    /// True when its limbs begin to pass through everything, and false once it lies and is solid again.
    /// </summary>
    public event Action<bool>? OnLoosened;

    public bool IsBeingLaid { get; private set; }

    /// <summary>Where the hips would go, near those feet and rather ahead of them than beside or behind.</summary>
    public (Vector3 Position, Quaternion Rotation)? FindBedFor(Vector3 feet, Vector3 ahead) =>
        SpaceFor(_lying).FindAround(feet, ahead, _hips.Transform.Rotation);

    /// <summary>Lays the body as near as may be to where it is, on the side that it has fallen on.</summary>
    /// <param name="floor">A free spot near it.</param>
    /// <returns>Whether there is room.</returns>
    public bool LayNear(Vector3 floor, float seconds)
    {
        if (
            SpaceFor(SideOf(_hips.Transform.Rotation))
                .FindUnder(floor, _hips.Transform.Position, _hips.Transform.Rotation)
            is not { } bed
        )
            return false;

        LayOn(bed, seconds);
        return true;
    }

    /// <summary>It is solid again when it lies there.</summary>
    public void LayOn((Vector3 Position, Quaternion Rotation) bed, float seconds)
    {
        Loosen();
        Sprawl(ref bed);
        (IsBeingLaid, _start, _bed, _duration, _elapsed) = (true, _hipsAt, bed, seconds, 0f);
        _hips.ExcludedLayers = LayerMask.All;
    }

    /// <summary>Lets the limbs pass through everything, so that <see cref="Stretch"/> can move them.</summary>
    public void Loosen()
    {
        IsBeingLaid = _isSprawling = false;
        _hipsAt = (_hips.Transform.Position, _hips.Transform.Rotation);
        foreach (var (part, _, _) in _limbs)
            part.ExcludedLayers = LayerMask.All;
        SetLoose(true);
    }

    /// <summary>
    /// Takes the limbs along with the hips, and brings them in line. Folded, they would hide the cat's way.
    /// </summary>
    public void Stretch()
    {
        Accompany();
        for (var i = 0; i < _limbs.Length; i++)
        {
            var (position, rotation) = PoseOf(i);
            Straighten(_limbs[i].Part, position, rotation, _limbs[i].Firmness);
        }
    }

    public void FinishLaying()
    {
        if (!IsBeingLaid)
            return;

        for (var i = 0; i < _limbs.Length; i++)
        {
            var part = _limbs[i].Part;
            (part.Position, part.Rotation) = PoseOf(i);
            part.Velocity = part.AngularVelocity = Vector3.Zero;
            part.ExcludedLayers = LayerMask.None;
        }
        _hips.ExcludedLayers = LayerMask.None;
        IsBeingLaid = false;
        SetLoose(false);
    }

    /// <summary>Throws the limbs out, as when somebody begins to fall.</summary>
    public void Flail(float share = 1f)
    {
        for (var i = 0; i < _sprawl.Length; i++)
        {
            _sprawl[i].Turn.ToAngleAxis(out var angle, out var axis);
            _limbs[i].Part.AngularVelocity +=
                _hips.Rotation * axis * (Scalar.DeltaAngle(0f, angle) * Scalar.DegToRad * FlailRate * share);
        }
    }

    protected override void OnPhysicsStep()
    {
        if (!IsBeingLaid)
            return;

        _elapsed += Time.DeltaTime;
        var share = Scalar.SmoothStep(0f, 1f, _elapsed / _duration);
        _hips.Transform.SetPose(
            Vector3.Lerp(_start.Position, _bed.Position, share),
            Quaternion.SlerpClamped(_start.Rotation, _bed.Rotation, share)
        );
        (_hips.Position, _hips.Rotation) = (_hips.Transform.Position, _hips.Transform.Rotation);
        _hips.Velocity = _hips.AngularVelocity = Vector3.Zero;
        Stretch();
        if (share >= 1f)
            FinishLaying();
    }

    private (Vector3 Position, Quaternion Rotation) PoseOf(int limb)
    {
        var (place, turn) = _isSprawling ? _sprawl[limb] : (_limbs[limb].Place, Quaternion.Identity);
        return (_hips.Transform.TransformPoint(place), _hips.Transform.Rotation * turn);
    }

    private void SetLoose(bool isLoose)
    {
        if (isLoose == _isLoose)
            return;

        _isLoose = isLoose;
        OnLoosened?.Invoke(isLoose);
    }

    /// <summary>
    /// Turns and moves the whole body as its hips were, so that no quick turn throws a limb across the view.
    /// </summary>
    private void Accompany()
    {
        var (position, rotation) = (_hips.Transform.Position, _hips.Transform.Rotation);
        var turn = rotation * _hipsAt.Rotation.Inverted;
        foreach (var (part, _, _) in _limbs)
        {
            part.Position = position + turn * (part.Position - _hipsAt.Position);
            part.Rotation = turn * part.Rotation;
        }
        _hipsAt = (position, rotation);
    }

    private void Straighten(Rigidbody part, Vector3 position, Quaternion rotation, float firmness)
    {
        var rate = firmness / Time.DeltaTime;
        (rotation * part.Rotation.Inverted).ToAngleAxis(out var angle, out var axis);
        part.Velocity = (position - part.Position) * rate;
        part.AngularVelocity = axis * (Scalar.DeltaAngle(0f, angle) * Scalar.DegToRad * rate);
    }

    /// <summary>Lets the limbs lie as they like, if they have the room.</summary>
    private void Sprawl(ref (Vector3 Position, Quaternion Rotation) bed)
    {
        if (_sprawl.Length == 0)
            return;
        var side = SideOf(bed.Rotation);
        var shape = new LyingShape(
            Physics,
            _hips,
            _limbs.Zip(_sprawl, (limb, pose) => (limb.Part, pose.Place, pose.Turn)),
            side
        );
        var raised = bed with { Position = bed.Position + Vector3.Up * (shape.Lift - Straight(side).Lift) };
        if (!shape.Fits(raised, mayPushThings: false, out _))
            return;
        (bed, _isSprawling) = (raised, true);
    }

    /// <summary>As <see cref="_lying"/>, for hips that lie on their back or their front.</summary>
    private Quaternion SideOf(Quaternion rotation) =>
        (rotation * _lying.Inverted * Vector3.Up).Y < 0f ? Quaternion.Euler(0f, 0f, 180f) * _lying : _lying;

    private LyingSpace SpaceFor(Quaternion side) => new(Physics, Straight(side));

    /// <param name="side">As <see cref="_lying"/>.</param>
    private LyingShape Straight(Quaternion side) =>
        new(Physics, _hips, _limbs.Select(limb => (limb.Part, limb.Place, Quaternion.Identity)), side);
}
