using Housecat.Engine.Graphics.Materials;

namespace Housecat.Content.Props;

/// <summary>Bulbs that can be switched. Their numbers change in play, so each use gets a new one.</summary>
internal static class LampMaterials
{
    private static readonly Shader BulbShader = Shader.Load(typeof(LampMaterials), "Bulb.glsl");

    public static Material Bulb() => new(BulbShader);

    public static Material Halo()
    {
        var halo = Bulb().WithBlending(BlendMode.Alpha);
        halo.EnableKeyword("HALO");
        return halo;
    }
}
