/*
 * Offers its renderer's mesh for painting, and puts the new paint texture on that renderer's
 * material so that the paint shows.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Toolkit.Painting;

namespace Housecat.Toolkit.Unused;

/// <summary>The simplest paintable: the paint is its material's picture.</summary>
public sealed class TestSurface : BaseMeshPaintable
{
    private const int Resolution = 1024;

    private Mesh[]? _meshes;

    /// <summary>
    /// The array is made once, so a mesh given to the renderer later is not picked up.
    /// </summary>
    protected override Mesh[] GetPaintableMeshes() => _meshes ??= [Require<MeshRenderer>().Mesh!];

    protected override ImageTexture CreateRenderTexture()
    {
        // An alpha of 0 means that the surface starts without paint.
        var paint = PaintingUtils.NewPaintTexture(Resolution, new Colour(1, 1, 1, 0));
        Require<MeshRenderer>().Material.Texture = paint;
        return paint;
    }
}
