using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// Cloth that hangs before a wall, and that the cat can climb. One that comes at it along the wall gets hold of it too.
/// </summary>
public sealed class Drape : Component;
