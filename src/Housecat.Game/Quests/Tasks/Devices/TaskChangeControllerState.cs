using Housecat.Game.Props.Controls;

namespace Housecat.Game.Quests.Tasks.Devices;

/// <summary>Ends when the tagged control reports a state. Being in it already doesn't count.</summary>
public sealed class TaskChangeControllerState : QuestTask
{
    internal Type _typeTag;
    internal int completeState = 1;

    private PhysicController? _controller;

    public override void Init()
    {
        base.Init();
        _controller = SceneLookups.FirstTagged<PhysicController>(_typeTag);
    }

    protected override void ActivateTask() => _controller?.OnStateChanged += Check;

    protected override void DeactivateTask() => _controller?.OnStateChanged -= Check;

    private void Check(PhysicController control, int state, float linearSpeed, float angularSpeed) =>
        EndIf(state == completeState);
}
