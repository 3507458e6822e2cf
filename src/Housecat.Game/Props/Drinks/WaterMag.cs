using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Drinks;

/// <summary>
/// The water or juice in a mug, which the water gun takes as its magazine. Each needs its own material.
/// </summary>
public sealed class WaterMag : Behaviour
{
    private const float PouringWaves = 0.2f;

    internal MeshRenderer Renderer;
    internal LiquidShaker Shaker;
    internal float _volume;
    internal Colour _color;
    internal bool _isJuice;

    public SurfaceMarker SurfaceMarker => field ??= Require<SurfaceMarker>();
    public bool IsJuice => _isJuice;

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _isJuice &= value > 0f;
            Shaker.SetWaves(PouringWaves);
            Renderer.SharedMaterial.SetFloat(MugShader.Progress, _volume = value);
        }
    }

    public Colour Color
    {
        get => _color;
        set => Renderer.SharedMaterial.SetColour(MugShader.Colour, _color = value);
    }

    /// <summary>Takes as much as fits.</summary>
    public void AddLiquid(float volume, Colour color, bool isJuice)
    {
        var added = MathF.Min(volume, 1f - _volume);
        if (added <= 0f)
            return;
        Color = Colour.Lerp(_color, color, added / (added + Scalar.Clamp01(_volume + added)));
        Volume += added;
        _isJuice |= isJuice;
    }

    protected override void OnStart()
    {
        Renderer.SharedMaterial.SetFloat(MugShader.Progress, _volume);
        Color = _color;
    }
}
