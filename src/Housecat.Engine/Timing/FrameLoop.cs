using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Timing;

/// <summary>The order of one frame.</summary>
public sealed class FrameLoop
{
    private readonly Runtime _runtime;
    private readonly MainThreadContext _continuations;
    private readonly List<Action>[] _systems = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];

    internal FrameLoop(Runtime runtime, MainThreadContext continuations)
    {
        _runtime = runtime;
        _continuations = continuations;
    }

    /// <summary>False in a frame that the host runs only to catch up: everything happens but the drawing.</summary>
    public bool IsDrawing { get; private set; } = true;

    /// <summary>
    /// The screen is dark and the player only waits for it to clear, so a host shouldn't wait between frames.
    /// </summary>
    public bool IsHurried { get; set; }

    /// <summary>Runs <paramref name="system"/> in that phase of every frame, for the runtime's whole life.</summary>
    public void On(FramePhase phase, Action system) => _systems[(int)phase].Add(system);

    /// <summary>
    /// Runs <paramref name="action"/> on the main thread in the next frame. Safe to call from any thread.
    /// </summary>
    public void Post(Action action) => _continuations.Post(static state => ((Action)state!)(), action);

    internal void Run(float realSeconds, bool draw)
    {
        var hooks = _runtime.Lifecycle;
        var routines = _runtime.Routines;
        IsDrawing = draw;
        _runtime.Time.BeginFrame(realSeconds);
        _runtime.Scenes.LoadRequested();

        hooks.StartPending();
        Run(FramePhase.Input);
        Run(FramePhase.Pointers);
        Run(FramePhase.ActionCallbacks);
        Run(FramePhase.Completions);
        _continuations.RunPosted();

        while (_runtime.Time.NextStep())
        {
            hooks.Run(Hooks.PhysicsStep);
            Run(FramePhase.PhysicsEvents);
            hooks.Run(Hooks.AfterPhysicsStep);
            routines.Resume(ResumePoint.PhysicsStep);
            Run(FramePhase.StepTweens);
        }

        hooks.Run(Hooks.Frame);
        routines.Resume(ResumePoint.Frame);
        Run(FramePhase.Tweens);

        Run(FramePhase.Animation);

        hooks.Run(Hooks.LateFrame);
        Run(FramePhase.LateTweens);
        Run(FramePhase.InverseKinematics);
        Run(FramePhase.Ragdolls);

        hooks.Run(Hooks.BeforeRender);
        Run(FramePhase.Layout);
        Run(FramePhase.Audio);
        Run(FramePhase.Render);
        hooks.Run(Hooks.FrameEnd);
        routines.Resume(ResumePoint.EndOfFrame);
        _runtime.Scenes.DestroyDoomed();
        Run(FramePhase.Finish);
    }

    private void Run(FramePhase phase)
    {
        var systems = _systems[(int)phase];
        for (var i = 0; i < systems.Count; i++)
            _runtime.Log.Guard(systems[i]);
    }
}
