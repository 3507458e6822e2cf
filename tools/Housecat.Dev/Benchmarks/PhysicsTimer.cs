/*
 * Measures one physics step by stamping the clock in a hook ordered just below
 * PhysicsRunner.AfterOtherStepHooks and reading it in another ordered just above. Both behaviours
 * sit on one kept scene object, and the timer holds the starter whose stamp it subtracts. LastStep
 * is overwritten at each step, so read it before the next.
 */
using System.Diagnostics;
using Housecat.Engine;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Dev.Benchmarks;

/// <summary>Times the simulation, from the hooks on either side of the one that runs it.</summary>
[ExecutionOrder(PhysicsRunner.AfterOtherStepHooks + 1)]
internal sealed class PhysicsTimer : Behaviour
{
    private readonly Starter _starter = new();

    public TimeSpan LastStep { get; private set; }

    public static PhysicsTimer AttachTo(Runtime runtime)
    {
        var timer = runtime.Scenes.Keep(new SceneObject("Physics timer")).Add<PhysicsTimer>();
        timer.SceneObject.Add(timer._starter);
        return timer;
    }

    protected override void OnPhysicsStep() => LastStep = Stopwatch.GetElapsedTime(_starter.Timestamp);

    [ExecutionOrder(PhysicsRunner.AfterOtherStepHooks - 1)]
    private sealed class Starter : Behaviour
    {
        public long Timestamp { get; private set; }

        protected override void OnPhysicsStep() => Timestamp = Stopwatch.GetTimestamp();
    }
}
