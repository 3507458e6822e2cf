using Housecat.Engine.Routines;

namespace Housecat.Engine.Scenes;

/// <summary>
/// A component that takes part in frames. Only the hooks it overrides are called, and only while it is enabled.
/// </summary>
[ExecutionOrder(0)]
public abstract partial class Behaviour : Component
{
    /// <summary>Most never start one, and there are thousands of them to deactivate.</summary>
    private bool _hasRoutines;

    internal bool HasStarted { get; private set; }

    /// <summary>Changes whenever the behaviour is disabled, which takes it off every hook list at once.</summary>
    internal int EnableEpoch { get; private set; }

    /// <summary>
    /// Runs the steps now, up to their first wait. They stop when the object goes inactive, not when this is disabled.
    /// </summary>
    public Routine StartRoutine(IEnumerator<Wait> steps)
    {
        _hasRoutines = true;
        return Runtime.Routines.Start(this, steps);
    }

    /// <summary>A routine that only waits that much game time and then acts.</summary>
    public Routine After(float seconds, Action action) => After(Wait.Seconds(seconds), action);

    public Routine After(Wait wait, Action action) => StartRoutine(WaitThen(wait, action));

    public void StopAllRoutines()
    {
        if (!_hasRoutines)
            return;

        _hasRoutines = false;
        Runtime.Routines.StopAll(this);
    }

    /// <summary>Once, after it was first enabled and before any of the hooks below.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnPhysicsStep() { }

    /// <summary>After the step's contact and trigger events.</summary>
    protected virtual void OnAfterPhysicsStep() { }

    protected virtual void OnFrame() { }

    /// <summary>After tweens and animation.</summary>
    protected virtual void OnLateFrame() { }

    protected virtual void OnBeforeRender() { }

    /// <summary>After rendering.</summary>
    protected virtual void OnFrameEnd() { }

    protected virtual void OnFocusChanged(bool hasFocus) { }

    protected virtual void OnAppPause(bool isPaused) { }

    protected virtual void OnQuit() { }

    private protected sealed override void JoinFrames() => Runtime.Lifecycle.Join(this);

    private protected sealed override void LeaveFrames() => EnableEpoch++;

    internal sealed override void OnDeactivated() => StopAllRoutines();

    internal bool Overrides(Hooks hooks) => (Traits.Hooks & hooks) != 0;

    internal void Begin()
    {
        if (HasStarted || !IsActiveAndEnabled)
            return;

        HasStarted = true;
        JoinFrames();
        Log.Guard(OnStart, this);
    }

    internal void Call(Hooks hook)
    {
        switch (hook)
        {
            case Hooks.PhysicsStep:
                OnPhysicsStep();
                break;
            case Hooks.AfterPhysicsStep:
                OnAfterPhysicsStep();
                break;
            case Hooks.Frame:
                OnFrame();
                break;
            case Hooks.LateFrame:
                OnLateFrame();
                break;
            case Hooks.BeforeRender:
                OnBeforeRender();
                break;
            case Hooks.FrameEnd:
                OnFrameEnd();
                break;
            case Hooks.FocusChanged:
                OnFocusChanged(Application.HasFocus);
                break;
            case Hooks.AppPause:
                OnAppPause(Application.IsPaused);
                break;
            case Hooks.Quit:
                OnQuit();
                break;
        }
    }

    private static IEnumerator<Wait> WaitThen(Wait wait, Action action)
    {
        yield return wait;
        action();
    }
}
