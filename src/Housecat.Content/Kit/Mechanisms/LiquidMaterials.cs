using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit;

/// <summary>A liquid's level and colour live in its material, so each call makes a new one.</summary>
public static class LiquidMaterials
{
    public static readonly Colour Water = Colour.Hex(0x62BDF2);

    /// <summary>For a vessel that pours.</summary>
    public static Material Poured(Colour colour) => Volume(colour);

    /// <summary>For a drink that goes down as it is lapped up.</summary>
    public static Material Drink(Colour colour) => Volume(colour, "DRINK");

    /// <summary>For a cylinder of that size, filled by "_Progress".</summary>
    public static Material Mug(Colour colour, float radius, float height)
    {
        var material = Volume(colour, "MUG");
        material.SetVector("_Size", new Vector3(radius, height, 0));
        return material;
    }

    public static Material Jet(Colour colour)
    {
        var material = new Material(Shader.Load(typeof(LiquidMaterials), "Jet.glsl"));
        material.SetColour("_Color", colour * 0.8f);
        material.SetColour("_Color2", colour);
        material.SetColour("_Color3", colour.Lighter(0.5f));
        return material;
    }

    internal static Material Stream(Colour colour)
    {
        var material = Materials.Glossy.Clone();
        material.Colour = colour.Lighter(0.2f);
        material.SetColour("_EmissionColor", colour * 0.2f);
        return material;
    }

    internal static Material[] Variants() => [Poured(Water), Drink(Water), Mug(Water, 1, 1), Jet(Water)];

    private static Material Volume(Colour colour, string? keyword = null)
    {
        var material = new Material(Shader.Load(typeof(LiquidMaterials), "Liquid.glsl"));
        material.SetColour("_Color", colour);
        if (keyword is not null)
            material.EnableKeyword(keyword);
        return material;
    }
}
