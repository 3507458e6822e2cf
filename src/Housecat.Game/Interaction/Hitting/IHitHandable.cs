namespace Housecat.Game.Interaction.Hitting;

/// <summary>A tool that hears the three moments of every swipe made while it is held.</summary>
public interface IHitHandable
{
    void OnStartHit() { }

    /// <summary>The moment at which the swipe lands.</summary>
    void OnHit() { }

    void OnEndHit() { }
}
