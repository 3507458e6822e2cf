namespace Housecat.Game.Props.Attachers.AddOns;

/// <summary>Keeps a rigid key from colliding with its lock, once seated or already on its way in.</summary>
public sealed class RigidbodyAttacherExcludeCollision : KeyCollisionExcluder<RigidbodyAttacher>
{
    internal bool startExludeOnBeginAttachProcess;

    protected override void OnKeySeating(RigidbodyAttacher key)
    {
        if (startExludeOnBeginAttachProcess)
            Ignore(key, true);
    }
}
