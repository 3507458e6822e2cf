/*
 * Finds the fish with the task's number when the scene is set up, then compares each thing eaten
 * with that fish's edible part.
 */
using Housecat.Game.Props.Foods;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Quests.Tasks.Animals;

/// <summary>Ends when the blue fish with its number is eaten.</summary>
public sealed class TaskFindBlueFish : QuestTask
{
    internal int _ordinalNumber;

    private Edible? _edible;

    /// <summary>Its number only tells it from the others.</summary>
    public override string NewsTitle => "You found a blue fish!";

    public override string NewsText
    {
        get
        {
            // Counts over the blue fish tasks of all scenes, so 2 completed out of 5 reads "2 of 5
            // eaten". Outside a QuestSystem it counts only itself.
            var all = GetInParent<QuestSystem>()?.GetAllInChildren<TaskFindBlueFish>() ?? [this];
            return $"A rare snack! {all.Count(task => task.IsCompleted)} of {all.Length} eaten.";
        }
    }

    public override void Init()
    {
        base.Init();
        // If two fish share the number, the last one found is taken.
        _edible = Scene
            .FindAll<BlueFishTag>()
            .LastOrDefault(fish => fish.OrdinalNumber == _ordinalNumber)
            ?.GetInChildren<Edible>();
        SubTaskCount = 1;
    }

    protected override void ActivateTask() => _environmentEventCollector.OnEdibleEaten += CheckEdible;

    protected override void DeactivateTask() => _environmentEventCollector.OnEdibleEaten -= CheckEdible;

    private void CheckEdible(Edible edible) => EndIf(edible == _edible);
}
