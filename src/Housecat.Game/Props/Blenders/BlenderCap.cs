using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Blenders;

/// <summary>Marks the rigid body of a blender's cap.</summary>
public sealed class BlenderCap : Component;
