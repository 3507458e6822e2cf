using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Cranes;

namespace Housecat.Game.Quests.Tasks.Cars;

/// <summary>Ends when both wires are in. The first stays there if the cat is caught before it has brought the other.</summary>
public sealed class TaskFixTransistor : QuestTask
{
    private RigidbodyAttacher[] _sockets = [];
    private bool[] _arePlugged = [];

    public override void Init()
    {
        base.Init();
        _sockets = Scene.Find<TransistorLogic>() is { } box ? [box._firstAttacher, box._secondAttacher] : [];
    }

    public override void EraseData()
    {
        base.EraseData();
        _arePlugged = [.. _sockets.Select(static socket => socket.IsKeyAttached)];
    }

    public override void StartOver() => _arePlugged = [];

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnTransistorFixed += ActionTaskEnd;
        foreach (var (socket, isPlugged) in _sockets.Zip(_arePlugged))
            if (isPlugged)
                socket.AttachKey();
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnTransistorFixed -= ActionTaskEnd;
}
