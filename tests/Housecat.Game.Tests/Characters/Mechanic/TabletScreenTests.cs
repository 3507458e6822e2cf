/*
 * Swipes a tablet twice and reads the texture offset at which its page comes to rest.
 */
using Housecat.Content.Props;
using Housecat.Game.Characters.Mechanic.Tablet;

namespace Housecat.Game.Tests.Characters.Mechanic;

public sealed class TabletScreenTests
{
    [Theory]
    [InlineData(0.05f, -0.25f)]
    [InlineData(0.45f, -0.5f)]
    public void A_second_swipe_scrolls_on_from_the_nearest_page(float after, float offset)
    {
        using var game = new FixtureGame(scene => scene.Put(Tablets.Tablet(), 0f, 0f, 0f));
        var tablet = game.Scene.Require<TabletLogic>();
        tablet.ScrollNextPage(0f);
        game.RunSeconds(after);
        // After 0.05 s page 0 is still the nearest, so this swipe ends on page 1, at -0.25; after
        // 0.45 s it goes on from page 1 to -0.5.
        tablet.ScrollNextPage(0.2f);
        game.RunSeconds(1f);
        Assert.Equal(new Vector4(0.25f, 1f, offset, 0f), tablet._screenMat.GetVector("_BaseMap_ST"));
    }
}
