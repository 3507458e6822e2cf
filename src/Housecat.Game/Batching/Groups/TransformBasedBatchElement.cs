using Housecat.Engine.Scenes;
using Housecat.Game.World.Presence;
using Housecat.Toolkit.Batching.Elements;

namespace Housecat.Game.Batching.Groups;

/// <summary>A prop's look, merged into its area's mesh while the prop lies still.</summary>
public sealed class TransformBasedBatchElement
    : BatchableBehaviour<TransformBasedBatchSharedData>,
        IManagedBatchBehaviour
{
    private bool _forceNoBatching;

    public event Action<IManagedBatchBehaviour>? OnWakeUp;

    public event Action<IManagedBatchBehaviour>? OnSleep;

    public BatchGroupMaterial GroupMaterial { get; set; }

    [NotCloned]
    public bool IsSleeping { get; set; }

    public DistanceCheckAgent? DistanceCheckAgent { get; private set; }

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

    public override TransformBasedBatchSharedData CreateDefaultSharedData() =>
        new() { ForceNoBatching = _forceNoBatching, Stillness = new(DrawnTransform, Time.Now) };

    protected override void OnAwake() => DistanceCheckAgent = ManagedElements.FindAgent(this);

    protected override void OnEnable() => (IsSleeping ? null : OnWakeUp)?.Invoke(this);

    protected override void OnDisable() => (IsSleeping ? null : OnSleep)?.Invoke(this);
}
