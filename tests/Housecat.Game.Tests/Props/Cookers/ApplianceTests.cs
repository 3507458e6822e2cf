using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Fridges;
using Housecat.Game.Props.Toasters;
using Housecat.Game.Quests.Tasks.Foods;
using Housecat.Game.Tests.Interaction;

namespace Housecat.Game.Tests.Props;

public sealed class ApplianceTests
{
    [Fact]
    public void The_microwave_cooks_a_leg_put_in_by_the_cat_and_pauses_while_it_is_open()
    {
        using var game = new KitchenGame((() => Microwaves.Microwave(), 0, 0.1f, 1), (Meats.ChickenLeg, 1, 0, 0));
        var (oven, leg) = (game.The<MicroWave>(), game.Food("Chicken leg"));
        game.Player.StandAt(new(0, 0, 0.4f));
        game.Use("Microwave door button");
        game.Take("Chicken leg");
        game.DropOn(new(-0.07f, 0, 0.96f));
        game.Player.StandAt(new(0.1f, 0, 0.4f));
        foreach (var control in new[] { "door button", "timer", "timer" })
            game.Use($"Microwave {control}");
        Assert.Equal("20:00", oven._timerText.Text);

        game.Use("Microwave start");
        var turn = leg.Transform.Rotation;
        game.RunSeconds(1);
        Assert.True(oven.IsLampOn && leg.CookDonennes > 0 && !oven.IsCanBeDeactivated());
        Assert.True(Quaternion.Angle(turn, leg.Transform.Rotation) > 10);

        game.Use("Microwave door button");
        var paused = (leg.CookDonennes, oven._timerText.Text);
        game.RunSeconds(1);
        Assert.Equal(paused, (leg.CookDonennes, oven._timerText.Text));

        game.Use("Microwave door button");
        game.RunUntil(() => !oven.IsCooking, withinSeconds: 20);
        game.RunSeconds(1);
        Assert.Equal((CookState.Cooked, "00:00", false), (leg.CookState, oven._timerText.Text, oven._hotArea.IsActive));
    }

    [Fact]
    public void The_toaster_takes_a_slice_toasts_it_and_gives_it_back()
    {
        Prop? slice = null;
        using var game = new KitchenGame(
            (() => slice = Pantry.BreadSlice(), 1, 0, 0),
            (() => Toasters.Toaster([slice!]), 0, 0, 1)
        );
        var toaster = game.The<Toaster>();
        game.Take("Slice of bread");
        game.Player.StandAt(new(0, 0, 0.55f));
        game.Use("Toaster");
        game.Use("Toaster lever");
        game.RunSeconds(2);
        Assert.True(toaster.IsToasting && toaster._toasterButton.IsPressed);

        game.RunUntil(() => !toaster.IsToasting, withinSeconds: 17);
        game.RunSeconds(1);
        Assert.Equal(CookState.Cooked, slice!.Get<Food>().CookState);
        Assert.False(toaster._toasterButton.IsPressed || toaster.IsTimeSet);
        game.Player.Interact(slice.Transform.Position + Vector3.Up * 0.04f);
        Assert.Equal(slice.SceneObject, game.Held?.SceneObject);
    }

    [Fact]
    public void The_fryer_gives_up_when_empty_and_brings_food_up_when_it_is_done()
    {
        using var game = new KitchenGame((Fryers.Fryer, 0, 0, 1), (Vegetables.Potato, 1, 0, 0));
        var task = game.Start(new TaskButcherFryingFood { foodType = FoodType.Potato, SubTaskCount = 2 });
        var (fryer, potato) = (game.The<FryerLogic>(), game.Food("Potato"));
        var stops = 0;
        game.Hub.OnFryingStopped += _ => stops++;
        game.Player.StandAt(new(0, 0, 0.6f));
        game.Use("Fryer button");
        game.RunSeconds(1);
        Assert.Equal((1, false), (stops, fryer.IsInProgress));

        game.Take("Potato");
        game.DropOn(new(0, 0, 0.95f));
        game.Use("Fryer button");
        game.RunSeconds(1);
        Assert.True(potato.Transform.Position.Y < 0.1f);
        game.RunUntil(() => stops == 2, withinSeconds: 17);
        game.RunSeconds(1);
        Assert.Equal((CookState.Cooked, 1), (potato.CookState, task.SubTaskCompletedCount));
        Assert.InRange(potato.Transform.Position.Y, 0.14f, 0.22f);
    }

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
            Assert.False(cold.IsCompleted);
            game.Use("Thermostat");
        }
        game.RunSeconds(4);
        Assert.Equal((true, true, FreezeState.Freezing), (power.IsCompleted, cold.IsCompleted, steak.FreezingState));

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
        Assert.Equal(0.3f, doors.rightDoor.LocalPosition.X, 3);
        doors.Open();
        game.Player.Wait(0.6f).WalkTo(new Vector3(0, 0, 5)).Wait(1);
        Assert.Equal(0.3f, doors.rightDoor.LocalPosition.X, 3);
    }
}
