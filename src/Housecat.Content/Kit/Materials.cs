using Housecat.Content.Kit.Painting;
using Housecat.Engine;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit;

/// <summary>The few toon materials that everything shares. All are white: colour comes from the vertices.</summary>
public static class Materials
{
    /// <summary>Wood, cloth, paper, fur: with the faint marks of a brush, so that nothing is flat from near.</summary>
    public static Material Matte =>
        Get(nameof(Matte), () => new Material(BuiltInShaders.Toon) { Texture = Patterns.Brushwork });

    /// <summary>China, metal, enamel: wiped often, and scratched a little.</summary>
    public static Material Glossy =>
        Get(
            nameof(Glossy),
            () =>
            {
                var material = Shiny();
                material.Texture = Patterns.Scuffs;
                return material;
            }
        );

    /// <summary>As see-through as the vertex colours say.</summary>
    public static Material Glass =>
        Get(
            nameof(Glass),
            () =>
            {
                var material = Shiny().WithBlending(BlendMode.Alpha);
                material.EnableKeyword("CV_USE_FRESNEL");
                material.SetFloat("_FresnelOpacity", 0.4f);
                return material;
            }
        );

    /// <summary>Lamp shades, flames, screens: no light or shadow falls on it.</summary>
    public static Material Glowing => Get(nameof(Glowing), () => new Material(BuiltInShaders.Unlit));

    public static Material Textured(Texture texture) =>
        Get((nameof(Textured), texture), () => Showing(texture, new Material(BuiltInShaders.Toon)));

    /// <summary>Painted metal, vinyl, glazed tiles.</summary>
    public static Material GlossyTextured(Texture texture) =>
        Get((nameof(Glossy), texture), () => Showing(texture, Shiny()));

    public static Material GlowingTextured(Texture texture) =>
        Get((nameof(Glowing), texture), () => Showing(texture, new Material(BuiltInShaders.Unlit)));

    /// <summary>Shows only where the texture is opaque: stickers, lettering, lace.</summary>
    public static Material CutOut(Texture texture) =>
        Get(
            (nameof(CutOut), texture),
            () =>
            {
                var material = Showing(texture, new Material(BuiltInShaders.Toon));
                material.EnableKeyword("_ALPHATEST_ON");
                return material;
            }
        );

    /// <summary>A copy with a shader of its own.</summary>
    public static Material DrawnBy(this Material look, Shader shader)
    {
        var copy = look.Clone();
        copy.Shader = shader;
        return copy;
    }

    /// <summary>A material of one's own, made once in each scene so that what uses it can be merged.</summary>
    public static Material Get(object key, Func<Material> make)
    {
        var made = Runtime.Current.State<Shelf>().Made;
        if (!made.TryGetValue(key, out var material))
        {
            made[key] = material = make();
            material.Name = key.ToString()!;
        }
        return material;
    }

    /// <summary>Between scenes, since a material keeps its scene's own textures alive.</summary>
    internal static void Forget() => Runtime.Current.State<Shelf>().Made.Clear();

    private static Material Showing(Texture texture, Material material)
    {
        // A pattern has no letters.
        var opacity = texture.Wrap == TextureWrap.Clamp ? Material.OpacityOfPrint : 1;
        (material.Texture, material.Colour) = (texture, Colour.White.WithAlpha(opacity));
        return material;
    }

    private static Material Shiny()
    {
        var material = new Material(BuiltInShaders.Toon, Colour.White);
        material.EnableKeyword("CV_USE_SPECULAR");
        return material;
    }

    private sealed class Shelf
    {
        public Dictionary<object, Material> Made { get; } = [];
    }
}
