namespace Housecat.Engine.Timing;

/// <summary>
/// The places in a frame where the engine's systems run, in order. <see cref="FrameLoop"/> has the whole frame.
/// </summary>
public enum FramePhase
{
    Input,
    Pointers,
    ActionCallbacks,

    /// <summary>Finished jobs and read-backs report here, before any hook runs.</summary>
    Completions,

    /// <summary>
    /// In each physics step, after the step hooks (one of which simulates): contact and trigger events.
    /// </summary>
    PhysicsEvents,

    /// <summary>Ends each physics step.</summary>
    StepTweens,
    Tweens,
    Animation,
    LateTweens,
    InverseKinematics,
    Ragdolls,

    /// <summary>Interface layout, after everything that may have changed it.</summary>
    Layout,
    Audio,
    Render,

    /// <summary>After deferred destruction.</summary>
    Finish,
}
