using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit;

/// <summary>The materials that show heat and cold.</summary>
internal static class HeatMaterials
{
    /// <summary>Metres after which the grains repeat.</summary>
    private const float GrainSize = 0.12f;

    public static Material Food =>
        Materials.Get(
            "Food",
            () =>
            {
                var material = Shiny("Food.glsl");
                material.SetTexture("_Grain", Patterns.FoodGrains());
                return material;
            }
        );

    public static Material Heated => Materials.Get(nameof(Heated), () => Shiny("Heated.glsl"));

    public static Material GasFlame =>
        Materials.Get(nameof(GasFlame), () => new Material(Shader.Load(typeof(HeatMaterials), "GasFlame.glsl")));

    /// <summary>A finish that browns, burns and frosts.</summary>
    public static Finish Cookable(this Colour colour, FoodGrain grain = FoodGrain.Plain) =>
        new(Food, colour.Grained(grain), GrainSize);

    /// <summary>For parts of several grains: the shader tells them apart by an opacity that nobody sees.</summary>
    public static Colour Grained(this Colour colour, FoodGrain grain) => colour.WithAlpha(1 - 0.02f * (int)grain);

    private static Material Shiny(string shader)
    {
        var material = new Material(Shader.Load(typeof(HeatMaterials), shader));
        material.EnableKeyword("CV_USE_SPECULAR");
        material.SetFloat("_Glossiness", 0.18f);
        return material;
    }
}
