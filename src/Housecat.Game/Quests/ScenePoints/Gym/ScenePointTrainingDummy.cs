using Housecat.Game.Props.Gym;

namespace Housecat.Game.Quests.ScenePoints.Gym;

/// <summary>Leaves the dummy broken and its key out.</summary>
public sealed class ScenePointTrainingDummy : TargetsScenePoint<TrainingDummyLogic>
{
    protected override IEnumerable<TrainingDummyLogic?> FindTargets() => [Scene.Find<TrainingDummyLogic>()];

    protected override void Change(TrainingDummyLogic target) => target.LoadDummyDestroyed();
}
