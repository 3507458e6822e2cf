using Housecat.Engine.Maths;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Engine.Animation.Skeletons;

/// <summary>Three bones that end in a hand or a foot.</summary>
/// <param name="Bend">Where the elbow or knee points, in the upper bone's space.</param>
public sealed record Limb(string Upper, string Lower, string End, Vector3 Bend)
{
    private static readonly Limb[] Standard =
    [
        new(LeftUpperLeg, LeftLowerLeg, LeftFoot, Vector3.Forward),
        new(RightUpperLeg, RightLowerLeg, RightFoot, Vector3.Forward),
        new(LeftUpperArm, LeftLowerArm, LeftHand, Vector3.Back),
        new(RightUpperArm, RightLowerArm, RightHand, Vector3.Back),
    ];

    /// <summary>In the order of <see cref="LimbGoal"/>.</summary>
    public static IReadOnlyList<Limb> All => Standard;

    public static Limb Of(LimbGoal goal) => Standard[(int)goal];
}
