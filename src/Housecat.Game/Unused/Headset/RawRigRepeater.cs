using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Copies another transform's local pose at each physics step.</summary>
public sealed class RawRigRepeater : Behaviour
{
    internal Transform _rawRig;

    protected override void OnPhysicsStep() => Transform.SetLocalPose(_rawRig.LocalPosition, _rawRig.LocalRotation);
}
