/*
 * Makes a new material from a shader at each call, so that one prop's changing values don't show
 * on another.
 */
using Housecat.Engine.Graphics.Materials;

namespace Housecat.Content.Props;

/// <summary>Materials whose numbers change in play, so each use gets a new one.</summary>
internal static class ChangingMaterials
{
    public static Material Bulb() => new(Load("Bulb.glsl"));

    public static Material Halo()
    {
        // The bulb's shader again, with a keyword and blending set on this new copy only, so plain
        // bulbs keep their look.
        var halo = Bulb().WithBlending(BlendMode.Alpha);
        halo.EnableKeyword("HALO");
        return halo;
    }

    /// <summary>Lit by a <see cref="Game.Props.Wardrobe.WardrobeLightUpdater"/>.</summary>
    public static Material StageBulbs() => new(Load("StageBulbs.glsl"));

    public static Material Flames() => new(Load("Bonfire.glsl"));

    public static Material Charring() => new(Load("Embers.glsl"));

    public static Material Crumbling()
    {
        var ash = Charring();
        ash.EnableKeyword("CRUMBLING");
        return ash;
    }

    public static Material Puddle() => new(Load("Meltwater.glsl"));

    /// <summary>
    /// One of each kind; a new kind has to be added here by hand.
    /// </summary>
    public static Material[] Samples() => [Bulb(), Halo(), StageBulbs(), Flames(), Charring(), Crumbling(), Puddle()];

    private static Shader Load(string file) => Shader.Load(typeof(ChangingMaterials), file);
}
