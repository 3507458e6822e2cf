using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Ragdolls;

/// <summary>Gives a figure at rest its physical bones.</summary>
public static class RagdollBuilder
{
    /// <summary>
    /// Metres a second. A harder push than this would tear the joints and carry a limb through a wall.
    /// </summary>
    private const float TopSpeed = 10;

    /// <summary>Radians a second.</summary>
    private const float TopSpin = 20;
    private const float AngularDrag = 2;

    /// <inheritdoc cref="Build(SceneObject, SceneObject, IEnumerable{RagdollPart}, float)"/>
    public static RagdollMixer Build(SceneObject parent, SceneObject figure, Skeleton skeleton, float mass) =>
        Build(parent, figure, RagdollParts.Of(skeleton), mass);

    /// <param name="parent">
    /// Where the ragdoll goes. It must stand still while the figure moves, or it drags the bodies along.
    /// </param>
    /// <param name="mass">Of the whole figure, in kilograms.</param>
    public static RagdollMixer Build(SceneObject parent, SceneObject figure, IEnumerable<RagdollPart> parts, float mass)
    {
        var holder = new SceneObject("Ragdoll", parent);
        holder.SetActive(false);
        var all = parts.ToArray();
        var massUnit = mass / all.Sum(part => part.Mass);
        var bones = new List<RagdollBone>();
        foreach (var part in all)
        {
            var bone = AddBone(holder, figure, part, part.Mass * massUnit);
            bone.Parent = bones.FindLast(other => bone.Animated.IsWithin(other.Animated));
            if (bone.Parent is not null)
                AddJoint(bone, bone.Parent, part);
            bones.Add(bone);
        }
        var mixer = holder.Add(new RagdollMixer { Bones = [.. bones] });
        holder.SetActive(true);
        return mixer;
    }

    private static RagdollBone AddBone(SceneObject holder, SceneObject figure, RagdollPart part, float mass)
    {
        var animated =
            figure.FindNamed(part.Bone)?.Transform
            ?? throw new ArgumentException($"{figure} has no bone \"{part.Bone}\".");
        var physical = new SceneObject(part.Bone, holder) { Layer = figure.Layer };
        physical.Transform.SetPose(animated.Position, animated.Rotation);
        physical.Transform.SetLossyScale(animated.LossyScale);
        physical.Add(
            new Rigidbody
            {
                Mass = mass,
                IsKinematic = true,
                AngularDrag = AngularDrag,
                MaxVelocity = TopSpeed,
                MaxAngularVelocity = TopSpin,
            }
        );

        var centre = animated.InverseTransformPoint(figure.Transform.TransformPoint(part.Centre));
        if (part.IsBox)
            physical.Add(new BoxCollider { Centre = centre, Size = part.Size });
        else
            physical.Add(
                new CapsuleCollider
                {
                    Centre = centre,
                    Radius = part.Size.X / 2,
                    Height = part.Size.Y,
                }
            );
        return physical.Add(new RagdollBone { Animated = animated });
    }

    private static void AddJoint(RagdollBone bone, RagdollBone parent, RagdollPart part) =>
        bone.SceneObject.Add(
            new SixAxisJoint
            {
                ConnectedBody = parent.Body,
                LinearMotion = AxisMotion.Locked,
                AngularMotion = AxisMotion.Limited,

                // The joint measures the parent from the child, so the angles are the other way round.
                AngularXLimits = new JointLimits(-part.Bend.Max, -part.Bend.Min),
                AngularYLimit = part.Turn,
                AngularZLimit = part.Tilt,
                UsesSlerpDrive = true,
            }
        );
}
