/*
 * Hears each basketball score while the task is active and ends it once a reported score is at
 * least OneBasket; a score of 1 leaves it open.
 */
namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Ends at the first basket.</summary>
public sealed class TaskBasketBallScored : QuestTask
{
    private const int OneBasket = 2;

    protected override void ActivateTask() => _environmentEventCollector.OnBasketBallScored += CheckScored;

    protected override void DeactivateTask() => _environmentEventCollector.OnBasketBallScored -= CheckScored;

    private void CheckScored(int score) => EndIf(score >= OneBasket);
}
