namespace Housecat.Game.Characters.Butcher;

/// <summary>The events of the butcher's clips.</summary>
public static class ButcherAnimationEvents
{
    public const string OnKnifeSharped = "OnKnifeSharp";
}
