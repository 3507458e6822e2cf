using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

/// <summary>Keeps the rig's head on its input pose.</summary>
public sealed class LocomotionHeadStabilizer : Behaviour
{
    internal LocomotionRig locomotionRig;

    protected override void OnFrame()
    {
        var raw = locomotionRig.RawInput.Head;
        locomotionRig.Head.SetLocalPose(raw.LocalPosition, raw.LocalRotation);
    }
}
