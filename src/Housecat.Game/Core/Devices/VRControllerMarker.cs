using Housecat.Engine.Scenes;

namespace Housecat.Game.Core.Devices;

public enum VRController
{
    Left = 0,
    Right = 1,
}

/// <summary>Says which paw an object stands for.</summary>
public sealed class VRControllerMarker : Component
{
    public VRController ControllerSide;
}
