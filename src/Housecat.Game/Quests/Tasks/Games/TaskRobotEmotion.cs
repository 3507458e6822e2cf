/*
 * Compares the emotion in each change report with _targetEmotion and ends the task on a match. It
 * learns of emotions only through that event, between activation and deactivation.
 */
using Housecat.Game.Props.Robots;

namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Ends when the robot shows an emotion.</summary>
public sealed class TaskRobotEmotion : QuestTask
{
    internal PetRobotEmotion _targetEmotion;

    protected override void ActivateTask() => _environmentEventCollector.OnRobotEmotionChanged += CheckEmotion;

    protected override void DeactivateTask() => _environmentEventCollector.OnRobotEmotionChanged -= CheckEmotion;

    private void CheckEmotion(PetRobotEmotion emotion) => EndIf(emotion == _targetEmotion);
}
