using Housecat.Engine.Graphics.Materials;

namespace Housecat.Toolkit.Outlines;

/// <summary>The shaders of highlights, and their properties.</summary>
internal static class OutlineMaterials
{
    /// <summary>A fade at this speed is over at once.</summary>
    public const float Immediate = 1000f;

    public const string DistanceCorrectionKeyword = "USE_DISTANCE_CORRECTION";

    public static readonly ShaderProperty OutlineColor = "_OutlineColor";
    public static readonly ShaderProperty OutlineWidth = "_OutlineWidth";
    public static readonly ShaderProperty TintColor = "_TintColor";
    public static readonly ShaderProperty AnimationSpeed = "_AnimationSpeed";
    public static readonly ShaderProperty ActivateTime = "_ActivateTime";
    public static readonly ShaderProperty ActivateState = "_ActivateState";
    public static readonly ShaderProperty UseDistanceCorrection = "_UseDistanceCorrection";

    public static readonly Shader OutlineShader = Shader.Load(typeof(OutlineMaterials), "Outline.glsl");
    public static readonly Shader TintShader = Shader.Load(typeof(OutlineMaterials), "Tint.glsl");

    private static readonly Shader MaskShader = Shader.Load(typeof(OutlineMaterials), "HighlightMask.glsl");

    /// <summary>Marks the object's pixels, which the highlight with the same reference then leaves out.</summary>
    public static Material NewMask(string name, int stencil, VisibilityMode mode) =>
        new Material(MaskShader) { Name = name, DepthTest = DepthTestOf(mode) }.WithStencil(
            stencil,
            Comparison.Always,
            StencilOperation.Replace
        );

    /// <summary>It marks each pixel that it covers, so overlapping triangles don't blend twice.</summary>
    public static Material Highlight(Material copy, int stencil, VisibilityMode mode, float fadeSpeed)
    {
        copy.WithBlending(BlendMode.Alpha).WithStencil(stencil, Comparison.NotEqual, StencilOperation.Replace);
        copy.DepthTest = DepthTestOf(mode);
        copy.SetFloat(AnimationSpeed, fadeSpeed);
        return copy;
    }

    private static Comparison DepthTestOf(VisibilityMode mode) =>
        mode switch
        {
            VisibilityMode.Default => Comparison.LessOrEqual,
            VisibilityMode.BehindObjects => Comparison.Greater,
            _ => Comparison.Always,
        };
}
