using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Batching.Groups;

/// <summary>A group's rule for who may be merged. It reads transforms, so it runs on the main thread.</summary>
public interface IBatchCandidateSelectorJob<TSharedData>
    where TSharedData : struct, IBaseSharedData
{
    BatchState CalculateBatchState(ref TSharedData data, Transform transform);
}
