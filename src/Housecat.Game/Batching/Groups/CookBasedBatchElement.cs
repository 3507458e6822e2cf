using Housecat.Engine.Scenes;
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
    private bool _forceNoBatching;
    private Vector2 _step;

    public event Action<IManagedBatchBehaviour>? OnWakeUp;

    public event Action<IManagedBatchBehaviour>? OnSleep;

    public BatchGroupMaterial GroupMaterial { get; set; }

    [NotCloned]
    public bool IsSleeping { get; set; }

    public DistanceCheckAgent? DistanceCheckAgent { get; private set; }

    public bool IsInWater { get; private set; }

    public void OnDropInWater() => IsInWater = true;

    public void OnGetFromWater() => IsInWater = false;

    public void UpdateCookStatus(float freezeStep, float cookStep)
    {
        _step = new Vector2(freezeStep, cookStep);
        if (IsInGroup)
            InstanceData = SharedData.currentCookStep = _step;
    }

    public override Vector2 CreateDefaultInstanceData() => _step;

    public void ForceWake()
    {
        IsSleeping = false;
        OnWakeUp?.Invoke(this);
    }

    public void ForceSleep()
    {
        IsSleeping = true;
        OnSleep?.Invoke(this);
    }

    public void SetBatchingState(bool canBeBatched)
    {
        _forceNoBatching = !canBeBatched;
        if (IsInGroup)
            SharedData.ForceNoBatching = _forceNoBatching;
    }

    public override CookBasedBatchSharedData CreateDefaultSharedData() =>
        new() { ForceNoBatching = _forceNoBatching, Stillness = new(DrawnTransform, Time.Now) };

    protected override void OnAwake() => DistanceCheckAgent = ManagedElements.FindAgent(this);

    protected override void OnEnable() => (IsSleeping ? null : OnWakeUp)?.Invoke(this);

    protected override void OnDisable() => (IsSleeping ? null : OnSleep)?.Invoke(this);
}
