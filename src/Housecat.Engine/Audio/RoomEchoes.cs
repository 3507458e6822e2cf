using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Audio;

/// <summary>The rooms of a place and how each of them answers a sound. Outside them all there is no echo.</summary>
public sealed class RoomEchoes : Component
{
    private readonly List<(Bounds Inside, Echo Echo)> _rooms = [];

    /// <summary>Where rooms overlap, the one added last counts.</summary>
    public void Add(Bounds inside, Echo echo) => _rooms.Add((inside, echo));

    public Echo At(Vector3 point)
    {
        for (var i = _rooms.Count - 1; i >= 0; i--)
            if (_rooms[i].Inside.Contains(point))
                return _rooms[i].Echo;
        return default;
    }

    protected override void OnEnable() => Audio.Echoes = this;

    protected override void OnDisable()
    {
        if (Audio.Echoes == this)
            Audio.Echoes = null;
    }
}
