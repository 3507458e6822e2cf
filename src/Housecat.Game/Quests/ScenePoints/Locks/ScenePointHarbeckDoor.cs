using Housecat.Game.Props.Neighbours;

namespace Housecat.Game.Quests.ScenePoints.Locks;

/// <summary>Marks one of the neighbour's trades as done in any state but 0.</summary>
public sealed class ScenePointHarbeckDoor : ScenePoint
{
    /// <summary>The trade's place in each door's list.</summary>
    public int TradeID;

    private HarbeckDoor[] _doors = [];

    public override void Init() => _doors = Scene.FindAll<HarbeckDoor>();

    public override void RealizeState()
    {
        foreach (var door in _doors)
            door.Trades[TradeID].IsTraded = StateIndex != 0;
    }
}
