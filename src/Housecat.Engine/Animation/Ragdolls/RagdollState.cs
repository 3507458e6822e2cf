using Housecat.Engine.Animation.Playback;
using Housecat.Engine.Animation.Skeletons;

namespace Housecat.Engine.Animation.Ragdolls;

/// <summary>A named way of sharing a figure between its animation and physics.</summary>
public sealed record RagdollState(string Name)
{
    /// <summary>Every bone follows the animation, and pushes whatever it meets.</summary>
    public static RagdollState Default { get; } = new("default");

    public static RagdollState Knockout { get; } = new("knockout") { Limp = BoneMask.Of(HumanBone.Hips) };

    /// <summary>Half limp: it stays on its feet, and reels from the waist when pushed.</summary>
    public static RagdollState Splashed { get; } = new("splashed") { Limp = BoneMask.Of(HumanBone.Spine), Muscle = 14 };

    public static RagdollState Deactivated { get; } = new("deactivated") { IsParked = true };

    /// <summary>The bones that physics moves.</summary>
    public BoneMask? Limp { get; init; }

    /// <summary>How briskly limp bones spring back to the animation, in radians a second; 0 is not at all.</summary>
    public float Muscle { get; init; }

    /// <summary>Seconds in which bones that were limp rejoin the animation.</summary>
    public float BlendTime { get; init; } = 0.7f;

    /// <summary>The bodies neither move nor collide.</summary>
    public bool IsParked { get; init; }

    public bool IsKinematic(RagdollBone bone) => Limp?.Includes(bone.Animated) != true;
}
