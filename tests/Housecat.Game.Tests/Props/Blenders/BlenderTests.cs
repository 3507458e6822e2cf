/*
 * Runs the fruit blender and the cup blender through the player's moves and checks what they leave
 * behind. The fruit blender's tests drop food into its bowl, then look for juice in a mug or for
 * the fruit being switched off. The cup blender's test fills a cup, then takes it apart piece by
 * piece to see which steps stop the motor.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Game.Props.Blenders;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.Garden;
using Housecat.Game.Props.Liquids;
using Housecat.Game.Quests.Tasks.Foods;

namespace Housecat.Game.Tests.Props;

public sealed class BlenderTests
{
    /// <summary>
    /// Just above the blender that stands at (0, 0, 1); fruit let go here falls into it.
    /// </summary>
    private static readonly Vector3 Bowl = new(0, 0.15f, 1);

    [Fact]
    public void The_fruit_blender_fills_the_mug_on_its_tray()
    {
        using var game = new KitchenGame(
            (() => Blenders.Fruit(), 0, 0, 1),
            (Vegetables.Tomato, 0, 0.15f, 1),
            (() => JuiceMugs.JuiceMug().Renamed("Mug"), 1, 0, 0)
        );
        var task = game.Start(new TaskBlenderFill { _types = [typeof(BlenderTag)], SubTaskCount = 1 });
        game.Take("Mug");
        game.DropOn(new(-0.38f, 0, 1));
        game.Player.StandAt(new(0.3f, 0, 0.5f));
        game.Use("Fruit blender button");
        game.RunSeconds(6);

        Assert.True(task.IsCompleted);
        Assert.True(game.The<WaterMag>() is { IsJuice: true, Volume: > 0.99f });
        Assert.Equal(0, game.The<FruitBlenderLogic>().ButtonHoldDuration);
    }

    [Fact]
    public void A_blended_fruit_that_its_pool_hands_out_again_can_be_picked_up_and_blended_again()
    {
        // The garden plot stands well aside and serves only as the source of a pooled fruit.
        using var game = new KitchenGame((() => Blenders.Fruit(), 0, 0, 1), (() => FixtureProps.Plot(), 3, 0, 3));
        var fruit = game.The<WateringSurface>().Plants[0].FruitPool.GetFruit();
        fruit.SceneObject.Name = "Fruit";
        fruit.SceneObject.SetActive(true);
        // Set once for both rounds, since no button is pressed in this test.
        game.The<FruitBlenderLogic>().pressDebug = 1;
        // The first round only uses the fruit up; the second shows that ResetFruit made it fit to
        // be taken and blended again.
        for (var life = 0; life < 2; life++)
        {
            game.Lay("Fruit", new(1, 0.1f, 0));
            game.Take("Fruit");
            game.DropOn(Bowl);
            // A blended fruit is not destroyed but switched off, which is the sign awaited here.
            game.RunUntil(() => !fruit.SceneObject.IsActiveSelf, withinSeconds: 12);
            fruit.Reseter.ResetFruit();
        }
    }

    [Fact]
    public void The_cup_blender_fills_an_empty_cup_to_the_brim_and_stops_when_it_is_lifted()
    {
        using var game = new KitchenGame((() => Blenders.Cup(), 0, 0, 1));
        var (blender, cup, drink) = (game.The<Blender>(), game.The<BlenderCup>(), game.The<LiquidContainer>());
        game.Player.StandAt(new(0, 0, 0.5f)).Wait(1);
        Assert.True(cup.IsCapAttached);
        Assert.True(drink.IsEmpty);
        game.Use("Blender button");
        game.RunSeconds(18);
        Assert.Equal((LiquidContainer.MaxFill, true), (drink.FillAmount, drink.IsHaveLiquid));
        // The blades turn the negative way about Y, so the range is below zero: a still razor
        // fails, and so does one turning faster than 50.
        Assert.InRange(blender._razor.AngularVelocity.Y, -50, -5);

        game.Take("Blender cap");
        Assert.False(cup.IsCapAttached);
        game.Player.Turn(120).Drop().Wait(1);
        Assert.True(game.Thing("Blender cap").Transform.Position.Y < 0.1f);
        game.Take("Blender cup");
        // Lifting the cup alone must stop the motor; the button has not been touched since it was
        // started.
        Assert.False(blender.IsBlending);
        game.Player.Turn(120).Drop();
        // With the cup away from the base, a press must not start it.
        game.Use("Blender button");
        Assert.False(blender.IsBlending);
    }
}
