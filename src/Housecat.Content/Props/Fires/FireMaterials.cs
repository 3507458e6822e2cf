using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;

namespace Housecat.Content.Props;

/// <summary>Materials whose numbers change in play, so each use gets a new one.</summary>
internal static class ChangingMaterials
{
    public static Material Bulb() => new(Load("Bulb.glsl"));

    public static Material Halo()
    {
        var halo = Bulb().WithBlending(BlendMode.Alpha);
        halo.EnableKeyword("HALO");
        return halo;
    }

    /// <summary>Lit by a <see cref="Game.Props.Wardrobe.WardrobeLightUpdater"/>.</summary>
    public static Material StageBulbs() => new(Load("StageBulbs.glsl"));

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

    public static Material Puddle() => new(Load("Meltwater.glsl"));

    public static Material[] Samples() =>
        [
            Bulb(),
            Halo(),
            StageBulbs(),
            Flames(),
            Charring(),
            Charring(Patterns.Earth(Palette.Soil).Material.Texture),
            Crumbling(),
            Puddle(),
        ];

    private static Shader Load(string file) => Shader.Load(typeof(ChangingMaterials), file);
}
