using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;

namespace Housecat.Game.Characters.Dog.Legs;

/// <summary>The settings of one leg's footing, and where it is held.</summary>
public sealed class PinnedLeg(LimbGoal goal, string bone, float toeCoef)
{
    internal bool On = true;

    /// <summary>Null leaves the toe to the animation.</summary>
    internal Transform? ToeBone;

    /// <summary>How firmly the toe is held, 0 to 1.</summary>
    internal float ToeCoef = toeCoef;

    internal PinnedPose Paw;
    internal PinnedPose Toe;

    public LimbGoal Goal => goal;
    public string Bone => bone;
    public bool IsFront => goal is LimbGoal.LeftHand or LimbGoal.RightHand;

    internal BoneCorrection? ToeCorrection => field ??= ToeBone is null ? null : new(ToeBone);
}
