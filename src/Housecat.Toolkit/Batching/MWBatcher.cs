/*
 * Holds the registered groups and runs one pass over them in the frame's layout phase. A pass
 * applies waiting registrations, lets members in and out, then asks each group that may merge for
 * its candidates and rebuilds where they changed. Work is spread over frames: new groups wait once
 * a pass has merged enough, and far shapes are made in passes that merged nothing. The element
 * list, hash list and batch data are reused from group to group, so groups are rebuilt one after
 * another.
 */
using System.Runtime.InteropServices;
using Housecat.Engine;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Jobs;
using Housecat.Engine.Timing;
using Housecat.Toolkit.Batching.Groups;
using Housecat.Toolkit.Batching.Merging;

namespace Housecat.Toolkit.Batching;

/// <summary>
/// Just before each frame is drawn, rebuilds the merged mesh of every group whose resting elements changed.
/// </summary>
public sealed partial class MWBatcher
{
    /// <summary>Elements merged, after which a pass starts on no new group.</summary>
    private const int BusyPass = 20;

    private readonly Runtime _runtime = Runtime.Current;
    private readonly List<IBatchGroup> _groups = [];
    /// <summary>
    /// Registrations wait here, so that _groups does not change while a pass walks through it.
    /// </summary>
    private readonly SortedList<int, ListChangeRequest<IBatchGroup>> _modificationRequests = [];
    private readonly List<BatchElementData> _elementsData = [];
    private readonly List<int> _hashData = [];
    private readonly BatchData _batchData = new();
    /// <summary>
    /// NaN equals no number, so the first pass runs even at time 0.
    /// </summary>
    private float _lastUpdateTime = float.NaN;

    /// <summary>Reads a merged mesh, which must not change meanwhile.</summary>
    private JobHandle _coarsening;

    public MWBatcher() => _runtime.Loop.On(FramePhase.Layout, BatchMeshes);

    public static MWBatcher Instance => Runtime.Current.State<MWBatcher>();

    public static int AvailableThreads => JobSystem.WorkerCount;

    internal int MergedInLastPass { get; private set; }

    public void RegisterGroup(IBatchGroup group) =>
        _modificationRequests[group.InstanceId] = new(RequestType.Add, group);

    public void RemoveGroup(IBatchGroup group) =>
        _modificationRequests[group.InstanceId] = new(RequestType.Remove, group);

    /// <summary>Whether any element is waiting to join or leave a group.</summary>
    public bool HasElementsChanges() => _groups.Exists(static group => group.HasElementsChanges);

    private void BatchMeshes()
    {
        // One pass for each moment: while time stands still, nothing is merged.
        if (_runtime.Time.Now == _lastUpdateTime)
            return;

        (_lastUpdateTime, MergedInLastPass) = (_runtime.Time.Now, 0);
        UpdateGroups();

        // All members move first: joining one group takes an element out of another.
        foreach (var group in _groups)
            group.UpdateGroup();
        // A forced group skips both tests. With 19 elements merged so far, a new group of 50 still
        // starts and brings the count to 69. After that, groups not yet merged wait, while merged
        // ones are still rebuilt.
        foreach (var group in _groups)
            if ((group.CanBatchGroup && !CanWait(group)) || group.NeedToBeForceReBatched)
                Batch(group);
        // A pass that merged nothing suggests that things have settled, so a mesh coarsened now is
        // less likely to be rebuilt soon.
        if (MergedInLastPass == 0)
            MakeFarShapes();
    }

    /// <summary>Of one mesh at a time, and of none that is near, where something may soon stir again.</summary>
    private void MakeFarShapes()
    {
        const float Near = 3;
        // Starts nothing while the last job still runs, or where there is no camera to measure
        // from.
        if (
            !_coarsening.IsDone
            || _runtime.Graphics is not { IsHeadless: false, MainCamera.Transform.Position: var eye }
        )
            return;

        foreach (var group in _groups)
        {
            // Compares squares, which saves a root: bounds 2 away give 4, not above 9, and are
            // left alone; 4 away gives 16 and will do.
            if (
                group is { FarDetail: > 0, BatchedMesh: { HasFarShapes: false, IndexCount: > 0 } mesh }
                && group.Renderer is { Enabled: true } renderer
                && renderer.Bounds.DistanceSquared(eye) > Near * Near
            )
            {
                _coarsening = _runtime.Jobs.Schedule(new CoarseningJob(mesh, group.FarDetail));
                // The other groups get their turn in later passes.
                return;
            }
        }
    }

