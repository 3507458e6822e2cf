using Housecat.Game.World.Presence;
using Housecat.Toolkit.Batching.Elements;

namespace Housecat.Game.Batching.Groups;

/// <summary>A prop's look, merged into its area's mesh while the prop lies still.</summary>
public sealed class TransformBasedBatchElement
    : BatchableBehaviour<TransformBasedBatchSharedData>,
        IManagedBatchBehaviour
{
    public BatchGroupMaterial GroupMaterial { get; set; }

    public DistanceCheckAgent? DistanceCheckAgent { get; private set; }

    public override TransformBasedBatchSharedData CreateDefaultSharedData() =>
        new() { Stillness = new(DrawnTransform, Time.Now) };

    protected override void OnAwake() => DistanceCheckAgent = ManagedElements.FindAgent(this);
}
