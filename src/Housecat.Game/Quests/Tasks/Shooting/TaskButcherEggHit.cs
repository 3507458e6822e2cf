/*
 * Compares the colliders splashed by each egg with the tagged objects that Init found for this
 * visit. Every match is settled, so that the hint drops it, and adds one to the count.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Quests.Tasks.Shooting;

/// <summary>Counts the tagged objects that an egg splashes, each once to an egg.</summary>
public sealed class TaskButcherEggHit : QuestTask
{
    internal Type[] _hitTags = [];

    private List<SceneObject> targetHitObjects = [];

    public override void Init()
    {
        base.Init();
        targetHitObjects = Utilities.FindObjectsByTag(_hitTags);
    }

    protected override void ActivateTask() => _environmentEventCollector.OnButcherEggCollidersHitted += CountSplash;

    protected override void DeactivateTask() => _environmentEventCollector.OnButcherEggCollidersHitted -= CountSplash;

    private void CountSplash(Collider[] splashed)
    {
        // Intersect yields each object once, so a target splashed on three of its colliders adds
        // one, not three. The next egg can count it again.
        foreach (var hit in splashed.Select(collider => collider.SceneObject).Intersect(targetHitObjects))
        {
            Settle(hit);
            ActionSubTaskIncrement();
        }
        // Checked after the loop, so one egg's hits are all counted before the task ends: with two
        // needed, an egg that splashes three leaves the count at 3.
        EndIf(SubTaskCompletedCount >= SubTaskCount);
    }
}
