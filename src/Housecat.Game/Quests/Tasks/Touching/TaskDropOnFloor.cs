/*
 * Counts floor events in one of two ways, chosen by _isTypeCheck. By kind, each landing of a
 * matching prop adds one and none is taken back. By list, a marker moves from
 * _dynamicObjectsForDrop to _dropped as it lands and returns as it leaves, so it counts only once
 * while it lies there.
 */
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Touching;

/// <summary>Counts props that reach the floor: listed ones while they lie there, or any of a kind at each fall.</summary>
public sealed class TaskDropOnFloor : QuestTask
{
    internal List<SurfaceMarker> _dynamicObjectsForDrop = [];
    internal bool _isTypeCheck;
    internal InteractionObject _interactionObject;

    private readonly List<SurfaceMarker> _dropped = [];

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnDynamicObjectOnFloor += AddObjectToDrop;
        _environmentEventCollector.OnDynamicObjectLeaveFloor += RemoveObjectFromDrop;
    }

    protected override void DeactivateTask()
    {
        _environmentEventCollector.OnDynamicObjectOnFloor -= AddObjectToDrop;
        _environmentEventCollector.OnDynamicObjectLeaveFloor -= RemoveObjectFromDrop;
    }

    private void AddObjectToDrop(SurfaceMarker marker)
    {
        if (_isTypeCheck)
        {
            if (marker.InteractionObject == _interactionObject)
                CountOne();
        }
        else if (_dynamicObjectsForDrop.Remove(marker))
        {
            _dropped.Add(marker);
            CountOne();
        }
    }

    private void RemoveObjectFromDrop(SurfaceMarker marker)
    {
        // Before the task is received, a prop that is picked up stays in _dropped and keeps its
        // count. Afterwards it is taken off: with two props down, lifting one brings the count
        // from 2 to 1. By kind, _dropped stays empty and nothing happens here.
        if (!IsReceived || !_dropped.Remove(marker))
            return;

        _dynamicObjectsForDrop.Add(marker);
        ActionSubTaskDecrement();
    }
}
