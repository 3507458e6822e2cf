using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Liquids.Streams;

namespace Housecat.Game.Quests.Tasks.Liquids;

/// <summary>Ends when the named stream lands on a paw; any stream will do if none has that name.</summary>
public sealed class TaskWetPawLiquidFlow : QuestTask
{
    internal string _liquidFlowName = "";

    private LiquidFlow? _liquidFlow;

    public override void Init()
    {
        base.Init();
        _liquidFlow = SceneLookups.Named<LiquidFlow>([_liquidFlowName]).FirstOrDefault();
    }

    protected override void ActivateTask() => _environmentEventCollector.OnLiquidFlowWet += CheckLiquidFlowWet;

    protected override void DeactivateTask() => _environmentEventCollector.OnLiquidFlowWet -= CheckLiquidFlowWet;

    private void CheckLiquidFlowWet(SceneObject wetObject, LiquidFlow flow) =>
        EndIf(wetObject.Get<SurfaceDetector>() is not null && (_liquidFlow ?? flow) == flow);
}
