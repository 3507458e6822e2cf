using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Foods;

/// <summary>What a whole food looks like once it has come up out of a fryer.</summary>
public sealed class FriedLook : Component
{
    internal Mesh _mesh;
    internal Material[] _materials = [];

    public void Show()
    {
        var renderer = Require<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterials) = (_mesh, _materials);
    }
}
