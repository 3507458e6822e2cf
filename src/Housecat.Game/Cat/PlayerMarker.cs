using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat;

/// <summary>The top of the cat's rig: every rigid body under it moves in a teleport.</summary>
public sealed class PlayerMarker : Component;
