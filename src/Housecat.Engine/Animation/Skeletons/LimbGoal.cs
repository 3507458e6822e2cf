namespace Housecat.Engine.Animation.Skeletons;

/// <summary>The end of a limb that inverse kinematics can place.</summary>
public enum LimbGoal
{
    LeftFoot,
    RightFoot,
    LeftHand,
    RightHand,
}
