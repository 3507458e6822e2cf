using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Painting;
using Housecat.Toolkit.Painting.Brushes;

namespace Housecat.Game.Props.Paints;

/// <summary>Paints what its tip touches, from its first dip on and in the colour of its last.</summary>
public sealed class PaintBrush : Behaviour
{
    internal SimpleWorldspacePainter _painter;
    internal Transform _tip;
    internal MeshRenderer _tipMeshRenderer;
    internal string _materialColorProperty = "_BaseColor";

    /// <summary>Metres.</summary>
    internal float _radius;
    internal LayerMask _layerMask;

    private readonly Collider[] _colliders = new Collider[4];
    private PaintBrushVarnish _varnish;

    public Transform Tip => _tip;

    public PaintBucketColorData? PaintColorData { get; set; }

    public Brush PaintMaterial => _painter.BaseMaterial;

    public void SetColor(Colour colour)
    {
        _tipMeshRenderer.SharedMaterial.SetColour(_materialColorProperty, colour);
        _painter.Color = colour;
    }

    protected override void OnWake() => _varnish = Require<PaintBrushVarnish>();

    protected override void OnPhysicsStep()
    {
        if (!_varnish.OpacityInitialized)
            return;

        foreach (
            var touched in _colliders.AsSpan(0, Physics.OverlapSphere(_tip.Position, _radius, _colliders, _layerMask))
        )
            _painter.Draw(touched.Get<PaintableContainer>(), _tip.Position);
    }
}
