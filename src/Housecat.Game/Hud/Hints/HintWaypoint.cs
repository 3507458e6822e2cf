using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Hud.Hints;

/// <summary>
/// A doorway or a flight of stairs. While something that a hint points at lies beyond it, and the cat doesn't, the hint
/// points here too: a pin behind a wall alone would lead into a dead end.
/// </summary>
public sealed class HintWaypoint : Component
{
    /// <summary>
    /// Metres, level and in height, from which a cat is on its way through. A pin on the door-post beside its ear, or
    /// on the foot of the stairs that it climbs, would turn it back.
    /// </summary>
    private const float Threshold = 0.9f;
    private const float Height = 1f;

    /// <summary>The rooms that can't be reached but through here, in the world.</summary>
    internal Bounds[] _beyond = [];

    /// <summary>Metres from here to the other end of a flight of stairs.</summary>
    internal Vector3 _flight;

    private Vector3 _entrance;
    private bool _isOnStairs;

    /// <summary>Whether it has nothing more to show to the cat.</summary>
    public bool IsPassed { get; private set; }

    /// <summary>Goes to the other end of the stairs once the cat has set foot on them.</summary>
    public void Guide(Vector3 cat)
    {
        var way = cat - _entrance;
        var isOnWay = IsNear(way - _flight * Vector3.InverseLerp(Vector3.Zero, _flight.WithY(0f), way.WithY(0f)));
        _isOnStairs = isOnWay && (_isOnStairs || IsNear(way)) && !IsNear(way - _flight);
        Transform.Position = _isOnStairs ? _entrance + _flight : _entrance;
        IsPassed = !_isOnStairs && (isOnWay || LeadsTo(cat));
    }

    public bool LeadsTo(Vector3 place)
    {
        foreach (var room in _beyond)
            if (room.Contains(place))
                return true;
        return false;
    }

    protected override void OnWake() => _entrance = Transform.Position;

    private static bool IsNear(Vector3 way) => way.XZ.Length() < Threshold && MathF.Abs(way.Y) < Height;
}
