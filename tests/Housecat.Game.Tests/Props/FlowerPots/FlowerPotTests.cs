/*
 * Drives plants and pots through a simulated kitchen: a flower moves from one pot to another, is
 * seated at different tilts, is let go by a pot that breaks, or stays bound to the pot it is
 * carried in. Each test builds its own KitchenGame from prop factories with x, y and z positions.
 * Simulated time has to run between an action and a check of poses, because seating and falling
 * take time.
 */
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.FlowerPots;
using Housecat.Game.Quests.Tasks.Garden;

namespace Housecat.Game.Tests.Props;

public sealed class FlowerPotTests
{
    private static readonly Vector3 SparePot = new(1, 0, 1);

    [Fact]
    public void A_flower_is_pulled_out_and_takes_root_in_another_pot()
    {
        // The second pot is renamed because Thing finds props by name, and two flower pots would
        // otherwise answer to the same one.
        using var game = new KitchenGame(
            (() => FlowerPots.Potted(), 0, 0, 1),
            (() => FlowerPots.Empty().Renamed("Spare"), 1, 0, 1)
        );
        var transplant = game.Start(new TaskTransplant());
        var (flower, first, spare) = (
            game.The<Plant>(),
            game.Thing("Flower pot").Get<FlowerPot>(),
            game.Thing("Spare").Get<FlowerPot>()
        );
        game.RunSeconds(4);
        Assert.Same(first, flower.Pot);

        game.Player.StandAt(new(0, 0, 0.45f)).Interact(game.Thing("Stem").SceneObject).Wait(1);
        Assert.Equal((null, false), (flower.Pot, first.IsPlantAttached));
        // The pot started at z = 1, so pulling the flower out may drag it 0.15 towards the cat at
        // most.
        Assert.InRange(first.Transform.Position.Z, 0.85f, 1.05f);

        game.DropOn(SparePot);
        game.RunSeconds(2);
        Assert.True(transplant.IsCompleted);
        Assert.Same(spare, flower.Pot);
        Assert.InRange(Vector3.Distance(flower.Transform.Position, spare._plantAttachPoint.Position), 0, 0.01f);
        Assert.InRange(Vector3.Angle(flower.Transform.Up, Vector3.Up), 0, 8);
    }

    [Theory]
    [InlineData(60, true)]
    [InlineData(75, false)]
    public void Only_a_flower_that_is_upright_enough_is_seated(float tilt, bool isSeated)
    {
        using var game = new KitchenGame((() => FlowerPots.Empty(), 0, 0, 1), (() => FlowerPots.Flower(), 1, 0, 1));
        var (pot, flower) = (game.The<FlowerPot>(), game.The<Plant>());
        // The flower hangs right over the pot, so only its tilt decides: 60 degrees is accepted
        // and 75 refused.
        flower.ConnectBody.TeleportRoot(new(0, 0.2f, 1), Quaternion.Euler(tilt, 0, 0));
        pot.AttachPlant(flower, isHard: false, isSilent: true);
        Assert.Equal(isSeated, flower.Pot is not null);
        game.RunSeconds(1.5f);
        // A refused flower passes at once; a seated one must have straightened from 60 degrees to
        // under 10.
        Assert.True(!isSeated || Vector3.Angle(flower.Transform.Up, Vector3.Up) < 10);
    }

    [Fact]
    public void A_pot_that_breaks_while_it_is_seating_a_flower_lets_it_go_when_the_block_ends()
    {
        using var game = new KitchenGame((() => FlowerPots.Empty(), 0, 0, 1), (() => FlowerPots.Flower(), 1, 0, 1));
        var (pot, flower, lost) = (game.The<FlowerPot>(), game.The<Plant>(), 0);
        game.Hub.OnPlantDeAttached += (_, _) => lost++;
        pot.AttachPlant(flower, isHard: true, isSilent: false);
        game.RunSeconds(0.2f);
        game.Thing("Flower pot").Get<Breakable>().Break();
        // Breaking doesn't report the loss at once. It comes within the next second, and only one
        // time.
        Assert.Equal(0, lost);
        game.RunSeconds(1);
        Assert.Equal((1, false), (lost, pot.IsPlantAttached));
    }

    [Fact]
    public void A_pot_bound_flower_is_carried_with_its_pot_until_that_breaks()
    {
        using var game = new KitchenGame((() => FlowerPots.PotBound(), 0, 0, 1));
        var (flower, pot) = (game.The<Plant>(), game.The<FlowerPot>());
        game.RunSeconds(3);
        game.Player.StandAt(new(0, 0, 0.45f)).Interact(game.Thing("Stem").SceneObject).Wait(0.5f);
        // Pulling at the stem of a bound flower puts the pot in the paw, not the plant.
        Assert.Same(pot.SceneObject, game.Held?.SceneObject);

        game.Player.LookAt(new Vector3(0, 0, 4)).Throw();
        game.RunUntil(() => flower.Pot is null, withinSeconds: 3);
        game.RunSeconds(3);
        game.Take("Flower");
    }
}
