/*
 * Refits the mesh colliders to the current pose, either in one blocking call or as a routine that
 * spreads the work over physics steps. Both take a skin through the same order: finish its old
 * job, bake the pose, then run the job that moves the vertices into the pieces. The routine goes
 * from AsynchronousUpdate into Refresh, which ends a slice through Pause when a budget is spent or
 * a job is not done. These three share Timer and totalTimeAcc, so only one routine may run at a
 * time.
 */
using Housecat.Engine.Routines;

namespace Housecat.Game.Characters.Granny.SkinnedColliders;

// Fitting the colliders to the pose.
public sealed partial class GrannySkinnedMeshCollider
{
    private Routine? _updating;
    private double totalTimeAcc;

    public delegate void TimedEvent(double milliseconds);

    /// <summary>After each pause, with the time that the slice before it took.</summary>
    [Uncalled]
    public event TimedEvent? OnAsyncUpdateYield;

    [Uncalled]
    public event TimedEvent? OnAsyncPassComplete;

    private TimeBudget Timer => field ??= new TimeBudget(Runtime.Options.IsRealTime);

    /// <param name="force">Refreshes even the colliders whose shape has not changed.</param>
    public void ImmediateUpdateColliders(bool force)
    {
        // A figure without data is built here and then fitted by the loops below, while one with
        // data that is still being processed is left alone.
        if (NoMeshData)
        {
            Log.Info($"No skinned collision mesh data found on {SceneObject.Name}. Processing mesh...");
            ProcessMesh(cleanOld: true);
        }
        else if (Processing)
        {
            Log.Error($"SkinnedColliders: {SceneObject.Name} update colliders called while still processing.");
            return;
        }

        foreach (var skin in skinfos)
        {
            skin.UpdateTask.Complete();
            skin.BakePose();
            skin.Execute();
        }
        foreach (var piece in _pieces)
        {
            if (!force && !piece.IsPastThreshold)
                continue;
            piece.BakeTask.Complete();
            piece.UpdateMesh();
            piece.UpdateCollider();
        }
    }

    /// <param name="continuous">Makes passes until it is stopped, rather than one.</param>
    public Routine? StartAsyncUpdating(bool continuous)
    {
        if (NoMeshData)
        {
            Log.Info(
                $"No skinned collision mesh data found on {SceneObject.Name}. Make sure you process the mesh first!"
            );
            return null;
        }

        // The old routine is stopped first, since two would restart each other's Timer.
        StopAsyncUpdating();
        return _updating = StartRoutine(AsynchronousUpdate(continuous));
    }

    public void StopAsyncUpdating() => _updating?.Stop();

    protected override void OnFrame()
    {
        foreach (var piece in _pieces)
            piece.CollectBake();
    }

    private IEnumerator<Wait> AsynchronousUpdate(bool continuous)
    {
        while (Processing)
            yield return Wait.Frame;

        do
        {
            if (!Enabled)
            {
                yield return Wait.PhysicsStep;
                // This jumps to the test of continuous, so a single pass ends here without a
                // refresh.
                continue;
            }

            Timer.Restart();
            foreach (var skin in skinfos)
                yield return Wait.For(Refresh(skin));

            // Slices closed by Pause are in totalTimeAcc and the last is still on the Timer:
            // pauses after 0.3 and 1.2 ms, with 0.4 ms since, make 1.9.
            var pass = totalTimeAcc + Timer.Spent;
            totalTimeAcc = 0;
            yield return Wait.PhysicsStep;
            OnAsyncPassComplete?.Invoke(pass);
        } while (continuous);
    }

    private IEnumerator<Wait> Refresh(Skinfo skin)
    {
        // An unfinished job still reads the baked vertices and bone matrices that BakePose
        // overwrites.
        skin.UpdateTask.Complete();
        skin.BakePose();
        if (Timer.Spent > idleCpuBudget)
            yield return Wait.For(Pause());

        // The worker writes the pieces' vertices and flags, so nothing is read until it has finished.
        skin.UpdateTask = Jobs.Schedule(skin);
        while (!skin.UpdateTask.IsDone)
            yield return Wait.For(Pause());

        foreach (var bone in skin.Bones)
        foreach (var piece in bone.BoneMeshes)
        {
            if (!piece.IsPastThreshold)
                continue;
            while (!piece.BakeTask.IsDone)
                yield return Wait.For(Pause());

            if (useThreadedColMeshBaking)
                piece.BakeMeshThreaded(Jobs);
            else
            {
                piece.UpdateMesh();
                piece.UpdateCollider();
            }
            if (Timer.Spent > activeCpuBudget)
                yield return Wait.For(Pause());
        }
    }

    private IEnumerator<Wait> Pause()
    {
        // Read before the wait, with the timer restarted after it, so that the pause itself does
        // not count as work.
        var spent = Timer.Spent;
        yield return Wait.PhysicsStep;
        totalTimeAcc += spent;
        Timer.Restart();
        OnAsyncUpdateYield?.Invoke(spent);
    }
}
