using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.BodyRig;

/// <summary>Marks the object that carries the rig's states.</summary>
public sealed class LocomotionStateProcessor : Component;
