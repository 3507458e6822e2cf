using Housecat.Content.Characters.Minds;
using Housecat.Engine.Maths;

namespace Housecat.Content.Characters.Mechanic;

/// <summary>
/// Where the mechanic's day takes place, in world space. His floor lies at height 0. The car and the posters are in
/// the zone Garage; the crate, the bench and the stool are outside it, beyond the roller door.
/// </summary>
public sealed record MechanicRound
{
    /// <summary>All the floor that he may walk on, as X and Z.</summary>
    public required Rect Floor { get; init; }

    /// <summary>He starts here.</summary>
    public required Station Car { get; init; }

    /// <summary>Where he mourns the car once it has crashed.</summary>
    public required Station Wreck { get; init; }

    public required Station Posters { get; init; }

    /// <summary>He digs in something about 0.5 m high, 0.6 m before him.</summary>
    public required Station Crate { get; init; }

    /// <summary>He hammers at <see cref="MechanicClips.Nail"/> from here.</summary>
    public required Station Bench { get; init; }

    /// <summary>
    /// Facing the tablet, 0.45 m off. He sits <see cref="MechanicClips.SeatDistance"/> behind it, 0.45 m up.
    /// </summary>
    public required Station Stool { get; init; }
}
