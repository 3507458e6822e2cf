using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;

namespace Housecat.Engine.UI.Drawing;

/// <summary>The shader of all canvases, and the properties that a graphic's own material may set.</summary>
internal static class UiShader
{
    public static readonly ShaderProperty Glyphs = "_Glyphs";
    public static readonly ShaderProperty FaceColour = "_FaceColor";
    public static readonly ShaderProperty HalfClip = "_UVClipRect";

    public static Shader Shader { get; } = Shader.Load(typeof(UiShader), "Interface.glsl");

    public static Material CreateMaterial()
    {
        var material = new Material(Shader, Colour.White);
        material.SetColour(FaceColour, Colour.White);
        return material;
    }
}
