using Housecat.Engine.Scenes;
using Housecat.Game.Props.Doors;

namespace Housecat.Game.Quests.ScenePoints.Locks;

/// <summary>Keeps the big watch shut in state 0, and lets it open in state 1.</summary>
public sealed class ScenePointBigWatch : ScenePoint
{
    private BigWatch? _bigWatch;

    public override void Init() => _bigWatch = Scene.Find<BigWatch>();

    public override void RealizeState()
    {
        if (!_bigWatch.IsAlive() || StateIndex is not (0 or 1))
            return;

        _bigWatch.IsWatchBlocked = StateIndex == 0;
        if (StateIndex == 1 && _bigWatch.IsCatInArea)
            _bigWatch.OpenWatch();
    }
}
