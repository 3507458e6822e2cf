using Housecat.Game.Cat.Death;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Play.Tests.House;

internal sealed partial class HouseWalkthrough(TestGame game) : Walkthrough(game)
{
    /// <summary>Leaves Granny to her own devices.</summary>
    public bool IsGrannyAwake { get; init; }

    /// <summary>Plays the next task, and starts it again whenever she gets the cat. Returns how often she did.</summary>
    public int PlayUntilDone(int lives)
    {
        QuestTask? task = null;
        for (var deaths = 0; deaths < lives; deaths++)
        {
            var (scene, death) = (Game.Scene, Game.Scene.Require<CatDeathAnimator>());
            try
            {
                task ??= NextTask();
                Game.AnswerWatch();
                Do(task);
            }
            catch (Exception failure) when (failure is TimeoutException or InvalidOperationException && death.IsDead)
            {
                // A dead cat follows no step.
            }

            if (death.IsDead)
            {
                Game.RunUntil(() => Game.Scene != scene, withinSeconds: 10);
                Player.Ready().Land();
            }

            if (task is { IsCompleted: true })
                return deaths + (death.IsDead ? 1 : 0);
        }

        throw new TimeoutException($"She got the cat {lives} times during {task?.TaskName}.");
    }

    protected override void KeepPeace()
    {
        if (!IsGrannyAwake)
            base.KeepPeace();
    }

    protected override Action? StepFor(QuestTask task) =>
        MischiefStep(task)
        ?? KitchenStep(task)
        ?? GadgetStep(task)
        ?? WaterStep(task)
        ?? SecretStep(task)
        ?? SideStep(task);

    /// <summary>From the hall to the landing, by the bedroom door.</summary>
    private TestPlayer WalkUpstairs() =>
        Player.WalkAlong(
            In("Hall", 1.7f, 6.2f),
            In("Hall", 1.8f, 2.3f),
            In("Hall", 3.05f, 2.3f),
            In("Landing", 3.05f, 7.2f),
            In("Landing", 1.5f, 7.1f),
            In("Landing", 1.3f, 1.5f)
        );

    /// <summary>From the bedroom to the foot of the stairs.</summary>
    private TestPlayer WalkDownstairs() =>
        Player.WalkAlong(
            In("Dormer", 4.5f, 1.5f),
            In("Landing", 1.3f, 1.5f),
            In("Landing", 1.5f, 7.1f),
            In("Landing", 3.05f, 7.2f),
            In("Hall", 3.05f, 2.3f),
            In("Hall", 1.8f, 2.3f)
        );
}
