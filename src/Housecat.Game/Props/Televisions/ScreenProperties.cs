/*
 * Names the properties and keywords of the screen's shader, and switches its two features on or
 * off for a material.
 */
using Housecat.Engine.Graphics.Materials;

namespace Housecat.Game.Props.Televisions;

/// <summary>What the shader of a television's screen reads.</summary>
internal static class ScreenProperties
{
    public const string ScreenEnabledKeyword = "_SCREEN_ENABLED";
    public const string ScreenEffectKeyword = "_USE_SCREEN_EFFECT";

    /// <summary>
    /// Takes a share and not metres: RateUSTV moves it towards 1 while the cat is near and towards
    /// 0 when it is away.
    /// </summary>
    public static readonly ShaderProperty DistanceToCat = "_DistanceToCat";
    public static readonly ShaderProperty EnablingPower = "_EnablingPower";
    private static readonly ShaderProperty UseScreenEffect = "_UseScreenEffect";
    private static readonly ShaderProperty ScreenEnabled = "_ScreenEnabled";

    /// <summary>
    /// Sets the number and the keyword together, so that the two cannot disagree.
    /// </summary>
    public static void SetScreenEffect(this Material screen, bool isOn)
    {
        screen.SetInt(UseScreenEffect, isOn ? 1 : 0);
        screen.SetKeyword(ScreenEffectKeyword, isOn);
    }

    public static void SetScreenEnabled(this Material screen, bool isOn)
    {
        screen.SetInt(ScreenEnabled, isOn ? 1 : 0);
        screen.SetKeyword(ScreenEnabledKeyword, isOn);
    }
}
