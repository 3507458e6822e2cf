using Housecat.Engine.Graphics.Materials;

namespace Housecat.Game.Props.Lamps;

/// <summary>The glass and the halo of a bulb, which light together.</summary>
internal static class BulbMaterials
{
    public static readonly ShaderProperty GardlandLightSystemProperty = "_OnParameter";

    public static void Light(Material glass, Material halo, bool isLit)
    {
        glass.SetFloat(GardlandLightSystemProperty, isLit ? 1f : 0f);
        halo.SetFloat(GardlandLightSystemProperty, isLit ? 1f : 0f);
    }
}
