namespace Housecat.Game.Hud.Cards;

/// <summary>From the first to make way to the last. Cards of one rank wait for one another.</summary>
public enum CardRank
{
    /// <summary>Nobody asked for it.</summary>
    Question,

    /// <summary>What is done, and what the player should know.</summary>
    News,

    /// <summary>What the player is to be proud of.</summary>
    Praise,

    /// <summary>Why something has just happened, or hasn't.</summary>
    Note,

    /// <summary>The player has called it up.</summary>
    Message,

    /// <summary>Whatever else was going on, it is over.</summary>
    Blow,
}
