using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

// Coming down to the floor. Chairs and bins stand firm, so nobody is to hang over one as over a trestle, nor to stay on his
// head and feet.
public sealed partial class ActorRagdoll
{
    /// <summary>Metres above the lowest part of the body, from which on a thing holds it up.</summary>
    private const float TrestleHeight = 0.15f;

    /// <summary>Metres above the lowest part of the body, where nobody's hips are who lies or sits.</summary>
    private const float RaisedHips = 0.3f;

    /// <summary>Metres. Whoever has the hips on something wider, such as a sofa, may lie there.</summary>
    private const float NarrowestBed = 0.6f;

    /// <summary>Metres a second, and how much of that is gained in a step.</summary>
    private const float SlidingSpeed = 0.8f;
    private const float SlidingGain = 0.2f;

    /// <summary>Seconds that a plain fall takes.</summary>
    private const float FallingTime = 1.2f;

    /// <summary>Seconds after which it tries another side, and after which it stays.</summary>
    private const float SlidingTime = 1f;
    private const float LongestSlide = 4f * SlidingTime;

    /// <summary>Seconds in which it gets clear of what stands in its skirt.</summary>
    private const float UntanglingTime = 8f;

    /// <summary>Metres from the legs' middle to the cloth of a skirt.</summary>
    private const float SkirtRadius = 0.18f;

    /// <summary>Metres: of a piece of furniture.</summary>
    private const float ThickestLeg = 0.15f;

    /// <summary>Of somebody who wears a skirt.</summary>
    internal (Transform Left, Transform Right)? skirtedKnees;

    private readonly List<Collider> _inSkirt = [];
    private Vector3? _trestle;
    private bool _isBedded;
    private Vector3 _slide;
    private float _fallenFor;
    private float _slidingFor;

    protected override void OnPhysicsStep()
    {
        if (!IsFallen)
            return;
        _fallenFor += Time.DeltaTime;
        var (trestle, isBedded) = (_trestle, _isBedded);
        (_trestle, _isBedded) = (null, false);
        if (_fallenFor < FallingTime || _slidingFor > LongestSlide || isBedded || IsHeld())
            return;
        var isHigh = ragdollMixer.Bones[0].Body.WorldCentreOfMass.Y - LowestPoint() > RaisedHips;
        if (trestle is null && !isHigh && !IsSkirtPierced())
            return;

        if (_slidingFor == 0f)
            _slide = trestle is not null || isHigh ? WayDown(trestle) : Headwards();
        var turns = (int)(_slidingFor / SlidingTime);
        _slidingFor += Time.DeltaTime;
        Slide(Quaternion.Euler(0f, turns * 90f, 0f) * _slide, isTipping: trestle is null && isHigh);
    }

    /// <summary>Somebody who is to tip over keeps his feet and his head where they are.</summary>
    private void Slide(Vector3 way, bool isTipping)
    {
        var lowest = isTipping ? LowestPoint() + RaisedHips : float.MinValue;
        foreach (var bone in ragdollMixer.Bones)
        {
            if (bone.Body.WorldCentreOfMass.Y < lowest)
                continue;
            var missing = SlidingSpeed - Vector3.Dot(bone.Body.Velocity, way);
            bone.Body.AddForce(way * Math.Clamp(missing, 0f, SlidingGain), ForceMode.VelocityChange);
        }
    }

    private void NoteSupport(ActorBodySensor part, Collision touch)
    {
        if (!IsFallen || touch.Normal.Y < 0.5f || touch.Rigidbody is { IsKinematic: false })
            return;
        if (touch.Point.Y - LowestPoint() < TrestleHeight)
            return;
        var size = touch.Collider.Bounds.Size;
        var isWide = MathF.Min(size.X, size.Z) >= NarrowestBed;
        _isBedded |= isWide && part == sensors[0];
        _trestle = isWide ? touch.Point : touch.Transform.Position;
    }

    /// <summary>Cloth passes through the leg of a chair, which then stands in the skirt until that is drawn off it.</summary>
    private bool IsSkirtPierced()
    {
        if (skirtedKnees is not { } knees || _fallenFor > UntanglingTime)
            return false;
        var knee = (knees.Left.Position + knees.Right.Position) / 2f;
        var hip = (leftLegBone.Position + rightLegBone.Position) / 2f;
        return IsPierced(knee) || IsPierced((knee + hip) / 2f);
    }

    private bool IsPierced(Vector3 middle)
    {
        Physics.OverlapSphere(middle, SkirtRadius, _inSkirt, GameLayers.Scenery, QueryTriggers.Ignore);
        foreach (var solid in _inSkirt)
        {
            var (centre, size) = (solid.Bounds.Centre, solid.Bounds.Size);
            if (MathF.Max(size.X, size.Z) < ThickestLeg && centre.Y + size.Y / 2f > middle.Y)
                return true;
        }
        return false;
    }

    private Vector3 Headwards() =>
        (spineBone.Position - (leftLegBone.Position + rightLegBone.Position) / 2f).WithY(0f).Normalized;

    private float LowestPoint()
    {
        var lowest = float.MaxValue;
        foreach (var bone in ragdollMixer.Bones)
            lowest = MathF.Min(lowest, bone.Body.WorldCentreOfMass.Y);
        return lowest;
    }

    /// <summary>Off a thing on the side where more of the body is; otherwise over onto its side.</summary>
    private Vector3 WayDown(Vector3? trestle)
    {
        var (middle, mass) = (Vector3.Zero, 0f);
        foreach (var bone in ragdollMixer.Bones)
            (middle, mass) = (middle + bone.Body.Mass * bone.Body.WorldCentreOfMass, mass + bone.Body.Mass);
        var off = trestle is { } thing ? (middle / mass - thing).WithY(0f) : Vector3.Zero;
        return off.Length() > 0.05f ? off.Normalized : pelvisBone.Right.WithY(0f).Normalized;
    }

    private bool IsHeld()
    {
        foreach (var marker in surfaceMarkers)
        {
            if (marker.IsGrabbed)
                return true;
        }
        return false;
    }
}
