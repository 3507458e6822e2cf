using Housecat.Game.Props.Controls;

namespace Housecat.Game.Quests.Tasks.Devices;

/// <summary>Ends when a tagged control reports a state.</summary>
public abstract class ControlStateTask : QuestTask
{
    private PhysicController? _controller;

    protected abstract Type ControlTag { get; }

    protected virtual int WantedState => 1;

    /// <summary>Whether a control that is in that state already needn't be used.</summary>
    protected virtual bool CountsPresentState => false;

    public override void Init()
    {
        base.Init();
        _controller = SceneLookups.FirstTagged<PhysicController>(ControlTag);
    }

    protected override void ActivateTask()
    {
        _controller?.OnStateChanged += Check;
        EndIf(CountsPresentState && _controller?._stateIndex == WantedState);
    }

    protected override void DeactivateTask() => _controller?.OnStateChanged -= Check;

    private void Check(PhysicController control, int state, float linearSpeed, float angularSpeed) =>
        EndIf(state == WantedState);
}
