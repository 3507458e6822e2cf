/*
 * Lets a brush paint once its PaintBrushVarnish has taken paint, and keeps the tip and the painter
 * in one colour: SetColor changes both, so that strokes match the look of the tip.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Painting.Brushes;

namespace Housecat.Game.Props.Paints;

/// <summary>Paints what its tip touches, from its first dip on and in the colour of its last.</summary>
public sealed class PaintBrush : PaintingTip
{
    internal MeshRenderer _tipMeshRenderer;
    internal string _materialColorProperty = "_BaseColor";

    private PaintBrushVarnish _varnish;

    [Uncalled]
    public Transform Tip => _tip;

    /// <summary>
    /// Only stored here: setting it recolours nothing, which is the work of SetColor.
    /// </summary>
    public PaintBucketColorData? PaintColorData { get; set; }

    public Brush PaintMaterial => _painter.BaseMaterial;

    protected override bool IsPainting => _varnish.OpacityInitialized;

    public void SetColor(Colour colour)
    {
        _tipMeshRenderer.SharedMaterial.SetColour(_materialColorProperty, colour);
        _painter.Color = colour;
    }

    protected override void OnWake() => _varnish = Require<PaintBrushVarnish>();
}
