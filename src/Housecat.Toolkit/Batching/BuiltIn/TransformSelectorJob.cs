/*
 * Compares each element's pose with the one stored in its shared data, and stores the new one for
 * the next pass.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Toolkit.Batching.BuiltIn;

/// <summary>Picks whatever has not moved since the last pass.</summary>
public readonly struct TransformSelectorJob : IBatchCandidateSelectorJob<TransformBatchSharedData>
{
    /// <summary>
    /// Limits are squares: 1e-6 stands for a length of 0.001.
    /// </summary>
    private const float SquaredLength = 1e-6f;
    private const float SquaredTurn = 1e-5f;

    public BatchState CalculateBatchState(ref TransformBatchSharedData data, Transform transform)
    {
        // Copied before the overwrite, or the pose would be compared with itself.
        var last = data.LastPose;
        data.LastPose = WorldPose.Of(transform);
        return data.LastPose.IsNear(last, SquaredLength, SquaredTurn)
            ? BatchState.BatchedAndStatic
            : BatchState.CannotBeBatched;
    }
}
