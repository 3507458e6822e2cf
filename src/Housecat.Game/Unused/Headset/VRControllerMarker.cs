using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Unused.Headset;

/// <summary>Says which paw an object stands for.</summary>
public sealed class VRControllerMarker : Component
{
    public VRController ControllerSide;
}
