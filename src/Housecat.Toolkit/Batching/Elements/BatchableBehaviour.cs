using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Batching.Groups;
using Housecat.Toolkit.Batching.Merging;

namespace Housecat.Toolkit.Batching.Elements;

/// <summary>
/// Offers one material's worth of a renderer to a group, and stops the renderer drawing it while it is merged.
/// </summary>
public abstract class BatchableBehaviour<TSharedData> : Component, IBatchBehaviour
    where TSharedData : struct, IBaseSharedData
{
    /// <summary>A renderer with several materials takes an element for each, since a group draws only one.</summary>
    internal int _subMesh;

    /// <summary>Raised when its object is switched on, for whoever manages its group.</summary>
    public event Action<IBatchBehaviour>? OnWakeUp;

    /// <summary>Raised when its object is switched off.</summary>
    public event Action<IBatchBehaviour>? OnSleep;

    /// <summary>While it is set, enabling and disabling the element tell its group nothing.</summary>
    [NotCloned]
    public bool IsSleeping { get; set; }

    public MeshRenderer? Renderer { get; private set; }

    public Mesh? Mesh => Renderer?.Mesh;

    public CustomMeshData MeshDataInstance { get; private set; }

    public IBatchGroup<TSharedData>? ParentGroup { get; private set; }

    /// <summary>Its position in all of its group's lists.</summary>
    [NotCloned]
    public int SharedDataIndex { get; internal set; }

    internal bool ForceNoBatching { get; private set; }

    public bool IsInGroup => ParentGroup is not null;

    public bool IsMerged => IsInGroup && SharedData.BatchState != BatchState.CannotBeBatched;

    /// <summary>Only while it is in a group.</summary>
    public ref TSharedData SharedData => ref ParentGroup!.SharedDataAt(SharedDataIndex);

    /// <summary>Where its mesh stands.</summary>
    public Transform DrawnTransform => Renderer?.Transform ?? Transform;

    /// <summary>Looks for its renderer again. A changed mesh is merged again only after it rejoins a group.</summary>
    public void Initialize()
    {
        Renderer?.SetDrawnElsewhere(_subMesh, false);
        Renderer = GetGraphicsTargets();
        UpdateBatchState();
    }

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

    /// <summary>Keeps it out of the merged mesh while it stays in its group, as when it is held.</summary>
    public void SetBatchingState(bool canBeBatched) => ForceNoBatching = !canBeBatched;

    public abstract TSharedData CreateDefaultSharedData();

    public virtual void UpdateBatchState() => Renderer?.SetDrawnElsewhere(_subMesh, IsMerged);

    public virtual void OnPostUpdate() { }

    /// <summary>False once the renderer was hidden or restyled in a way that the merged mesh would not show.</summary>
    internal bool LooksTheSameIn(IBatchGroup group, in CustomMeshData merged) =>
        Renderer is { IsActiveAndEnabled: true, ForceRenderingOff: false } own
        && own.Mesh == merged.Mesh
        && own.Mesh.Version == merged.Version
        && own.SceneObject.Layer == group.Renderer.SceneObject.Layer
        && own.RenderingLayers == group.Renderer.RenderingLayers
        && _subMesh < own.SharedMaterials.Length
        && HasMaterialFor(group, own);

    internal virtual bool PrepareToJoin(IBatchGroup group)
    {
        Renderer ??= GetGraphicsTargets();
        if (!BatchingValidator.Accepts(Mesh))
            return false;

        MeshDataInstance = new CustomMeshData(Mesh!, _subMesh);
        return MeshDataInstance.IndicesCount > 0;
    }

    internal void Join(IBatchGroup<TSharedData> group, int index) => (ParentGroup, SharedDataIndex) = (group, index);

    internal void Leave()
    {
        ParentGroup = null;
        UpdateBatchState();
        OnRemoveFromGroup();
    }

    private protected virtual bool HasMaterialFor(IBatchGroup group, MeshRenderer own) =>
        !own.HasProperties && own.SharedMaterials[_subMesh] == group.Renderer.SharedMaterial;

    protected virtual MeshRenderer? GetGraphicsTargets() => Get<MeshRenderer>();

    protected virtual void OnAwake() { }

    protected virtual void OnRemoveFromGroup() { }

    protected virtual void OnElementDestroy() { }

    protected sealed override void OnWake()
    {
        Initialize();
        OnAwake();
    }

    protected override void OnEnable() => (IsSleeping ? null : OnWakeUp)?.Invoke(this);

    protected override void OnDisable() => (IsSleeping ? null : OnSleep)?.Invoke(this);

    protected sealed override void OnDestroy()
    {
        ParentGroup?.RemoveInternalData(SharedDataIndex);
        OnElementDestroy();
    }
}
