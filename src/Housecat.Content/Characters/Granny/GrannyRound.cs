using Housecat.Content.Characters.Minds;
using Housecat.Engine.Maths;

namespace Housecat.Content.Characters.Granny;

/// <summary>Where Granny's day takes place, in world space. Her floor lies at height 0.</summary>
public sealed record GrannyRound
{
    /// <summary>All the floor that she may walk on, as X and Z.</summary>
    public required Rect Floor { get; init; }

    /// <summary>
    /// She starts here, facing the television, and sits <see cref="GrannyClips.SeatDistance"/> behind it.
    /// </summary>
    public required Station Sofa { get; init; }

    public required Station Window { get; init; }

    public required Station Shelf { get; init; }

    /// <summary>Where she sweeps.</summary>
    public required Station Entrance { get; init; }

    /// <summary>Where she talks on the phone.</summary>
    public required Station Kitchen { get; init; }

    /// <summary>The middle of the picture. The scene needs a television.</summary>
    public required Vector3 Screen { get; init; }

    public required Vector3 WindowView { get; init; }

    /// <summary>She looks at each for four seconds.</summary>
    public required Vector3[] ShelfSights { get; init; }

    /// <summary>A cat in here is between her and the television, and wakes her from a nap.</summary>
    public required Bounds TableArea { get; init; }
}
