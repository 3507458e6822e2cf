using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit;

/// <summary>The materials that show heat and cold.</summary>
internal static class HeatMaterials
{
    public static Material Food => Materials.Get("Food", () => Shiny("Food.glsl"));

    public static Material Heated => Materials.Get(nameof(Heated), () => Shiny("Heated.glsl"));

    public static Material GasFlame =>
        Materials.Get(
            nameof(GasFlame),
            () =>
            {
                var material = new Material(Shader.Load(typeof(HeatMaterials), "GasFlame.glsl")).WithBlending(
                    BlendMode.Alpha
                );
                material.SetFloat("_LightInfluence", 0);
                return material;
            }
        );

    /// <summary>A finish that browns, burns and frosts.</summary>
    public static Finish Cookable(this Colour colour) => new(Food, colour);

    private static Material Shiny(string shader)
    {
        var material = new Material(Shader.Load(typeof(HeatMaterials), shader));
        material.EnableKeyword("CV_USE_SPECULAR");
        material.SetFloat("_Glossiness", 0.18f);
        return material;
    }
}
