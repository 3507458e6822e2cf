/*
 * Counts plug moves of one socket type in one direction, and ends when the count reaches
 * SubTaskCount.
 */
using Housecat.Game.Props.SpringSockets;

namespace Housecat.Game.Quests.Tasks.Attaching;

/// <summary>Counts spring plugs of one type being pulled out, or put in.</summary>
public sealed class TaskPlug : QuestTask
{
    internal SpringSocket.SocketType PlugType;
    internal bool IsUnplug = true;

    protected override void ActivateTask() => _environmentEventCollector.OnPlug += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnPlug -= Check;

    private void Check(SpringSocket socket, SpringPlug plug, bool isPlugged)
    {
        // With IsUnplug true, a plug pulled out arrives as isPlugged false, the two differ, and it
        // counts.
        if (plug.SocketType == PlugType && isPlugged != IsUnplug)
            ActionSubTaskIncrement();
        EndIf(SubTaskCompletedCount >= SubTaskCount);
    }
}
