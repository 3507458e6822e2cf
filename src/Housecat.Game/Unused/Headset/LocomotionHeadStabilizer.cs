using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Keeps the rig's head on its input pose.</summary>
public sealed class LocomotionHeadStabilizer : Behaviour
{
    internal TrackedRig _trackedRig;

    protected override void OnFrame()
    {
        var raw = _trackedRig.RawInput.Head;
        _trackedRig.Head.SetLocalPose(raw.LocalPosition, raw.LocalRotation);
    }
}
