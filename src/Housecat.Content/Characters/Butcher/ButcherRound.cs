using Housecat.Content.Characters.Minds;
using Housecat.Engine.Maths;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Characters.Butcher;

/// <summary>Where the butcher's day takes place, in world space. His floor lies at height 0.</summary>
public sealed record ButcherRound
{
    /// <summary>Metres.</summary>
    public const float CounterHeight = 0.9f;

    /// <summary>All the floor that he may walk on, as X and Z.</summary>
    public required Rect Floor { get; init; }

    /// <summary>The zones that he keeps order in. What the cat does elsewhere is not his business.</summary>
    public required AreaZoneType[] Zones { get; init; }

    /// <summary>He starts here, and sharpens his knife.</summary>
    public required Station Block { get; init; }

    /// <summary>He wipes a top that begins 0.55 m before him.</summary>
    public required Station Counter { get; init; }

    /// <summary>Facing the chart of cuts, 0.9 m off.</summary>
    public required Station Picture { get; init; }
}
