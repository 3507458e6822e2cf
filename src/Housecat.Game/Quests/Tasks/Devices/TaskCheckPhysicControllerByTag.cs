using Housecat.Game.Props.Controls;

namespace Housecat.Game.Quests.Tasks.Devices;

/// <summary>Ends when a tagged control goes to state 1.</summary>
public sealed class TaskCheckPhysicControllerByTag : QuestTask
{
    internal Type _pressButtonTag;

    private PhysicController? buttonController;

    public override void Init()
    {
        base.Init();
        buttonController = SceneLookups.FirstTagged<PhysicController>(_pressButtonTag);
    }

    protected override void ActivateTask() => buttonController?.OnStateChanged += OnChangeButtonState;

    protected override void DeactivateTask() => buttonController?.OnStateChanged -= OnChangeButtonState;

    private void OnChangeButtonState(PhysicController control, int state, float linearSpeed, float angularSpeed) =>
        EndIf(state == 1);
}
