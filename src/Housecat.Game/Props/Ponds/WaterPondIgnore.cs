using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Ponds;

/// <summary>Marks a body that makes no sound in a pond.</summary>
public sealed class WaterPondIgnore : Component;
