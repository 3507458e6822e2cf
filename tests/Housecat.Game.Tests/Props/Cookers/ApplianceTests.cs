/*
 * Plays a microwave and a fryer through whole cooking runs, working them by their named buttons as
 * the cat would. Each test places the appliance and one food by position, stands the cat within
 * reach, then steps game time and reads the food's cook state beside the appliance's own. The
 * steps build on each other: door, timer and start are worked in sequence, and each assertion
 * rests on the state that the step before it left.
 */
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Props.Foods;
using Housecat.Game.Quests.Tasks.Foods;

namespace Housecat.Game.Tests.Props;

public sealed class ApplianceTests
{
    [Fact]
    public void The_microwave_cooks_a_leg_put_in_by_the_cat_and_pauses_while_it_is_open()
    {
        using var game = new KitchenGame((() => Microwaves.Microwave(), 0, 0.1f, 1), (Meats.ChickenLeg, 1, 0, 0));
        var (oven, leg) = (game.The<MicroWave>(), game.Food("Chicken leg"));
        game.Take("Chicken leg");
        PutItIn();
        // The door is still shut, so the interact aimed at the turntable has to leave the leg in
        // the paw.
        Assert.NotNull(game.Held);

        game.Use("Microwave door button");
        PutItIn();
        game.Player.StandAt(new(0.1f, 0, 0.4f));
        // The first press shuts the door again; the two timer presses then bring the display to
        // 20:00.
        foreach (var control in new[] { "door button", "timer", "timer" })
            game.Use($"Microwave {control}");
        Assert.Equal("20:00", oven._timerText.Text);

        game.Use("Microwave start");
        var turn = leg.Transform.Rotation;
        game.RunSeconds(1);
        Assert.True(oven.IsLampOn);
        Assert.True(leg.CookDonennes > 0);
        Assert.False(oven.IsCanBeDeactivated());
        Assert.True(Quaternion.Angle(turn, leg.Transform.Rotation) > 10);

        game.Use("Microwave door button");
        // Progress and clock are compared as one pair, so a second with the door open may move
        // neither.
        var paused = (leg.CookDonennes, oven._timerText.Text);
        game.RunSeconds(1);
        Assert.Equal(paused, (leg.CookDonennes, oven._timerText.Text));

        game.Use("Microwave door button");
        game.RunUntil(() => !oven.IsCooking, withinSeconds: 20);
        game.RunSeconds(1);
        Assert.Equal((CookState.Cooked, "00:00", false), (leg.CookState, oven._timerText.Text, oven._hotArea.IsActive));

        void PutItIn() =>
            game.Player.StandAt(new(0, 0, 0.4f)).LookAt(game.Thing("Turntable").SceneObject).Interact().Wait(1);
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
        // The empty run has already counted one stop, so the second can come only from the
        // potato's run.
        game.RunUntil(() => stops == 2, withinSeconds: 17);
        game.RunSeconds(1);
        Assert.Equal((CookState.Cooked, 1), (potato.CookState, task.SubTaskCompletedCount));
        // Below 0.1 while frying and above 0.14 now: the potato has risen with the end of the run.
        Assert.InRange(potato.Transform.Position.Y, 0.14f, 0.22f);
        Assert.Same(potato.Get<FriedLook>()!._mesh, potato.Get<MeshRenderer>()!.Mesh);
    }
}
