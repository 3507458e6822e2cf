using Housecat.Game.World.Presence;
using Housecat.Toolkit.Batching.Elements;

namespace Housecat.Game.Batching.Groups;

/// <summary>An element that areas put into groups and take out again.</summary>
public interface IManagedBatchBehaviour : IBatchBehaviour
{
    /// <summary>While it is set, enabling and disabling the element tell its group nothing.</summary>
    bool IsSleeping { get; set; }

    DistanceCheckAgent? DistanceCheckAgent { get; }

    BatchGroupMaterial GroupMaterial { get; }

    void ForceWake();

    void ForceSleep();

    /// <summary>Keeps it out of the merged mesh while it stays in its group, as when it is held.</summary>
    void SetBatchingState(bool canBeBatched);
}
