using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Only keeps a list of materials with a scene.</summary>
public sealed class MaterialsManager : Component
{
    public List<Material> materials = [];
}
