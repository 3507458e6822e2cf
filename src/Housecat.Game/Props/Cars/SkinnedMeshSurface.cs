using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Toolkit.Painting;
using Housecat.Toolkit.Painting.Brushes;

namespace Housecat.Game.Props.Cars;

/// <summary>Lets the skinned mesh beside it be painted, on a material of its own.</summary>
public sealed class SkinnedMeshSurface : BaseMeshPaintable, ISimpleTrackablePaintable
{
    private const int Resolution = 1024;

    private static readonly ShaderProperty BaseMap = "_OverlayMap";

    private SkinnedMeshRenderer _renderer;
    private Mesh[] _meshes = [];

    public SimplePaintableCategory Category => SimplePaintableCategory.Paint;

    /// <summary>It is never measured.</summary>
    public float Progress => -1;

    /// <summary>
    /// Brushes and sprays give places in the world, so the mesh is painted where it stands, dents and all.
    /// </summary>
    public override void Draw(PaintingInstance instance)
    {
        // The brush may still have the copy of what it painted last.
        instance.PaintMaterial.SetTexture(BrushProperties.PreviousMap, null);
        instance.PaintMaterial.Paint(PaintTexture, _renderer.GetGeometry(default), subMesh: 0);
    }

    protected override void OnWake()
    {
        _renderer = Require<SkinnedMeshRenderer>();
        _meshes = _renderer.Mesh is { } mesh ? [mesh] : [];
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
