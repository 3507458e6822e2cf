/*
 * Paints submesh 0 of each mesh that a subclass supplies into one texture, with an identity
 * matrix, so that brush positions count as mesh coordinates.
 */
using Housecat.Engine.Graphics.Meshes;

namespace Housecat.Toolkit.Painting;

/// <summary>Is painted in its meshes' own space.</summary>
public abstract class BaseMeshPaintable : BasePaintable
{
    public override void Draw(PaintingInstance instance)
    {
        foreach (var mesh in GetPaintableMeshes())
            instance.PaintMaterial.Paint(PaintTexture, new Geometry(mesh, Matrix4x4.Identity), subMesh: 0);
    }

    protected abstract Mesh[] GetPaintableMeshes();
}
