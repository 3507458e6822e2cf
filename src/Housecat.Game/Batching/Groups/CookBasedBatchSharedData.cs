/*
 * What the selector job reads and updates for one food between its checks.
 */
using Housecat.Toolkit.Batching;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Game.Batching.Groups;

public struct CookBasedBatchSharedData : IBaseSharedData
{
    public Stillness Stillness;

    /// <summary>Frozen in X, cooked in Y.</summary>
    public Vector2 currentCookStep;
    /// <summary>
    /// The step at the last change that counted, not at the last check.
    /// </summary>
    public Vector2 lastCookStep;

    public BatchState BatchState { get; set; }
}
