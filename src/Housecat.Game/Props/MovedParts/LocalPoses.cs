using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.MovedParts;

public static class LocalPoses
{
    /// <summary>Puts a part between the local poses of two others.</summary>
    public static void LerpLocalPose(this Transform part, Transform from, Transform to, float t) =>
        part.SetLocalPose(
            Vector3.Lerp(from.LocalPosition, to.LocalPosition, t),
            Quaternion.Slerp(from.LocalRotation, to.LocalRotation, t)
        );
}
