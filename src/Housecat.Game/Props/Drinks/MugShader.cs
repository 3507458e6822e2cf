using Housecat.Engine.Graphics.Materials;

namespace Housecat.Game.Props.Drinks;

/// <summary>What the liquid in a mug or a juicer's jar is told.</summary>
public static class MugShader
{
    /// <summary>The fill, from 0 to 1.</summary>
    public static readonly ShaderProperty Progress = "_Progress";
    public static readonly ShaderProperty Colour = "_Color";
    public static readonly ShaderProperty Waves = "_Waves";
}
