/*
 * Turns a handful of body measures into the rest positions of a full skeleton. ToSkeleton works
 * out joints in the figure's space, with the ground at zero height, and chains them on from
 * Skeleton.Empty. Only the right side, at positive X, is written out; WithPair mirrors it to the
 * left.
 */
using Housecat.Engine.Maths;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Engine.Animation.Skeletons;

/// <summary>The measures of a person standing with the arms down, in metres.</summary>
public sealed record HumanProportions
{
    public float HipHeight { get; init; } = 0.8f;
    public float HipWidth { get; init; } = 0.2f;
    public float AnkleHeight { get; init; } = 0.08f;

    /// <summary>From the ankle to the ball of the foot.</summary>
    public float FootLength { get; init; } = 0.13f;
    public float ShoulderHeight { get; init; } = 1.27f;
    public float ShoulderWidth { get; init; } = 0.42f;

    /// <summary>From the shoulder to the wrist.</summary>
    public float ArmLength { get; init; } = 0.5f;

    /// <summary>How far the wrists hang outside the shoulders, to clear the body.</summary>
    public float ArmSpread { get; init; } = 0.08f;

    /// <summary>From the wrist to the knuckles.</summary>
    public float PalmLength { get; init; } = 0.085f;
    public float NeckLength { get; init; } = 0.08f;
    /// <summary>
    /// Scales the eye, lid and jaw offsets from the head joint; the joint's own height does not
    /// depend on it.
    /// </summary>
    public float HeadSize { get; init; } = 0.32f;

    public Skeleton ToSkeleton()
    {
        // With the defaults this is 0.47, which puts the hips at 0.847, above the leg joints at
        // 0.8.
        var trunk = ShoulderHeight - HipHeight;
        var head = new Vector3(0, ShoulderHeight + 0.03f + NeckLength, 0);
        var shoulder = new Vector3(ShoulderWidth / 2, ShoulderHeight - 0.02f, 0);
        // Normalising keeps the wrist exactly ArmLength from the shoulder whatever the spread: by
        // default it hangs about 0.079 out and 0.494 down.
        var arm = Vector3.Normalize(new Vector3(ArmSpread, -ArmLength, 0)) * ArmLength;
        var wrist = shoulder + arm;
        var side = HipWidth / 2;
        var eye = head + new Vector3(0.18f, 0.5f, 0.36f) * HeadSize;
        // A parent must be added before its children, or IndexOf throws. The knee rests 0.02
        // forward, a bend whose sine is about 0.11, so LimbBend.Solve can read the fold from the
        // resting joints; the elbow lies on a straight line and needs the limb's Bend.
        return Skeleton
            .Empty.With(Hips, null, new(0, HipHeight + 0.1f * trunk, 0))
            .With(Spine, Hips, new(0, HipHeight + 0.3f * trunk, 0))
            .With(Chest, Spine, new(0, HipHeight + 0.62f * trunk, 0))
            .With(Neck, Chest, new(0, ShoulderHeight + 0.03f, 0))
            .With(Head, Neck, head)
            .With(Jaw, Head, head + new Vector3(0, 0.2f, 0.1f) * HeadSize)
            .WithPair(RightEye, Head, eye)
            .WithPair(RightUpperLid, Head, eye)
            .WithPair(RightLowerLid, Head, eye)
            .WithPair(RightUpperArm, Chest, shoulder)
            .WithPair(RightLowerArm, RightUpperArm, shoulder + arm * 0.52f)
            .WithPair(RightHand, RightLowerArm, wrist)
            .WithPair(RightFingers, RightHand, wrist + Vector3.Down * PalmLength)
            .WithPair(RightFingertips, RightFingers, wrist + Vector3.Down * (1.49f * PalmLength))
            .WithPair(RightThumb, RightHand, wrist + new Vector3(-0.1f, -0.2f, 0.26f) * PalmLength)
            .WithPair(RightThumbtip, RightThumb, wrist + new Vector3(-0.19f, -0.59f, 0.56f) * PalmLength)
            .WithPair(RightUpperLeg, Hips, new(side, HipHeight, 0))
            .WithPair(RightLowerLeg, RightUpperLeg, new(side, (HipHeight + AnkleHeight) / 2, 0.02f))
            .WithPair(RightFoot, RightLowerLeg, new(side, AnkleHeight, 0))
            .WithPair(RightToes, RightFoot, new(side, AnkleHeight / 4, FootLength));
    }
}
