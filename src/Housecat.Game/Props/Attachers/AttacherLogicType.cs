namespace Housecat.Game.Props.Attachers;

/// <summary>How a lock finds its key, or that this is the key.</summary>
public enum AttacherLogicType
{
    LineCastBasedLock = 0,
    OverlapSphereBasedLock = 1,
    TriggerBasedLock = 2,
    Key = 3,
}
