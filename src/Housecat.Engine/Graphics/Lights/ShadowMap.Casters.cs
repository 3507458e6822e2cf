using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Lights;

// Which casters are in the map, and where that has changed.
internal sealed partial class ShadowMap
{
    private const int FramesToSettle = 45;

    /// <summary>Texels that the blur reaches, and a spare one.</summary>
    private const int Margin = 5;

    /// <summary>Metres along the light, indoors, and of what is no higher than the eye.</summary>
    private const float LongestLowShadow = 2.5f;

    /// <summary>A caster's radius as a share of its distance, below which its shadow is a few blurred pixels.</summary>
    private const float SmallestCaster = 0.012f;

    /// <summary>Metres.</summary>
    private const float Far = 6;

    private readonly DirtyAreas _settledChanges = new();
    private readonly DirtyAreas _changes = new();
    private readonly List<Renderer> _casters = [];
    private bool _hasMovers;
    private readonly List<Renderer> _settling = [];
    private readonly List<(Renderer Caster, ShadowFootprint Footprint)> _appearing = [];

    public void Erase(Renderer renderer)
    {
        ref var footprint = ref renderer.Shadow;
        if (!footprint.IsDrawn)
            return;

        var area = footprint.Area.Intersection(_window);
        _changes.Add(area);
        if (footprint.IsSettled)
            _settledChanges.Add(area);
        footprint = default;
    }

    private static bool HasOpaqueMaterial(Renderer renderer)
    {
        foreach (var material in renderer.SharedMaterials)
        {
            if (material.RenderQueue <= RenderQueues.LastOpaque)
                return true;
        }
        return false;
    }

    private void FindChanges(LayerMask layers, float ceiling, bool isFresh)
    {
        _casters.Clear();
        _settling.Clear();
        _appearing.Clear();
        _hasMovers = false;
        _isUnderSky = float.IsPositiveInfinity(ceiling);
        foreach (var renderer in graphics.Drawables)
        {
            if (
                !renderer.CastsShadows
                || renderer.ForceRenderingOff
                || !layers.Contains(renderer.SceneObject.Layer)
                || !HasOpaqueMaterial(renderer)
                || renderer.Bounds.Min.Y >= ceiling
            )
            {
                Erase(renderer);
                continue;
            }

            Track(renderer, isFresh);
            if (renderer.Shadow.IsDrawn)
                _casters.Add(renderer);
        }
    }

    private void Track(Renderer renderer, bool isFresh)
    {
        ref var footprint = ref renderer.Shadow;
        var version = renderer.ShapeVersion;
        if (footprint.IsDrawn && footprint.ShapeVersion == version && !isFresh)
        {
            if (footprint.Missing != default)
                _appearing.Add((renderer, footprint));
            else if (!footprint.IsSettled && ++footprint.StillFrames >= FramesToSettle)
                _settling.Add(renderer);
            return;
        }

        if (footprint.IsDrawn && !isFresh && !IsDue(renderer))
            return;

        // What moves is best kept out of the lasting layer from the start, or that is drawn anew as soon as it does.
        var isStill = renderer is MeshRenderer && (!footprint.IsDrawn || footprint.IsSettled);
        var isAppearing = isStill && (!footprint.IsDrawn || _hasJumped);
        Erase(renderer);
        if (IsOutOfSight(renderer))
            return;

        var bounds = renderer.Bounds.Transformed(_worldToTexels);
        var area = Rect.FromMinMax(
            Vector2.Round(bounds.Min.AsVector2()) - new Vector2(Margin),
            Vector2.Round(bounds.Max.AsVector2()) + new Vector2(Margin)
        );
        if (!area.Overlaps(_window))
            return;

        var drawn = new ShadowFootprint
        {
            IsDrawn = true,
            IsSettled = isStill && (isFresh || isAppearing),
            StillFrames = renderer is MeshRenderer { IsStatic: true } ? FramesToSettle : 0,
            ShapeVersion = version,
            Area = area,
            Missing = isAppearing ? area.Intersection(_window) : default,
        };
        if (isAppearing)
        {
            _appearing.Add((renderer, drawn));
            return;
        }

        footprint = drawn;
        _hasMovers |= !isFresh;
        _changes.Add(area.Intersection(_window));
    }

    /// <summary>
    /// Nobody sees that a soft shadow follows a frame late, or from afar three. All of them are redrawn in the same
    /// frames, since without a graphics card most of the cost is in changing the map at all.
    /// </summary>
    private bool IsDue(Renderer moving) => _frame % (moving.Bounds.DistanceSquared(_eye) < Far * Far ? 2 : 4) == 0;

    /// <summary>
    /// Such a shadow can wait until it may show. Once drawn it stays, for as long as its caster keeps still.
    /// </summary>
    private bool IsOutOfSight(Renderer caster)
    {
        if (caster.Bounds.Extents.Length() < Vector3.Distance(caster.Bounds.Centre, _eye) * SmallestCaster)
            return true;
        if (graphics.Occlusion is not { } occlusion)
            return false;

        // The shadow of a tree lies on the ground before an eye that doesn't look up to the tree.
        var (reach, light) = (caster.Bounds, _setUp!.Value.Direction);
        var way = _isUnderSky
            ? light * MathF.Max((reach.Max.Y - _eye.Y) / MathF.Max(-light.Y, 0.1f), LongestLowShadow)
            : light.WithY(0) * LongestLowShadow;
        reach.Encapsulate(reach with { Centre = reach.Centre + way });
        return occlusion.Hides(reach);
    }
}
