using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Blenders;

/// <summary>Knows which material shows a fruit being cut away.</summary>
public sealed class FruitBlenderMaterialBox : Component
{
    internal MaterialTranslator[] _materialTranslators = [];

    /// <summary>A material that it doesn't know is given back as it is.</summary>
    public Material GetBlenderCopyMaterial(Material material) =>
        Array
            .Find(_materialTranslators, translator => translator.DefaultMaterial == material)
            .TargetRenderer?.SharedMaterial.Clone()
        ?? material;
}
