namespace Housecat.Game.Interaction.Hitting;

/// <summary>A tool that hears the three moments of every swipe made while it is held, and a throw.</summary>
public interface IHitHandable
{
    void OnStartHit() { }

    /// <summary>The moment at which the swipe lands.</summary>
    void OnHit() { }

    void OnEndHit() { }

    /// <summary>Returns whether it has done something else than to be thrown.</summary>
    bool OnThrow() => false;
}
