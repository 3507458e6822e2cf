using Housecat.Game.Application.Scenes;
using Housecat.Walkthroughs;
using Housecat.Walkthroughs.ButcherShop;
using Housecat.Walkthroughs.House;

namespace Housecat.Play.Tests;

public sealed class FrameRateTests
{
    [Fact]
    public void Everything_in_the_kitchens_can_be_cooked_at_thirty_drawings_a_second()
    {
        using var home = TestGame.In(SceneType.GrannyHouseScene).DrawnAt(30);
        var house = new HouseWalkthrough(home);
        house.SkipTo("Make toast");
        house.PlayStory(atMost: 3);

        using var shop = TestGame.In(SceneType.ButcherShopScene).DrawnAt(30);
        var butcher = new ShopWalkthrough(shop);
        butcher.SkipTo("Fry some chips");
        butcher.PlayStory(atMost: 1);
    }
}
