/*
 * Holds the latest freeze and cook values of a food and passes them to the batch. Inside a group
 * they go to both the instance data and the shared data, where the selector job looks for changes.
 * Outside one they wait in a field, which supplies the instance data when it is created.
 */
using Housecat.Game.Props.Aquariums;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Presence;
using Housecat.Toolkit.Batching.Elements;

namespace Housecat.Game.Batching.Groups;

/// <summary>A food's look, which takes how frozen and how cooked it is into the merged mesh.</summary>
public sealed class CookBasedBatchElement
    : BatchableInstancingBehaviour<CookBasedBatchSharedData, Vector2>,
        IManagedBatchBehaviour,
        ICookDisplay,
        IWaterElement
{
    private Vector2 _step;

    public BatchGroupMaterial GroupMaterial { get; set; }

    public DistanceCheckAgent? DistanceCheckAgent { get; private set; }

    [Uncalled]
    public bool IsInWater { get; private set; }

    public void OnDropInWater() => IsInWater = true;

    public void OnGetFromWater() => IsInWater = false;

    public void UpdateCookStatus(float freezeStep, float cookStep)
    {
        _step = new Vector2(freezeStep, cookStep);
        if (IsInGroup)
            InstanceData = SharedData.currentCookStep = _step;
    }

    /// <summary>
    /// Values set before the element joined are picked up here.
    /// </summary>
    public override Vector2 CreateDefaultInstanceData() => _step;

    public override CookBasedBatchSharedData CreateDefaultSharedData() =>
        new() { Stillness = new(DrawnTransform, Time.Now) };

    protected override void OnAwake() => DistanceCheckAgent = ManagedElements.FindAgent(this);
}
