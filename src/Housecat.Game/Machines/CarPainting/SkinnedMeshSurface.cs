/*
 * Supplies the painting base class with the mesh and paint texture of the skinned renderer on the
 * same object. OnWake prepares the renderer, CreateRenderTexture puts a paint layer on its
 * material, and GetPaintableMeshes returns the mesh, or an empty array if the renderer has none.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Machines.CarPainting;

/// <summary>Lets the skinned mesh beside it be painted, on a material of its own.</summary>
public sealed class SkinnedMeshSurface : BaseMeshPaintable
{
    private const int Resolution = 1024;

    private static readonly ShaderProperty BaseMap = "_OverlayMap";

    private SkinnedMeshRenderer _renderer;
    private Mesh[] _meshes = [];

    protected override void OnWake()
    {
        _renderer = Require<SkinnedMeshRenderer>();
        _meshes = _renderer.Mesh is { } mesh ? [mesh] : [];
        // Cloned before CreateRenderTexture sets a texture on it, or the paint would show on other
        // renderers that share the material.
        _renderer.SharedMaterial = _renderer.SharedMaterial.Clone();
        base.OnWake();
    }

    protected override ImageTexture CreateRenderTexture()
    {
        var paint = PaintingUtils.NewPaintTexture(Resolution, new Colour(1f, 1f, 1f, 0f));
        _renderer.SharedMaterial.SetTexture(BaseMap, paint);
        return paint;
    }

    protected override Mesh[] GetPaintableMeshes() => _meshes;
}
