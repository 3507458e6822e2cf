/*
 * Builds a four-legged skeleton from a few body measures. ToSkeleton derives the joint heights and
 * offsets, hangs the spine, head and legs from the hips, and then adds the tail bone by bone.
 * Positions share one space, with the ground at height zero, the head towards +Z and the origin
 * midway between hips and shoulders, so a child's position isn't relative to its parent.
 */
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Engine.Animation.Skeletons;

/// <summary>The measures of a four-legged animal, in metres. The defaults are a dog's.</summary>
public sealed record AnimalProportions
{
    /// <summary>The height of the hip and shoulder joints.</summary>
    public float LegHeight { get; init; } = 0.4f;

    /// <summary>From the hips to the shoulders.</summary>
    public float BodyLength { get; init; } = 0.5f;

    /// <summary>Between the left and the right legs.</summary>
    public float Width { get; init; } = 0.18f;
    public float NeckLength { get; init; } = 0.16f;
    public float HeadSize { get; init; } = 0.22f;
    public float TailLength { get; init; } = 0.3f;
    public int TailBones { get; init; } = 3;

    /// <summary>The tail's bones are "Tail1", "Tail2" and so on, from the hips.</summary>
    public static string Tail(int number) => $"Tail{number}";

    public Skeleton ToSkeleton()
    {
        // The spine runs 12% above the leg joints: 0.448 over 0.4 by default.
        var (half, side, back) = (BodyLength / 2, Width / 2, LegHeight * 1.12f);
        var (ankle, bend) = (LegHeight * 0.12f, LegHeight * 0.14f);
        // Halfway between ankle and leg joint, 0.224 by default. The bend then puts elbows 0.056
        // behind the straight line of the leg and hind knees as far in front.
        var knee = (LegHeight + ankle) / 2;
        var neck = new Vector3(0, back * 1.06f, half * 1.15f);
        var head = neck + Vector3.Normalize(new Vector3(0, 1, 1)) * NeckLength;
        var skeleton = Skeleton
            .Empty.OnFourLegs()
            .With(Hips, null, new(0, back, -half))
            .With(Spine, Hips, new(0, back, -half * 0.3f))
            .With(Chest, Spine, new(0, back, half * 0.5f))
            .With(Neck, Chest, neck)
            .With(Head, Neck, head)
            .With(Jaw, Head, head + new Vector3(0, -0.15f, 0.3f) * HeadSize)
            .WithPair(RightEye, Head, head + new Vector3(0.2f, 0.2f, 0.5f) * HeadSize)
            .WithPair(RightUpperArm, Chest, new(side, LegHeight, half))
            .WithPair(RightLowerArm, RightUpperArm, new(side, knee, half - bend))
            .WithPair(RightHand, RightLowerArm, new(side, ankle, half))
            .WithPair(RightFingers, RightHand, new(side, ankle / 3, half + ankle))
            .WithPair(RightUpperLeg, Hips, new(side, LegHeight, -half))
            .WithPair(RightLowerLeg, RightUpperLeg, new(side, knee, bend - half))
            .WithPair(RightFoot, RightLowerLeg, new(side, ankle, -half))
            .WithPair(RightToes, RightFoot, new(side, ankle / 3, ankle - half));
        for (var i = 0; i < TailBones; i++)
        {
            // The default tail bones start at -0.3125, -0.4125 and -0.5125, so the last one begins
            // a step short of the full length. With no tail bones the loop never gets to this
            // division.
            var position = new Vector3(0, back * 1.05f, -half * 1.25f - TailLength * i / TailBones);
            skeleton = skeleton.With(Tail(i + 1), i == 0 ? Hips : Tail(i), position);
        }
        return skeleton;
    }
}
