/*
 * Looks up one fish by its tag at set-up and compares it with whatever is dropped into water.
 */
using Housecat.Game.Props.Aquariums;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Animals;

/// <summary>Ends when the tagged fish is dropped into the aquarium.</summary>
public sealed class TaskFishReturnByTag : QuestTask
{
    internal Type _fishTag;

    private AquariumFish? _fish;

    public override void Init()
    {
        base.Init();
        _fish = SceneLookups.FirstTagged<AquariumFish>(_fishTag);
    }

    protected override void ActivateTask() => _environmentEventCollector.OnDropSomethingInWater += CheckFish;

    protected override void DeactivateTask() => _environmentEventCollector.OnDropSomethingInWater -= CheckFish;

    /// <summary>
    /// Without the null check, a dropped thing that is no fish would equal a fish that was not
    /// found.
    /// </summary>
    private void CheckFish(SurfaceMarker dropped) => EndIf(_fish is not null && dropped.Get<AquariumFish>() == _fish);
}
