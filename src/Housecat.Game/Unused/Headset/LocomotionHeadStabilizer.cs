using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Keeps the rig's head on its input pose.</summary>
public sealed class LocomotionHeadStabilizer : Behaviour
{
    internal TrackedRig trackedRig;

    protected override void OnFrame()
    {
        var raw = trackedRig.RawInput.Head;
        trackedRig.Head.SetLocalPose(raw.LocalPosition, raw.LocalRotation);
    }
}
