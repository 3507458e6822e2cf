using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Hud.Hints;

/// <summary>
/// A doorway or a flight of stairs. While all that a hint points at lies beyond it, and the cat doesn't, the hint points here:
/// a pin behind a wall would lead into a dead end.
/// </summary>
public sealed class HintWaypoint : Component
{
    /// <summary>The rooms that can't be reached but through here, in the world.</summary>
    internal Bounds[] _beyond = [];

    public bool LeadsTo(Vector3 place)
    {
        foreach (var room in _beyond)
            if (room.Contains(place))
                return true;
        return false;
    }
}
