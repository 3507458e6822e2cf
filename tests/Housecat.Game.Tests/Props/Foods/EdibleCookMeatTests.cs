/*
 * Checks that squeezing a held potato gets it eaten only between the two cooking thresholds: with
 * 1 and 1.5, progress 1.1 is eaten, while 0 and 2 are not.
 */
using Housecat.Content.Props;
using Housecat.Game.Props.Foods;

namespace Housecat.Game.Tests.Props;

public sealed class EdibleCookMeatTests
{
    [Theory]
    [InlineData(0f, false)]
    [InlineData(1.1f, true)]
    [InlineData(2f, false)]
    public void The_cat_eats_a_potato_out_of_its_paw_only_once_that_is_roasted(float progress, bool isEaten)
    {
        using var game = new KitchenGame((Vegetables.Potato, 0, 0, 1));
        game.Take("Potato");
        game.Food("Potato").AddStepToCookDonennes(1, 1.5f, progress);
        game.Player.Squeeze(0.3f).Wait(0.5f);

        Assert.Equal(isEaten, game.Food("Potato").GetInChildren<Edible>()!.IsEaten);
    }
}
