using Housecat.Engine.Animation.Ragdolls;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

// Coming down to the floor. Furniture stands firm, so nobody is to hang over it or lean on it, nor to kneel.
public sealed partial class ActorRagdoll
{
    /// <summary>Seconds that a plain fall takes at least, and at most.</summary>
    private const float ShortestFall = 0.8f;
    private const float LongestFall = 1.3f;

    /// <summary>Metres a second, of somebody who isn't falling any more.</summary>
    private const float RestingSpeed = 0.5f;

    /// <summary>Seconds from where he ended up to where he can lie.</summary>
    private const float LayingTime = 0.35f;

    /// <summary>Seconds.</summary>
    private const float JudgingInterval = 0.1f;

    /// <summary>Each try is only made after that many times the time that he had been down before the last.</summary>
    private const float Patience = 1.5f;

    /// <summary>
    /// Metres from the ground to the underside of the trunk, as with an arm under it or across a kerb.
    /// </summary>
    private const float HighestTrunk = 0.12f;

    /// <summary>Metres from the ground to the underside of the head or a limb.</summary>
    private const float HighestLimb = 0.25f;

    /// <summary>Metres a second, and how much of that is gained in a step.</summary>
    private const float SlidingSpeed = 0.8f;
    private const float SlidingGain = 0.2f;

    /// <summary>Seconds in which it gets clear of what stands in its skirt.</summary>
    private const float UntanglingTime = 8f;

    /// <summary>Metres from the legs' middle to the cloth of a skirt.</summary>
    private const float SkirtRadius = 0.18f;

    /// <summary>Metres: of a piece of furniture.</summary>
    private const float ThickestLeg = 0.15f;

    /// <summary>Of somebody who wears a skirt.</summary>
    internal (Transform Left, Transform Right)? skirtedKnees;

    internal LimpBody limpBody;

    private readonly List<Collider> _inSkirt = [];
    private float _fallenFor;
    private float _judgedAt;

    protected override void OnPhysicsStep()
    {
        if (!IsFallen)
            return;

        _fallenFor += Time.DeltaTime;
        if (_fallenFor < ShortestFall || limpBody.IsBeingLaid || IsHeld())
            return;

        if (_fallenFor >= _judgedAt && HasComeDown())
        {
            _judgedAt = _fallenFor + JudgingInterval;
            if (!LiesFlat() || IsInAnything())
            {
                _judgedAt = _fallenFor * Patience;
                limpBody.LayNear(OpenFloorBy(pelvisBone.Position), LayingTime);
                return;
            }
        }
        if (IsSkirtPierced())
            Slide(Headwards());
    }

    private bool HasComeDown()
    {
        var speed = ragdollMixer.Bones[0].Body.Velocity.Length();
        return speed < (_fallenFor < LongestFall ? RestingSpeed : RestingSpeed * 4f);
    }

    private bool LiesFlat()
    {
        var ground = float.MaxValue;
        foreach (var bone in ragdollMixer.Bones)
            ground = MathF.Min(ground, UndersideOf(bone));
        foreach (var bone in ragdollMixer.Bones)
        {
            var isTrunk = bone.Name is HumanBone.Hips or HumanBone.Spine or HumanBone.Chest;
            if (UndersideOf(bone) - ground > (isTrunk ? HighestTrunk : HighestLimb))
                return false;
        }
        return true;
    }

    /// <summary>As when he was felled with the head in a door.</summary>
    private bool IsInAnything()
    {
        foreach (var bone in ragdollMixer.Bones)
        {
            var size = bone.Require<Collider>().Bounds.Size;
            var core = MathF.Min(size.Y, MathF.Min(size.X, size.Z)) / 4f;
            if (Physics.CheckSphere(bone.Body.WorldCentreOfMass, core, GameLayers.Scenery, QueryTriggers.Ignore))
                return true;
        }
        return false;
    }

    private static float UndersideOf(RagdollBone bone)
    {
        var bounds = bone.Require<Collider>().Bounds;
        return bounds.Centre.Y - bounds.Size.Y / 2f;
    }

    private void Slide(Vector3 way)
    {
        foreach (var bone in ragdollMixer.Bones)
        {
            var missing = SlidingSpeed - Vector3.Dot(bone.Body.Velocity, way);
            bone.Body.AddForce(way * Math.Clamp(missing, 0f, SlidingGain), ForceMode.VelocityChange);
        }
    }

    /// <summary>
    /// Cloth passes through the leg of a chair, which then stands in the skirt until that is drawn off it.
    /// </summary>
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
