/*
 * Gives skeletons and limbs one spelling for each bone, because Skeleton.IndexOf finds a bone by
 * exact string match. Each constant's value is its own identifier, so renaming one also changes
 * the string that has to match. Opposite swaps the side within a name, and Skeleton's WithPair and
 * MovingPair use it to reach the mirror bone. A name without a side comes back unchanged, so
 * RightUpperLeg under Hips gets a mirror LeftUpperLeg that is also under Hips.
 */
namespace Housecat.Engine.Animation.Skeletons;

/// <summary>The bone names that gaits and rigs look for. A four-legged figure's arms are its front legs.</summary>
public static class HumanBone
{
    public const string Hips = nameof(Hips);
    public const string Spine = nameof(Spine);
    public const string Chest = nameof(Chest);
    public const string Neck = nameof(Neck);
    public const string Head = nameof(Head);
    public const string Jaw = nameof(Jaw);
    public const string LeftEye = nameof(LeftEye);
    public const string RightEye = nameof(RightEye);
    /// <summary>
    /// HumanProportions rests both lids at the eye's own position, so a lid turns about the same
    /// point as the eye.
    /// </summary>
    public const string LeftUpperLid = nameof(LeftUpperLid);
    public const string LeftLowerLid = nameof(LeftLowerLid);
    public const string RightUpperLid = nameof(RightUpperLid);
    public const string RightLowerLid = nameof(RightLowerLid);
    public const string LeftUpperArm = nameof(LeftUpperArm);
    public const string LeftLowerArm = nameof(LeftLowerArm);
    /// <summary>
    /// Ends the arm in Limb, as LeftFoot ends the leg, so LimbGoal can place it.
    /// </summary>
    public const string LeftHand = nameof(LeftHand);
    public const string LeftFingers = nameof(LeftFingers);
    public const string LeftFingertips = nameof(LeftFingertips);
    public const string LeftThumb = nameof(LeftThumb);
    public const string LeftThumbtip = nameof(LeftThumbtip);
    public const string RightUpperArm = nameof(RightUpperArm);
    public const string RightLowerArm = nameof(RightLowerArm);
    public const string RightHand = nameof(RightHand);
    public const string RightFingers = nameof(RightFingers);
    public const string RightFingertips = nameof(RightFingertips);
    public const string RightThumb = nameof(RightThumb);
    public const string RightThumbtip = nameof(RightThumbtip);
    public const string LeftUpperLeg = nameof(LeftUpperLeg);
    public const string LeftLowerLeg = nameof(LeftLowerLeg);
    public const string LeftFoot = nameof(LeftFoot);
    public const string LeftToes = nameof(LeftToes);
    public const string RightUpperLeg = nameof(RightUpperLeg);
    public const string RightLowerLeg = nameof(RightLowerLeg);
    public const string RightFoot = nameof(RightFoot);
    public const string RightToes = nameof(RightToes);

    /// <summary>The name on the other side of the body, for any name with "Left" or "Right" in it.</summary>
    public static string Opposite(string name) =>
        name.Contains("Left", StringComparison.Ordinal) ? name.Replace("Left", "Right") : name.Replace("Right", "Left");
}
