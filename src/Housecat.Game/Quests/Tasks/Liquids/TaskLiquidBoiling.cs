using Housecat.Game.Props.Liquids;

namespace Housecat.Game.Quests.Tasks.Liquids;

/// <summary>Ends when one of the listed or tagged containers starts to boil.</summary>
public sealed class TaskLiquidBoiling : QuestTask
{
    internal List<LiquidContainer> _boiledObjects = [];

    /// <summary>For a story, which is made before its scene and cannot list the containers themselves.</summary>
    internal Type[] _boiledTags = [];

    public override void Init()
    {
        base.Init();
        _boiledObjects =
        [
            .. _boiledObjects
                .Where(container => !container.IsDestroyed)
                .Union(SceneLookups.Tagged<LiquidContainer>(_boiledTags)),
        ];
    }

    protected override void ActivateTask() => _environmentEventCollector.OnLiquidContainerBoiling += CheckLiquidBoiled;

    protected override void DeactivateTask() =>
        _environmentEventCollector.OnLiquidContainerBoiling -= CheckLiquidBoiled;

    private void CheckLiquidBoiled(LiquidContainer container) => EndIf(_boiledObjects.Contains(container));
}
