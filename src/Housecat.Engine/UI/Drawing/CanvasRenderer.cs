/*
 * Hands a CanvasView's mesh and materials to the ordinary renderer path: Show picks them up, and
 * Bounds and GetGeometry then place them by this object's transform.
 */
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;

namespace Housecat.Engine.UI.Drawing;

/// <summary>Shows a world canvas to the cameras, among the other see-through things.</summary>
internal sealed class CanvasRenderer : Renderer
{
    private Mesh? _mesh;

    public CanvasRenderer() => SharedMaterial = UiShader.CreateMaterial();

    public override Bounds Bounds => (_mesh?.Bounds ?? default).Transformed(Transform.LocalToWorld);

    internal override VertexLayout Layout => CanvasVertex.Layout;

    public override Geometry GetGeometry(in CameraView view) => new(_mesh, Transform.LocalToWorld);

    public void Show(CanvasView view)
    {
        _mesh = view.BatchCount > 0 ? view.Mesh : null;
        // The view only ever appends to its material list, so an equal count and first material
        // mean equal entries. An empty canvas stops at the null mesh, before index 0 is read.
        if (_mesh is not null && (SharedMaterials.Length != view.BatchCount || SharedMaterial != view.Materials[0]))
            SharedMaterials = [.. view.Materials.Take(view.BatchCount)];
    }
}
