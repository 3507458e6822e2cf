/*
 * Loads four shaders once and wraps them in a new material at each call, so an owner can recolour
 * or retexture its material without changing anyone else's.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Props;

/// <summary>The materials of paint and photos. Each call makes a new one, since their owners change them.</summary>
internal static class PaintLooks
{
    private static readonly Shader BristlesShader = Shader.Load(typeof(PaintLooks), "Bristles.glsl");
    private static readonly Shader WetPaintShader = Shader.Load(typeof(PaintLooks), "WetPaint.glsl");
    private static readonly Shader GraffitiShader = Shader.Load(typeof(PaintLooks), "Graffiti.glsl");
    private static readonly Shader PhotoShader = Shader.Load(typeof(PaintLooks), "Photo.glsl");

    /// <summary>
    /// One material for each shader above, with plain white where a colour or picture is needed.
    /// The list is kept by hand: a new shader is missing from it until it is added here.
    /// </summary>
    public static Material[] Variants() => [Bristles(), WetPaint(Colour.White), Graffiti(ImageTexture.White), Photo()];

    public static Material Bristles() => new(BristlesShader);

    public static Material WetPaint(Colour colour)
    {
        var material = new Material(WetPaintShader, colour);
        // Set on this material, not on the shared shader, so each new wet paint has to have it
        // enabled again.
        material.EnableKeyword("CV_USE_SPECULAR");
        return material;
    }

    public static Material Graffiti(Texture picture) =>
        new Material(GraffitiShader) { Texture = picture }.WithBlending(BlendMode.Alpha);

    public static Material Photo() => new(PhotoShader);
}
