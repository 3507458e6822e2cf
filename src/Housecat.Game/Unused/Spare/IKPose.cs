/*
 * Holds a pose as plain data: a root, its curve, the bones, and effectors that each point to a
 * bone by its index in data. Record equality compares the two arrays by reference, so poses with
 * equal contents in separate arrays are unequal.
 */
using Housecat.Engine.Maths;

namespace Housecat.Game.Unused.Spare;

/// <summary>A recorded pose of a human body.</summary>
public sealed record IKPose(
    string animationPoseName,
    Vector3 rootPosition,
    Quaternion rootRotation,
    Curve rootCurve,
    IKPose.BoneData[] data,
    IKPose.IKEffectorData[] effectorsData
)
{
    public enum Effector
    {
        Body,
        LeftHand,
        RightHand,
        LeftFoot,
        RightFoot,
    }

    public readonly record struct BoneData(string humanName, Vector3 position, Quaternion rotation, Vector3 scale);

    /// <param name="targetBoneIndex">Into the pose's bones.</param>
    public sealed record IKEffectorData(
        Effector effector,
        int targetBoneIndex,
        Curve positionCurve,
        Curve rotationCurve
    );
}
