using Housecat.Game.Quests.ScenePoints;

namespace Housecat.Game.Quests.Awards;

/// <summary>Sets scene points. The end of the task saves them.</summary>
public abstract class ScenePointAward : TaskAward
{
    internal int _stateIndex;

    /// <summary>Otherwise the scene shows the change only after its next load.</summary>
    internal bool _isNeedToRealizeState;

    protected void Change(params ScenePoint?[] points)
    {
        foreach (var point in points)
        {
            if (point is null)
            {
                Log.Error($"ScenePoint on gameObject {SceneObject.Name} is not set");
                return;
            }

            point.StateIndex = _stateIndex;
            if (_isNeedToRealizeState)
                point.RealizeState();
        }
    }
}
