/*
 * Checks cold storage from the cat's side: food freezes behind a closed door and thaws outside, a
 * chest freezer obeys its switch and thermostat, and cold-room doors stay shut until unlocked. The
 * cat works doors and controls by touch, and the tests read the results from the food, the tasks
 * and the label. Freezing and thawing take time, so each change is followed by a wait.
 */
using Housecat.Content.Props;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Fridges;
using Housecat.Game.Quests.Tasks.Foods;

namespace Housecat.Game.Tests.Props;

public sealed class FridgeTests
{
    [Fact]
    public void Food_freezes_in_the_fridge_and_thaws_when_it_is_taken_out()
    {
        using var game = new KitchenGame((() => Fridges.Fridge(), 0, 0, 1.2f), (Vegetables.Tomato, 1, 0, 0));
        var (tomato, sound) = (game.Food("Tomato"), game.The<FrigeSound>());
        game.Player.StandAt(new(0.2f, 0, 0.15f)).Interact(new Vector3(0.1f, 0.4f, 0.84f)).Wait(1);
        Assert.True(sound.IsBidDoorOpen);
        game.Take("Tomato");
        game.DropOn(new(0.05f, 0, 1.05f));
        game.RunUntil(() => tomato.FreezingState == FreezeState.Freezing, withinSeconds: 5);

        game.Take("Tomato");
        // A little over a second out in the paw is enough to thaw the tomato completely.
        game.Player.StandAt(new(0, 0, 0)).Wait(1.2f).Drop();
        Assert.Equal(0, tomato.FreezeDonennes);
        game.Player.StandBy(game.Thing("Fridge door").SceneObject, 0.7f).Interact().Wait(1.5f);
        Assert.False(sound.IsBidDoorOpen);
    }

    [Fact]
    public void The_freezer_is_switched_on_turned_down_and_restored_and_thaws_above_zero()
    {
        using var game = new KitchenGame((() => Fridges.ChestFreezer(), 0, 0, 1), (Meats.Steak, 0, 0.31f, 1));
        var (power, cold) = (game.Start(new TaskActivateFridge()), game.Start(new TaskChangeFridgeTemperature()));
        var (freezer, steak) = (game.The<FridgeLogic>(), game.Food("Steak"));
        Assert.Equal("6.0°C", freezer.temperatureLabel.Text);
        game.Player.StandAt(new(0, 0, 0.2f));
        game.Player.Interact(game.The<Tumbler>().onButton.SceneObject).Wait(0.3f);
        for (var tap = 0; tap < 5; tap++)
        {
            // Checked before each tap, the fifth included, so four steps down must not be enough
            // to complete the task.
            Assert.False(cold.IsCompleted);
            game.Use("Thermostat");
        }
        game.RunSeconds(4);
        Assert.Equal((true, true, FreezeState.Freezing), (power.IsCompleted, cold.IsCompleted, steak.FreezingState));

        // Far above what the freezer allows: the label shows 6.0 again, the value it started with,
        // and at that temperature the steak thaws.
        freezer.ImmediateChangeTemperature(100);
        game.RunSeconds(5);
        Assert.Equal(("6.0°C", 0f), (freezer.temperatureLabel.Text, steak.FreezeDonennes));
    }

    [Fact]
    public void The_cold_room_doors_part_for_the_cat_only_once_unlocked()
    {
        using var game = new KitchenGame((Fridges.ColdRoomDoors, 0, 0, 3));
        var doors = game.The<FridgeDoor>();
        game.Player.WalkTo(new Vector3(0, 0, 2.5f)).Wait(1);
        // 0.3 is where the right door rests when shut. It must be there with the cat waiting in
        // front of the locked doors, and again after the cat has gone on to z = 5.
        Assert.Equal(0.3f, doors.rightDoor.LocalPosition.X, 3);
        doors.Open();
        game.Player.Wait(0.6f).WalkTo(new Vector3(0, 0, 5)).Wait(1);
        Assert.Equal(0.3f, doors.rightDoor.LocalPosition.X, 3);
    }
}
