/*
 * Leaves the check of the whole set to the event collector and ends on its signal.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Plugs;

namespace Housecat.Game.Quests.Tasks.Attaching;

/// <summary>Ends when every plug is in its own socket.</summary>
public sealed class TaskButcherElectroPlugsCorrect : QuestTask
{
    /// <summary>
    /// A plug is missing until it is attached correctly, and so is a hinted object that has no plug
    /// at all.
    /// </summary>
    public override bool IsMissing(SceneObject hinted) => hinted.Get<ElectroPlug>() is not { IsAttachedCorrect: true };

    protected override void ActivateTask() =>
        _environmentEventCollector.OnAllElectroPlugsCorrectlyPlugged += ActionTaskEnd;

    protected override void DeactivateTask() =>
        _environmentEventCollector.OnAllElectroPlugsCorrectlyPlugged -= ActionTaskEnd;
}
