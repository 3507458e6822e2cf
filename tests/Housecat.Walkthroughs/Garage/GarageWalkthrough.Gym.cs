/*
 * Plays the quest tasks of the gym. GymStep picks a delegate by task name, or null for a name it
 * does not know. ScaleTheWall and EnterTheRing are tasks in their own right, but they also return
 * the player, so the trophy, glove and dummy steps use them as a way in. Steps whose length
 * depends on the game, such as the run and the ball chase, watch task.IsCompleted and also have a
 * limit.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Gym;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Walkthroughs.Garage;

internal sealed partial class GarageWalkthrough
{
    /// <summary>
    /// The weights are chosen with [^1], the last one found, which throws if there is none. Of the
    /// trophies only those higher than 2 count, and the wall is climbed again for each, since the
    /// throw before it was made from beside the previous cup.
    /// </summary>
    private Action? GymStep(QuestTask task) =>
        task.TaskName switch
        {
            "Go for a run" => () => GoForARun(task),
            "Pump some iron" => () => Lift(task, All<DumbBellTag>()[^1]),
            "Swing a kettlebell" => () => Lift(task, All<WeightTag>()[^1]),
            "Work the bag" => () =>
                Repeat(
                    task,
                    14,
                    () => Player.StandAt(In("Gym", 8.25f, 4.7f)).LookAt(The<BagHintTag>()),
                    () => Player.Hit()
                ),
            "Scale the wall" => () => ScaleTheWall(),
            "Cool off" => () => Player.StandAt(In("Gym", 1.4f, 2.8f)).Interact(The<FanTag>()),
            "Drink your protein" => () =>
                Player
                    .StandAt(In("Gym", 5.8f, 1.6f))
                    .WalkTo(The<ProteinCocktailTag>(), within: 0.3f)
                    .LookAt(The<ProteinCocktailTag>())
                    .Wait(1),
            "Sharpen your reflexes" => () => ChaseTheBalls(task),
            "Break the record" => () => Player.StandAt(In("Gym", 8.5f, 6.2f)).LookAt(Thing("Strength ball")).Hit(),
            "Glove up" => () => Until(task, All<BoxingGloveTag>(), BringToTheCorner),
            "Knock out the dummy" => KnockOut,
            "Step into the ring" => () => EnterTheRing(),
            "Topple the champions" => () =>
                Until(
                    task,
                    All<GymTrophyTag>().Where(cup => cup.Transform.Position.Y > 2),
                    cup => ScaleTheWall().StandBy(cup).Interact().LookAt(In("Gym", 2, 6)).Throw()
                ),
            "Find blue fish 10" => () =>
                EatFish(
                    task,
                    10,
                    Player
                        .StandAt(In("Gym", 1.4f, 1.5f))
                        .JumpTo(In("Gym", 1.2f, 0.95f))
                        .JumpTo(In("Gym", 0.6f, 0.9f))
                        .JumpTo(In("Gym", 0.6f, 0.3f))
                        .JumpTo(In("Gym", 1.15f, 0.28f))
                ),
            _ => null,
        };

    /// <summary>
    /// The walk starts in the workshop and enters the gym on foot, ending at the treadmill. The
    /// button comes before the running, and W is then held until the task completes, for at most 13
    /// seconds.
    /// </summary>
    private void GoForARun(QuestTask task)
    {
        Player
            .StandAt(In("Workshop", 4.7f, 5))
            .WalkAlong(In("Gym", 4.7f, 2), In("Gym", 0.75f, 1.9f), In("Gym", 0.75f, 3));
        Use("Treadmill button");
        Player.HoldUntil(Key.W, () => task.IsCompleted, withinSeconds: 13);
    }

    /// <summary>
    /// The two turns are equal and opposite, so the view does not drift over the six repetitions;
    /// one lift lasts 0.8.
    /// </summary>
    private void Lift(QuestTask task, SceneObject weight) =>
        Repeat(task, 6, () => Take(weight), () => Player.Turn(0, up: 80).Wait(0.4f).Turn(0, up: -80).Wait(0.4f));

    private TestPlayer ScaleTheWall() => Player.StandAt(In("Gym", 1.5f, 6.8f)).Face(In("Gym", 1.5f, 8)).ClimbTo(2.3f);

    private TestPlayer EnterTheRing() => Player.StandAt(In("Gym", 6.1f, 2.8f)).JumpTo(In("Gym", 6.1f, 3.5f));

    /// <summary>
    /// The glove is taken before EnterTheRing, which sets the player down outside the ropes again
    /// for each glove and jumps in with it.
    /// </summary>
    private void BringToTheCorner(SceneObject glove)
    {
        Take(glove);
        EnterTheRing().LookAt(Thing("Red corner")).Drop();
    }

    private void ChaseTheBalls(QuestTask task)
    {
        Player.StandAt(In("Gym", 0.8f, 5.1f));
        Use("Reaction button");
        for (var glance = 0; glance < 80 && !task.IsCompleted; glance++)
        {
            // Looks the balls up afresh at each glance and goes for the nearest one lower than
            // 0.1. MinBy gives null when no ball is that low, so the pattern fails and the player
            // waits 0.3 instead. With 80 glances, a game without a low ball ends after 24.
            if (
                All<ReactionBallLogic>()
                    .Where(ball => ball.Transform.Position.Y < 0.1f)
                    .MinBy(ball => Vector3.Distance(ball.Transform.Position, Player.Position)) is
                { } ball
            )
                Player.WalkTo(ball, within: 0.4f).LookAt(ball).Hit();
            else
                Player.Wait(0.3f);
        }
    }

    private void KnockOut()
    {
        EnterTheRing().WalkTo(In("Gym", 5.2f, 4.45f));
        // The condition i <= _hitsToDestroy allows one hit more than the part needs, so a part
        // that takes 3 gets up to 4. The check on its visual stops the hitting as soon as the part
        // is gone, and an inactive part gets none.
        foreach (var part in Game.Scene.Require<TrainingDummyLogic>()._destructableParts)
            for (var i = 0; i <= part._hitsToDestroy && part._visual.IsActiveInHierarchy; i++)
                Player.LookAt(part.Transform.Position).Hit();
    }
}
