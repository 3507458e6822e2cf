using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;

namespace Housecat.Engine.UI.Drawing;

/// <summary>The shader of all canvases, and the properties that a graphic's own material may set.</summary>
internal static class UiShader
{
    private const string SweepingKeyword = "SWEEPING";
    private const string BareKeyword = "BARE";

    public static readonly ShaderProperty Glyphs = "_Glyphs";
    public static readonly ShaderProperty FaceColour = "_FaceColor";
    public static readonly ShaderProperty HalfClip = "_UVClipRect";

    public static Shader Shader { get; } = Shader.Load(typeof(UiShader), "Interface.glsl");

    /// <summary>For one batch of a canvas at a time.</summary>
    public static Material CreateMaterialFor(bool isOnScreen)
    {
        var material = new Material(Shader) { DepthTest = isOnScreen ? Comparison.Disabled : Comparison.LessOrEqual };
        if (!isOnScreen)
        {
            // Letters in the world mark what they are written on as print, whatever that is.
            material.SetInt(ShaderProperties.AlphaSourceBlend, (int)BlendWeight.Zero);
            material.SetInt(ShaderProperties.AlphaDestinationBlend, (int)BlendWeight.Print);
        }
        return material;
    }

    /// <summary>Each kind of batch has a variant of its own.</summary>
    public static void Set(Material material, CanvasMesh.Batch batch)
    {
        material.Texture = batch.Sprites;
        material.SetTexture(Glyphs, batch.Glyphs);
        material.SetKeyword(SweepingKeyword, batch.IsSweeping);
        material.SetKeyword(BareKeyword, batch.IsBare);
    }

    public static Material CreateMaterial()
    {
        var material = new Material(Shader, Colour.White);
        material.SetColour(FaceColour, Colour.White);
        return material;
    }
}
