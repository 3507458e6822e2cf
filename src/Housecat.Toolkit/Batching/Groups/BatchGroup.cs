/*
 * Decides in each pass which members go into the merged mesh and switches between that mesh and
 * the members' own renderers. The batcher calls UpdateGroup, then TryToBatch, and after a rebuild
 * or a change of state UpdateRenderVisibility and PostBatchUpdate. Each member's decision is kept
 * in its shared data, where the next pass compares against it. Disabling the group undoes the
 * merge but keeps the members.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Batching.Elements;
using Housecat.Toolkit.Batching.Merging;

namespace Housecat.Toolkit.Batching.Groups;

/// <summary>
/// Draws those of its members that its selector picks as one mesh, with the renderer on its own object.
/// </summary>
public abstract partial class BatchGroup<TBehaviour, TSharedData, TSelectorJob> : Behaviour, IBatchGroup<TSharedData>
    where TBehaviour : BatchableBehaviour<TSharedData>
    where TSharedData : struct, IBaseSharedData
    where TSelectorJob : struct, IBatchCandidateSelectorJob<TSharedData>
{
    private bool _nextVisibilityState;
    /// <summary>
    /// Set when a merged member leaves. If one of three leaves and a new one is picked in the same
    /// pass, the positions are 0, 1, 2 as before and so is the hash, yet the mesh must be rebuilt.
    /// </summary>
    private bool _needToReBatch;

    public float FarDetail { get; set; }

    public string Name => SceneObject.Name;

    public Mesh? BatchedMesh { get; private set; }

    public MeshRenderer Renderer => field ??= Require<MeshRenderer>();

    public bool CanBatchGroup { get; private set; }

    public bool NeedToBeForceReBatched { get; private set; }

    [NotCloned]
    public BatchState BatchState { get; set; } = BatchState.Undefined;

    [NotCloned]
    public ulong Hash { get; set; }

    public virtual Matrix4x4 TransformMatrix => Transform.WorldToLocal;

    public virtual VertexAttributeFlags GetBaseVertexFlags() => VertexAttributeFlags.Nothing;

    /// <summary>Merges every member in the next pass, whatever the selector would say.</summary>
    public void ForceReBatch() => NeedToBeForceReBatched = true;

    public BatchState TryToBatch(List<BatchElementData> candidates, List<int> hashData)
    {
        var (selector, isForced, hasChanged) = (CreateSelectorJob(), NeedToBeForceReBatched, _needToReBatch);
        // Both requests are used up here. A pass that skips this group does not call this method,
        // so they stay set until one does.
        NeedToBeForceReBatched = _needToReBatch = false;
        for (var i = 0; i < _elements.Count; i++)
        {
            var element = _elements[i];
            ref var data = ref SharedDataAt(i);
            // Read before the selector runs, because that gets the data by reference and may write
            // to it.
            var wasMerged = data.BatchState != BatchState.CannotBeBatched;
            var state =
                isForced ? BatchState.ReBatchingRequired
                : element.ForceNoBatching ? BatchState.CannotBeBatched
                : selector.CalculateBatchState(ref data, element.DrawnTransform);
            // Holds in a forced pass too: force overrides the selector and ForceNoBatching, but
            // not LooksTheSameIn.
            if (state == BatchState.CannotBeBatched || !element.LooksTheSameIn(this, _meshesData[i]))
            {
                data.BatchState = BatchState.CannotBeBatched;
                // A member that drops out must vanish from the merged mesh, or it would be drawn
                // twice. One that was not merged before changes nothing.
                hasChanged |= wasMerged;
                continue;
            }

            data.BatchState = state;
            candidates.Add(new BatchElementData(_meshesData[i], element.DrawnTransform.LocalToWorld, i));
            // A forced pass lists no positions, so its hash is 0. The next ordinary pass then
            // finds another hash and rebuilds with what the selector picks.
            if (!isForced)
                hashData.Add(i);
        }

        // With no candidates left there is nothing to rebuild, so this case comes before any
        // change or force.
        return candidates.Count == 0 ? BatchState.CannotBeBatched
            : hasChanged || isForced ? BatchState.ReBatchingRequired
            : BatchState.BatchedAndStatic;
    }

    public void SetupMesh(Mesh mesh)
    {
        BatchedMesh = mesh;
        OnMeshSetup();
    }

    /// <summary>
    /// Only noted here, so that the group's renderer and its members switch together in
    /// PostBatchUpdate.
    /// </summary>
    public void UpdateRenderVisibility(bool visible) => _nextVisibilityState = visible;

    public void PostBatchUpdate()
    {
        Renderer.Enabled = _nextVisibilityState;
        OnGroupPostUpdate();
        foreach (var element in _elements)
        {
            element.UpdateBatchState();
            element.OnPostUpdate();
        }
    }

    /// <summary>Called once in each pass.</summary>
    protected abstract TSelectorJob CreateSelectorJob();

    protected virtual void OnMeshSetup() => Renderer.Mesh = BatchedMesh;

    protected virtual bool CanBatchGroupCheck() => true;

    protected virtual void OnGroupPostUpdate() { }

    protected override void OnEnable() => MWBatcher.Instance.RegisterGroup(this);

    // Nothing would keep the merged mesh up to date, so the members go back to drawing themselves.
    protected override void OnDisable()
    {
        MWBatcher.Instance.RemoveGroup(this);
        for (var i = 0; i < _elements.Count; i++)
            SharedDataAt(i).BatchState = BatchState.CannotBeBatched;
        (BatchState, Hash, _nextVisibilityState) = (BatchState.CannotBeBatched, 0, false);
        // Without a merged mesh the members have not handed over their drawing, so there is
        // nothing to switch back. The hash of 0 makes the first pass after enabling rebuild.
        if (BatchedMesh is not null)
            PostBatchUpdate();
    }

    /// <summary>
    /// The batcher creates this mesh, but the group owns it.
    /// </summary>
    protected override void OnDestroy() => BatchedMesh?.Dispose();
}
