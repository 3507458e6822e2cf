using Housecat.Engine.Scenes;

namespace Housecat.Engine.Routines;

internal enum ResumePoint
{
    PhysicsStep,
    Frame,
    EndOfFrame,
}

/// <summary>Resumes routines in the order they were started.</summary>
internal sealed class RoutineScheduler(Runtime runtime)
{
    private readonly List<Routine> _routines = [];

    public Routine Start(Behaviour host, IEnumerator<Wait> steps)
    {
        var routine = new Routine(host, steps);
        if (!host.SceneObject.IsActiveInHierarchy || host.IsDestroyed)
        {
            runtime.Log.Warning($"{host} is inactive, so its routine was not started.");
            routine.Stop();
            return routine;
        }

        _routines.Add(routine);
        Advance(routine, point: null);
        return routine;
    }

    public void StopAll(Behaviour host)
    {
        // The last first, since a routine may start others as it tidies up.
        for (var i = _routines.Count - 1; i >= 0; i--)
            if (_routines[i].Host == host)
                runtime.Log.Guard(_routines[i].Stop, host);
    }

    public void Resume(ResumePoint point)
    {
        // Routines started during this pass have already run up to their first wait.
        for (int i = 0, count = _routines.Count; i < count; i++)
            Advance(_routines[i], point);

        if (point == ResumePoint.EndOfFrame)
            _routines.RemoveAll(static routine => routine.IsDone);
    }

    private void Advance(Routine routine, ResumePoint? point)
    {
        try
        {
            if (!routine.IsDone && (point is null || routine.IsDue(point.Value)))
                routine.Advance();
        }
        catch (Exception exception)
        {
            runtime.Log.Exception(exception, routine.Host);
            runtime.Log.Guard(routine.Stop, routine.Host);
        }
    }
}
