/*
 * Gives the engine one shared object for each common shader property. Every string here converts
 * through ShaderProperty.Named, which keeps one object per name, so the same text used elsewhere
 * yields the same object and Id. The conversions run once, when the class is initialised, and
 * later uses need no dictionary lookup.
 */
namespace Housecat.Engine.Graphics.Materials;

/// <summary>The properties that most shaders share, and those that drive <see cref="RenderState"/>.</summary>
public static class ShaderProperties
{
    /// <summary>
    /// The string is the identity, not the field's name: "_BaseColour" would be another property.
    /// </summary>
    public static readonly ShaderProperty BaseColour = "_BaseColor";
    /// <summary>
    /// Its Tiling is the property "_BaseMap_ST".
    /// </summary>
    public static readonly ShaderProperty BaseMap = "_BaseMap";
    public static readonly ShaderProperty EmissionColour = "_EmissionColor";
    public static readonly ShaderProperty SourceBlend = "_SrcBlend";
    public static readonly ShaderProperty DestinationBlend = "_DstBlend";
    public static readonly ShaderProperty AlphaSourceBlend = "_AlphaSrcBlend";
    public static readonly ShaderProperty AlphaDestinationBlend = "_AlphaDstBlend";
    public static readonly ShaderProperty BlendOperation = "_BlendOp";
    public static readonly ShaderProperty DepthTest = "_ZTest";
    public static readonly ShaderProperty DepthWrite = "_ZWrite";
    public static readonly ShaderProperty DepthOffset = "_ZOffset";
    public static readonly ShaderProperty Cull = "_Cull";
    public static readonly ShaderProperty ColourMask = "_ColorMask";
    public static readonly ShaderProperty StencilReference = "_StencilRef";
    public static readonly ShaderProperty StencilTest = "_StencilComp";
    public static readonly ShaderProperty StencilPass = "_StencilPass";
}
