namespace Housecat.Game.Props.Breaking;

/// <summary>How collisions break a <see cref="Breakable"/>.</summary>
public enum PartingType
{
    /// <summary>When it hits something fast enough.</summary>
    Break = 0,

    /// <summary>Never: it takes a knife.</summary>
    Cut = 1,

    /// <summary>When something hits it fast enough.</summary>
    BreakFromAnySurface = 100,
}
