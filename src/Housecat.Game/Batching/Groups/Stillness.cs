using Housecat.Engine.Scenes;
using Housecat.Toolkit.Batching;

namespace Housecat.Game.Batching.Groups;

/// <summary>Counts down while a thing keeps its pose. Drift is measured from where the count last started.</summary>
public struct Stillness(Transform transform, float now)
{
    /// <summary>Seconds.</summary>
    private const float AfterJoining = 10f;
    private const float AfterMoving = 2f;

    private const float SquaredLength = 2e-8f;
    private const float SquaredTurn = 2e-7f;

    private WorldPose _lastPose = WorldPose.Of(transform);
    private int _seenVersion = transform.Version;
    private float _lastTime = now;
    private float _remainingTime = AfterJoining;

    /// <param name="hasChanged">Something other than its pose starts the count again.</param>
    public BatchState Update(Transform transform, float now, bool hasChanged = false)
    {
        var isStill =
            transform.Version == _seenVersion || WorldPose.Of(transform).IsNear(_lastPose, SquaredLength, SquaredTurn);
        if (isStill && !hasChanged)
            _remainingTime -= now - _lastTime;
        else
            (_lastPose, _remainingTime) = (WorldPose.Of(transform), AfterMoving);

        (_lastTime, _seenVersion) = (now, transform.Version);
        return _remainingTime <= 0 ? BatchState.BatchedAndStatic : BatchState.CannotBeBatched;
    }
}