    /// <summary>
    /// All the rooms of a new scene come to rest in the same frame. Until merged, their props draw themselves.
    /// </summary>
    private bool CanWait(IBatchGroup group) =>
        MergedInLastPass >= BusyPass && group.BatchState is BatchState.Undefined or BatchState.CannotBeBatched;

    private void UpdateGroups()
    {
        for (var i = 0; i < _modificationRequests.Count; i++)
        {
            var (type, group) = _modificationRequests.GetValueAtIndex(i);
            // A group disabled and enabled again between passes has only its Add left and is still
            // in the list, so it must not be added twice.
            if (type == RequestType.Remove)
                _groups.Remove(group);
            else if (!_groups.Contains(group))
                _groups.Add(group);
        }
        _modificationRequests.Clear();
    }

    private void Batch(IBatchGroup group)
    {
        _elementsData.Clear();
        _hashData.Clear();
        // Fills both lists, which is why they are cleared first.
        var state = group.TryToBatch(_elementsData, _hashData);
        var hash = _hashData.Count == 0 ? 0 : BatcherJobUtils.ComputeArrayFNVHash(CollectionsMarshal.AsSpan(_hashData));
        // Catches changes in who was picked: positions 0, 1 last time and 0, 1, 2 now give
        // different hashes, though no merged member left.
        if (state != BatchState.CannotBeBatched && hash != group.Hash)
            state = BatchState.ReBatchingRequired;

        // Kept before it is overwritten, to tell a group that has just stopped being merged from
        // one that already was not.
        var previous = group.BatchState;
        (group.Hash, group.BatchState) = (hash, state);
        // Renderers are switched after a rebuild or when merging has just become impossible. In
        // the other cases they already match.
        if (state == BatchState.ReBatchingRequired)
            Rebuild(group);
        else if (state == BatchState.BatchedAndStatic || state == previous)
            return;

        group.UpdateRenderVisibility(state != BatchState.CannotBeBatched);
        group.PostBatchUpdate();
    }

    private void Rebuild(IBatchGroup group)
    {
        // The job may be reading the very mesh that is written below, so it has to end first.
        _coarsening.Complete();
        // Made once and then refilled, so the group's renderer keeps the same mesh.
        if (group.BatchedMesh is null)
            group.SetupMesh(new Mesh(group.Name));

        _batchData.Begin(_elementsData, group.TransformMatrix, group.GetBaseVertexFlags());
        _batchData.Allocate(BatcherUtils.LayoutOf(_batchData.AvailableAttributes));
        RunOverElements(new RawMeshBatchingJob(_batchData, group as IBatchInstancingGroup));
        _batchData.ApplyTo(group.BatchedMesh!);
        // Counts towards BusyPass and holds back far shapes in this pass.
        MergedInLastPass += _elementsData.Count;
    }

    /// <summary>
    /// Blocks until every element is done, so the caller can go on to ApplyTo and later clear the
    /// shared lists.
    /// </summary>
    private void RunOverElements<TJob>(TJob job)
        where TJob : IParallelJob =>
        _runtime
            .Jobs.ScheduleParallel(
                job,
                _elementsData.Count,
                BatcherUtils.GetInnerLoopCounts(_elementsData.Count, AvailableThreads)
            )
            .Complete();

    /// <summary>
    /// Runs on beyond the pass that scheduled it, and Rebuild waits for it before writing any mesh.
    /// </summary>
    private readonly record struct CoarseningJob(Mesh Mesh, float Detail) : IJob
    {
        public void Execute() => Mesh.MakeFarShapes(Detail);
    }
}
