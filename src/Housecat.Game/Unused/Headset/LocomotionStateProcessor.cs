using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Marks the object that carries the rig's states.</summary>
public sealed class LocomotionStateProcessor : Component;
