using Housecat.Content.Kit.Stories;
using Housecat.Game.Application.Scenes;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>The newcomer takes a job at the butcher's, unasked, and works its way to the back of the shop.</summary>
public static partial class ShopStory
{
    public static Story Write()
    {
        var story = new Story(SceneType.ButcherShopScene);
        OpenUp(story);
        SpringClean(story);
        ServeTheFish(story);
        MakeMince(story);
        BreakIn(story);
        CookLunch(story);
        FreezeTheShop(story);
        SaveTheOctopus(story);
        TakeHimHome(story);
        var vaultOpen = CrackTheVault(story);
        ToppleTheTrophy(story, vaultOpen);
        Celebrate(story);
        AddFrontSideTasks(story);
        AddBackSideTasks(story);
        return story;
    }
}
