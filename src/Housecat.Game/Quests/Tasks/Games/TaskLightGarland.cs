using Housecat.Game.Props.Controls;

namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Ends when the tagged control is switched on.</summary>
public sealed class TaskLightGarland : QuestTask
{
    internal Type _typeTag;

    private PhysicController? gardlandTumbler;

    public override void Init()
    {
        base.Init();
        gardlandTumbler = SceneLookups.FirstTagged<PhysicController>(_typeTag);
    }

    protected override void ActivateTask() => gardlandTumbler?.OnStateChanged += CheckState;

    protected override void DeactivateTask() => gardlandTumbler?.OnStateChanged -= CheckState;

    private void CheckState(PhysicController controller, int state, float linearSpeed, float angularSpeed) =>
        EndIf(state == 1);
}
