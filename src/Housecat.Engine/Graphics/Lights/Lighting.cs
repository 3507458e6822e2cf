using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Lights;

/// <summary>
/// A scene's light, shadows, fog and sky. The one enabled last holds; without one, these defaults do.
/// </summary>
public sealed class Lighting : Component
{
    private static readonly ShaderProperty ToLightProperty = "toLight";
    private static readonly ShaderProperty LightColourProperty = "lightColour";
    private static readonly ShaderProperty AboveProperty = "ambientAbove";
    private static readonly ShaderProperty BelowProperty = "ambientBelow";
    private static readonly ShaderProperty FogColourProperty = "fogColour";
    private static readonly ShaderProperty FogRangeProperty = "_FogRange";

    /// <summary>The way the key light shines. A steep one keeps shadows under the things that cast them.</summary>
    public Vector3 Direction { get; set; } = new(0.42f, -0.85f, 0.3f);

    /// <summary>Added to the ambient light; the two together should come to about 1.</summary>
    public Colour KeyColour { get; set; } = new(0.3f, 0.27f, 0.19f);

    /// <summary>What reaches an upward face in the shade.</summary>
    public Colour AmbientAbove { get; set; } = new(0.74f, 0.72f, 0.77f);

    /// <summary>What reaches undersides and ceilings.</summary>
    public Colour AmbientBelow { get; set; } = new(0.89f, 0.88f, 0.92f);

    /// <summary>The share of the key light that a shadow takes away; 0 draws no shadows.</summary>
    public float ShadowStrength { get; set; } = 0.95f;

    /// <summary>Metres from the camera at which shadows have faded out. A longer reach makes them blurrier.</summary>
    public float ShadowReach { get; set; } = 8;

    /// <summary>
    /// Heights in the world, rising. What stands above the next one over the camera casts no shadow through it.
    /// </summary>
    public float[] Ceilings { get; set; } = [];

    public Colour FogColour { get; set; } = new(0.83f, 0.92f, 0.97f);

    /// <summary>Metres.</summary>
    public float FogStart { get; set; } = 15;

    /// <summary>Metres.</summary>
    public float FogEnd { get; set; } = 120;

    /// <summary>How much of the fog colour there is at its end and beyond, 0..1.</summary>
    public float FogAmount { get; set; }

    /// <summary>Usually of <see cref="BuiltInShaders.Sky"/>. Without one, the camera's background shows.</summary>
    public Material? Sky { get; set; }

    internal void WriteTo(PropertyBlock globals)
    {
        globals.SetVector(ToLightProperty, -Direction.Normalized);
        globals.SetColour(LightColourProperty, KeyColour);
        globals.SetColour(AboveProperty, AmbientAbove);
        globals.SetColour(BelowProperty, AmbientBelow);
        globals.SetColour(FogColourProperty, FogColour);
        globals.SetVector(
            FogRangeProperty,
            FogAmount > 0 ? new Vector3(FogStart, 1 / MathF.Max(FogEnd - FogStart, 0.001f), FogAmount) : Vector3.Zero
        );
    }

    internal float CeilingOver(float height)
    {
        foreach (var ceiling in Ceilings)
        {
            if (ceiling > height)
                return ceiling;
        }
        return float.PositiveInfinity;
    }

    protected override void OnEnable() => Graphics.Lightings.Add(this);

    protected override void OnDisable() => Graphics.Lightings.Remove(this);
}
