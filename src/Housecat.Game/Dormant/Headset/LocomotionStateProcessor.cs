using Housecat.Engine.Scenes;

namespace Housecat.Game.Dormant.Headset;

/// <summary>Marks the object that carries the rig's states.</summary>
public sealed class LocomotionStateProcessor : Component;
