namespace Housecat.Game.Characters.Anatomy.Animations;

/// <summary>The events that actors have in common.</summary>
public static class SharedAnimationEvents
{
    public const string StoodUp = nameof(StoodUp);
}
