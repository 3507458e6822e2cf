using Housecat.Engine.Animation.Ragdolls;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Physics;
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

    internal LimpBody _limpBody;

    private float _fallenFor;
    private float _judgedAt;

    protected override void OnPhysicsStep()
    {
        if (!IsFallen)
            return;

        _fallenFor += Time.DeltaTime;
        if (_fallenFor < ShortestFall || _limpBody.IsBeingLaid || IsHeld())
            return;

        if (_fallenFor < _judgedAt || !HasComeDown())
            return;

        _judgedAt = _fallenFor + JudgingInterval;
        if (LiesFlat() && !IsInAnything())
            return;

        _judgedAt = _fallenFor * Patience;
        _limpBody.LayNear(OpenFloorBy(pelvisBone.Position), LayingTime);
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
