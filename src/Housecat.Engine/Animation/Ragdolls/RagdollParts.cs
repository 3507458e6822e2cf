/*
 * Derives the bodies of a ragdoll from a skeleton's joint positions: boxes for the trunk and feet,
 * a ball for the skull and capsules for the limbs. Of builds the left limbs and mirrors them to
 * get the right. Parents come out before their children, because RagdollBuilder looks for a part's
 * parent only among the bones it has already added.
 */
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Engine.Animation.Ragdolls;

/// <summary>The usual bodies of a person or an animal.</summary>
public static class RagdollParts
{
    /// <param name="girth">Multiplies the thickness of the trunk and the limbs.</param>
    public static IEnumerable<RagdollPart> Of(Skeleton skeleton, float girth = 1)
    {
        var thickness = skeleton[LeftUpperLeg].Y * 0.17f * girth;
        var left = LeftLimbs(skeleton, thickness).ToArray();
        // Only the name and the sign of X change. Bend is about X, and Turn and Tilt are the same
        // either way, so the limits suit both sides.
        var right = left.Select(part =>
            part with
            {
                Bone = Opposite(part.Bone),
                Centre = part.Centre.WithX(-part.Centre.X),
            }
        );
        return [.. Trunk(skeleton, girth), Skull(skeleton), .. left, .. right];
    }

    private static IEnumerable<RagdollPart> Trunk(Skeleton skeleton, float girth)
    {
        var width = Vector3.Distance(skeleton[LeftUpperArm], skeleton[RightUpperArm]) * girth;
        // The zero lies on the axis that Slice fills with its length. Shoulders 0.4 apart at girth
        // 1 give an upright trunk 0.32 wide and 0.22 deep.
        var section = skeleton.IsFourLegged ? new Vector3(1.2f, 1.2f, 0) * width : new Vector3(0.8f, 0, 0.55f) * width;
        var along = skeleton.IsFourLegged ? Vector3.Forward : Vector3.Up;
        // The hip box starts below its joint, or behind it on four legs: by 0.112 for a section
        // 0.32 wide.
        var rump = skeleton[Hips] - along * section.X * 0.35f;
        return [Slice(Hips, rump, Spine), Slice(Spine, skeleton[Spine], Chest), Slice(Chest, skeleton[Chest], Neck)];

        RagdollPart Slice(string bone, Vector3 from, string to) =>
            new(bone, (from + skeleton[to]) / 2, section + along * Vector3.Distance(from, skeleton[to]), 14)
            {
                IsBox = true,
                Bend = (-15, 25),
                Turn = 15,
                Tilt = 15,
            };
    }

    /// <summary>The eyes lie near the surface of the head, a little in front of its middle.</summary>
    private static RagdollPart Skull(Skeleton skeleton)
    {
        var (joint, eye) = (skeleton[Head], skeleton[RightEye]);
        var centre = skeleton.IsFourLegged ? Vector3.Lerp(joint, eye.WithX(0), 0.5f) : joint.WithY(eye.Y);
        // This is a diameter: an eye 0.08 from the centre of an upright head gives 0.192, which
        // puts the eye just inside. Equal sides make the capsule a ball.
        var size = Vector3.Distance(centre, eye) * (skeleton.IsFourLegged ? 2.8f : 2.4f);
        return new RagdollPart(Head, centre, new Vector3(size), 8)
        {
            Bend = (-35, 40),
            Turn = 50,
            Tilt = 25,
        };
    }

    private static IEnumerable<RagdollPart> LeftLimbs(Skeleton skeleton, float thickness)
    {
        var arm = thickness * (skeleton.IsFourLegged ? 1 : 0.75f);
        var fingers = skeleton.IsFourLegged ? LeftHand : LeftFingers;
        var (ankle, toes) = (skeleton[LeftFoot], skeleton[LeftToes]);
        // The foot's centre is set at half this height, so the box stands on Y = 0. An ankle at
        // 0.08 makes it 0.12 high.
        var sole = new Vector3(thickness * 0.7f, ankle.Y * 1.5f, (toes.Z - ankle.Z) * 1.8f);
        return
        [
            Segment(LeftUpperArm, LeftLowerArm, arm, 4) with
            {
                Bend = (-130, 50),
                Turn = 40,
                Tilt = skeleton.IsFourLegged ? 35 : 80,
            },
            Segment(LeftLowerArm, fingers, arm, 3) with
            {
                Bend = (-125, 5),
            },
            Segment(LeftUpperLeg, LeftLowerLeg, thickness, 8) with
            {
                Bend = (-95, 25),
                Turn = 25,
                Tilt = 35,
            },
            Segment(LeftLowerLeg, LeftFoot, thickness * 0.8f, 5) with
            {
                Bend = (-5, 115),
            },
            new(LeftFoot, ((ankle + toes) / 2).WithY(sole.Y / 2), sole, 2.5f) { IsBox = true, Bend = (-30, 40) },
        ];

        // Y carries the length, which RagdollBuilder takes as the capsule's height. A bone 0.4
        // long and 0.16 across gets 0.48, so it passes each joint by 0.04 and overlaps its
        // neighbour.
        RagdollPart Segment(string bone, string end, float across, float mass) =>
            new(
                bone,
                (skeleton[bone] + skeleton[end]) / 2,
                new(across, Vector3.Distance(skeleton[bone], skeleton[end]) + across / 2, across),
                mass
            );
    }
}
