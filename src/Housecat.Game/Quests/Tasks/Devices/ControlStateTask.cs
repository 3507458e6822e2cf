/*
 * Init finds the first control with the subclass's tag, activation tests its present state, and
 * after that each state change is tested against WantedState.
 */
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Quests.Tasks.Devices;

/// <summary>Ends when a tagged control reports a state.</summary>
public abstract class ControlStateTask : QuestTask
{
    private PhysicController? _controller;

    protected abstract Type ControlTag { get; }

    protected virtual int WantedState => 1;

    /// <summary>Done before it was asked for.</summary>
    protected virtual bool IsDoneAlready => _controller?._stateIndex == WantedState;

    public override void Init()
    {
        base.Init();
        _controller = SceneLookups.FirstTagged<PhysicController>(ControlTag);
    }

    protected override void ActivateTask()
    {
        _controller?.OnStateChanged += Check;
        // A control already in the wanted state may raise no change, so it is tested here. With no
        // control found, null equals no state and the task goes on.
        EndIf(IsDoneAlready);
    }

    protected override void DeactivateTask() => _controller?.OnStateChanged -= Check;

    private void Check(PhysicController control, int state, float linearSpeed, float angularSpeed) =>
        EndIf(state == WantedState);
}
