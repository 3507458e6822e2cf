/*
 * Supplies the tags to the base and, while active, hands each finished drink to the base's
 * CountIfTagged, which decides whether it counts.
 */
using Housecat.Game.Props.Drinks;

namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Counts the tagged drinks that are drunk up.</summary>
public sealed class TaskDrinkable : TaggedThingsTask<Drinkable>
{
    internal Type[] _needToDrinkTags = [];

    protected override Type[] Tags => _needToDrinkTags;

    protected override void ActivateTask() => _environmentEventCollector.OnDrinkableDrunk += CountIfTagged;

    protected override void DeactivateTask() => _environmentEventCollector.OnDrinkableDrunk -= CountIfTagged;
}
