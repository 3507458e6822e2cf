/*
 * Gathers a material's blending, depth, culling and stencil properties into one value that
 * compares by content. Of reads them through the material, so its own values come before the
 * shader's defaults, and the fallbacks here apply only where neither has an entry.
 */
namespace Housecat.Engine.Graphics.Materials;

/// <summary>How a draw meets what is already there, as a material's properties ask for it.</summary>
public readonly record struct RenderState(
    BlendWeight Source,
    BlendWeight Destination,
    BlendWeight AlphaSource,
    BlendWeight AlphaDestination,
    BlendOperation Operation,
    Comparison DepthTest,
    bool WritesDepth,
    float DepthOffset,
    CullMode Cull,
    ColourMask ColourMask,
    int StencilReference,
    Comparison StencilTest,
    StencilOperation StencilPass
)
{
    /// <summary>
    /// One, Zero and Add give source * 1 + target * 0, which simply replaces what is there. Any
    /// other combination needs blending.
    /// </summary>
    public bool Blends =>
        (Source, Destination, AlphaSource, AlphaDestination, Operation)
        != (BlendWeight.One, BlendWeight.Zero, BlendWeight.One, BlendWeight.Zero, BlendOperation.Add);

    /// <summary>
    /// What the material doesn't say is opaque, depth-tested and one-sided; alpha blends as colour does.
    /// </summary>
    internal static RenderState Of(Material material)
    {
        // Read first, since they are also the fallbacks for alpha: a material that sets only
        // SourceAlpha and OneMinusSourceAlpha gets the same pair for its alpha.
        var source = Read(ShaderProperties.SourceBlend, (int)BlendWeight.One);
        var destination = Read(ShaderProperties.DestinationBlend, (int)BlendWeight.Zero);
        return new RenderState(
            (BlendWeight)source,
            (BlendWeight)destination,
            (BlendWeight)Read(ShaderProperties.AlphaSourceBlend, source),
            (BlendWeight)Read(ShaderProperties.AlphaDestinationBlend, destination),
            (BlendOperation)material.GetInt(ShaderProperties.BlendOperation),
            (Comparison)Read(ShaderProperties.DepthTest, (int)Comparison.LessOrEqual),
            Read(ShaderProperties.DepthWrite, 1) > 0,
            material.GetFloat(ShaderProperties.DepthOffset),
            (CullMode)Read(ShaderProperties.Cull, (int)CullMode.Back),
            (ColourMask)Read(ShaderProperties.ColourMask, (int)ColourMask.All),
            material.GetInt(material.Shader.StencilReference),
            (Comparison)material.GetInt(ShaderProperties.StencilTest),
            (StencilOperation)material.GetInt(ShaderProperties.StencilPass)
        );

        // GetInt can't tell a missing property from a zero, and does only where 0 is the wanted
        // default: Add, Disabled and Keep.
        int Read(ShaderProperty property, int fallback) =>
            material.TryGet(property, out var value) ? (int)value.Numbers.X : fallback;
    }
}
