using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Cameras;

/// <summary>Where the side view is seen from. A disabled camera must be among its children.</summary>
public sealed class SideCameraPoint : Component;
