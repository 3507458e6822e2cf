/*
 * Covers the two sides of a drinkable: the stream that pours from it while it is held, and the
 * progress made as it is drunk. The first test goes through the player and a quest task, the
 * second calls the drinking methods directly on a bare component.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.Liquids.Streams;
using Housecat.Game.Quests.Tasks.Foods;

namespace Housecat.Game.Tests.Props;

public sealed class DrinkTests
{
    [Fact]
    public void A_shake_pours_until_it_has_been_drunk()
    {
        using var game = new KitchenGame((Drinks.ProteinShake, 0, 0, 1));
        var drunk = game.Start(new TaskDrinkable { _needToDrinkTags = [typeof(ProteinCocktailTag)], SubTaskCount = 1 });
        var (drink, stream) = (game.The<Drinkable>(), game.The<LiquidFlow>());
        game.Take("Protein shake");
        game.RunSeconds(0.5f);
        Assert.True(stream.IsDrawn);
        game.DropOn(new(0, 0, 1));
        Assert.False(stream.IsDrawn);

        game.Player.StandAt(drink.Transform.Position.WithY(0) + Vector3.Back * 0.2f).LookAt(drink);
        game.RunUntil(() => drunk.IsCompleted, withinSeconds: 4);
        Assert.False(drink._liquidVisualizer!.SceneObject.IsActiveSelf);
        // The shake is picked up again exactly as before. The stream appeared the first time, so
        // its absence now comes from the drink being used up.
        game.Take("Protein shake");
        game.RunSeconds(0.5f);
        Assert.False(stream.IsDrawn);
    }

    [Fact]
    public void A_drink_without_a_visible_liquid_resumes_and_finishes()
    {
        using var game = new FixtureGame();
        var drink = game.Spawn(new Drinkable { CanBeDrunk = true, _drinkSpeed = 1 });
        // Two sips of half a second at speed 1 add up to 0.5 and then 1. The drink must be
        // unfinished after the first sip and done after the second, so progress has to survive the
        // pause between them.
        foreach (var isDrunk in new[] { false, true })
        {
            drink.StartDrinking();
            game.RunSeconds(0.5f);
            drink.StopDrinking();
            game.RunSeconds(0.5f);
            Assert.Equal(isDrunk, drink.IsDrunk);
        }
    }
}
