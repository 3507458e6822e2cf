/*
 * Carries a candidate's stillness, which TransformBasedSelectorJob updates by reference, beside
 * its batch state.
 */
using Housecat.Toolkit.Batching;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Game.Batching.Groups;

public struct TransformBasedBatchSharedData : IBaseSharedData
{
    public Stillness Stillness;

    public BatchState BatchState { get; set; }
}
