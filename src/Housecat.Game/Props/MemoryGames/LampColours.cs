/*
 * Sets a lamp's material colour at once or over time. Only SetLamp also zeroes _MainTextureWeight,
 * so it should come before the first TweenLamp, which changes nothing but the colour.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.MemoryGames;

/// <summary>The plain colour of a lit button.</summary>
internal static class LampColours
{
    public static void SetLamp(this Renderer lamp, Colour colour)
    {
        lamp.Material.Colour = colour;
        lamp.Material.SetFloat("_MainTextureWeight", 0f);
    }

    public static Tween TweenLamp(this Renderer lamp, Colour from, Colour to, float seconds) =>
        lamp.Runtime.Tweens.Value(from, to, seconds, colour => lamp.Material.Colour = colour).Eased(Ease.InOutSine);
}
