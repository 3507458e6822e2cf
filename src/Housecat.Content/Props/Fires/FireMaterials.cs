using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;

namespace Housecat.Content.Props;

/// <summary>Fire and what it leaves. Their numbers change in play, so each use gets a new one.</summary>
internal static class FireMaterials
{
    /// <param name="height">Metres that a tongue of it is high.</param>
    public static Material Flames(float height = 1)
    {
        var flames = new Material(Load("Flame.glsl"));
        flames.SetFloat("_Height", height);
        return flames;
    }

    /// <param name="texture">What the surface showed before.</param>
    public static Material Charring(Texture? texture = null) => new(Load("Embers.glsl")) { Texture = texture };

    public static Material Crumbling()
    {
        var ash = Charring();
        ash.EnableKeyword("CRUMBLING");
        return ash;
    }

    public static Material[] Samples() => [Flames(), Charring(), Charring(Compost.Picture), Crumbling()];

    private static Shader Load(string file) => Shader.Load(typeof(FireMaterials), file);
}
