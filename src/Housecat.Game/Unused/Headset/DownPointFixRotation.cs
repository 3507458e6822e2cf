using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Stays turned as the rig is, whatever its parent does.</summary>
public sealed class DownPointFixRotation : Behaviour
{
    internal Transform _playerRig;

    protected override void OnFrame() => Transform.Rotation = _playerRig.Rotation;
}
