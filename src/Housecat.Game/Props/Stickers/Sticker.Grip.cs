/*
 * Finds a surface by casting short rays between two feelers, and ties the sticker's articulation
 * body to it with a joint. OnPhysicsStep passes what FeelForSurface finds to Grip, while Press
 * calls Grip with the machine's own hit. Grip puts a kinematic holder on the surface and the joint
 * on that holder, and Stick later makes the holder the sticker's parent. UnJoint undoes a grip
 * that has not yet become permanent.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.Stickers;

// Feeling for a surface, and holding on to it by a joint.
public sealed partial class Sticker
{
    private const float DelayAfterLettingGo = 0.4f;

    /// <summary>The feelers are spread between these two, and look along their +Z.</summary>
    internal Transform detectFrom;
    internal Transform detectTo;

    [SetByContent]
    internal int detectPointsCount = 5;

    /// <summary>Metres.</summary>
    [SetByContent]
    internal float detectRange = 0.03f;
    internal LayerMask jointDetectionLayer;
    internal float xDriveSpring = 100000;
    internal float yDriveSpring = 100000;
    internal float zDriveSpring = 100000;
    internal float xDriveDamp = 100;
    internal float yDriveDamp = 100;
    internal float zDriveDamp = 100;

    private SceneObject? connectJointObj;
    private RaycastHit stickeredHit;
    private Vector3 _localNormal;

    public SixAxisJoint? ConnectJoint { get; private set; }

    /// <summary>
    /// The delay keeps OnPhysicsStep from gripping the same surface again at once. Only the
    /// stiffness goes back to its default; the slide's limits and target stay as Grip left them.
    /// </summary>
    public void UnJoint()
    {
        (stickDelay, IsJointed, stickeredHit) = (DelayAfterLettingGo, false, default);
        DropJoint();
        ArticulationBody.XDrive = ArticulationBody.XDrive with { Stiffness = articulationStiffnessDefault };
    }

    private bool FeelForSurface(out RaycastHit hit)
    {
        for (var i = 0; i < detectPointsCount; i++)
        {
            // Five points give 0, 0.25, 0.5, 0.75 and 1. A single point gives 0 / 1 = 0, so it
            // feels from detectFrom with no division by zero.
            var along = i / MathF.Max(detectPointsCount - 1, 1);
            var from = Vector3.Lerp(detectFrom.Position, detectTo.Position, along);
            var way = Quaternion.Slerp(detectFrom.Rotation, detectTo.Rotation, along) * Vector3.Forward;
            // A hit on a sticker does not count, and the next feeler is tried.
            if (
                Physics.Raycast(from, way, out hit, detectRange, jointDetectionLayer, QueryTriggers.Ignore)
                && hit.Collider.GetInParent<Sticker>() is null
            )
                return true;
        }
        hit = default;
        return false;
    }

    private void Grip(RaycastHit hit, Quaternion facing)
    {
        (IsJointed, stickeredHit) = (true, hit);
        // The holder is a child of the surface and can be destroyed with it, so it is made anew
        // only when it is gone.
        if (!connectJointObj.IsAlive())
        {
            connectJointObj = new SceneObject($"{SceneObject.Name} joint to {hit.Transform.SceneObject.Name}");
            connectJointObj.Add(new Rigidbody { IsKinematic = true });
            connectJointObj.Add<SeparateRigidbodyTag>();
        }

        var holder = connectJointObj.Transform;
        holder.SetParent(hit.Transform);
        holder.SetPose(hit.Point, facing);
        holder.SetLossyScale(Vector3.One);
        // Kept relative to the holder, so that LieFlat can still find the outward direction after
        // the surface has turned. This needs the pose set above.
        _localNormal = holder.InverseTransformDirection(hit.Normal);
        var (x, y, z) = (
            new JointDrive(xDriveSpring, xDriveDamp),
            new JointDrive(yDriveSpring, yDriveDamp),
            new JointDrive(zDriveSpring, zDriveDamp)
        );
        ConnectJoint = connectJointObj.Add(
            new SixAxisJoint
            {
                LinearMotion = AxisMotion.Limited,
                AngularMotion = AxisMotion.Free,
                XDrive = x,
                YDrive = y,
                ZDrive = z,
                AngularXDrive = x,
                AngularYZDrive = y,
                SlerpDrive = z,
                ConnectedBody = ArticulationBody,
            }
        );
        SetSlide(articulationStiffnessJointed, defaultLimit);
        OnJointed?.Invoke();
    }

    private void DropJoint()
    {
        // Only the joint goes. The holder stays, because a stuck sticker hangs from it.
        if (ConnectJoint.IsAlive())
            ConnectJoint.DestroyNow();
        ConnectJoint = null;
    }
}
