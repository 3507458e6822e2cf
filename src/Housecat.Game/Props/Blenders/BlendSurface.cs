using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Blenders;

/// <summary>A piece of food that a blender has taken.</summary>
public sealed class BlendSurface(SurfaceMarker surface)
{
    // Heights above its origin. It only ever slides, so they hold.
    private float _top;
    private float _bottom;

    public SurfaceMarker Surface => surface;
    public Colour Color { get; } = surface.Get<BlendableColor>()?.Color ?? Colour.White;

    /// <summary>From then on it is never given back.</summary>
    public bool IsBlending { get; set; }
    public bool IsFullyBlended { get; set; }

    /// <summary>Heights in the world.</summary>
    public float HighestPoint => surface.Transform.Position.Y + _top;
    public float LowestPoint => surface.Transform.Position.Y + _bottom;

    public void CalculatePoints()
    {
        var origin = surface.Transform.Position.Y;
        var heights = surface
            .GetAllInChildren<MeshRenderer>()
            .SelectMany(renderer =>
                (renderer.Mesh?.GetPositions() ?? []).Select(point =>
                    renderer.Transform.TransformPoint(point).Y - origin
                )
            )
            .DefaultIfEmpty()
            .ToArray();
        (_bottom, _top) = (heights.Min(), heights.Max());
    }
}
