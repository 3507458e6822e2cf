/*
 * Maps the names of the house's secret tasks to actions that play them through. SecretStep only
 * picks an action, so nobody moves until that action is invoked; null passes the task on to
 * SideStep through StepFor. Short tasks are inline lambdas, longer ones are methods.
 */
using Housecat.Content.Tags;
using Housecat.Game.Quests.ScenePoints.Breaking;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Walkthroughs.House;

internal sealed partial class HouseWalkthrough
{
    private Action? SecretStep(QuestTask task) =>
        task.TaskName switch
        {
            "Rob the piggy bank" => RobPiggyBank,
            "Crack the safe" => () =>
                Unlock(
                    Take(The<SafeKeyTag>()).WalkTo(In("Dormer", 2.7f, 1.6f)).WalkTo(In("Dormer", 0.9f, 1f)),
                    The<SafeSecretTag>()
                ),
            "Read her secrets" => PlugInSecrets,
            "Watch the big watch" => () =>
                Carry(task, Player.StandAt(In("Dormer", 2.4f, 2.2f)).Position - Vector3.UnitX),
            "Open the garage" => OpenGarage,
            _ => null,
        };

    private void RobPiggyBank()
    {
        Player.StandAt(In("Dormer", 3.65f, 1.2f)).JumpTo(In("Dormer", 3.7f, 0.5f)).JumpTo(In("Dormer", 4.3f, 0.3f));
        Hurl(The<PigBankTag>(), In("Dormer", 3.6f, 2f));
    }

    private void PlugInSecrets()
    {
        Player.StandAt(In("Dormer", 1.2f, 0.9f)).Wait(1);
        Use(The<FlashkaPronTag>());
        SitAtComputer().Interact(Thing("Port")).Wait(1);
    }

    /// <summary>
    /// Fetches the key first and comes back to the dormer, because WalkDownstairs plots its route
    /// from the bedroom side. Unlock then gets a player who has already walked on into the hall.
    /// </summary>
    private void OpenGarage()
    {
        Player
            .StandAt(In("Dormer", 0.9f, 2.2f))
            .Wait(2)
            .WalkTo(In("Cubby", 1.4f, 0.85f))
            .Interact(The<GarageKeyTag>())
            .Wait(0.5f)
            .WalkTo(In("Dormer", 0.9f, 2.2f));
        Unlock(WalkDownstairs().WalkTo(In("Hall", 1.9f, 6.6f)), The<GarageLockTag>());
    }
}
