/*
 * Checks that a scene can be garbage collected once the game has moved on to another. `Leave`
 * hands back only a weak reference, and the collection runs while the game itself is still alive,
 * so a reference held by the game would fail the test too.
 */
using System.Runtime.CompilerServices;
using Housecat.Game.Application.Scenes;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests;

public sealed class LeavingTests
{
    [Theory]
    [InlineData(SceneType.GrannyHouseScene)]
    [InlineData(SceneType.ButcherShopScene)]
    public void A_place_that_was_left_leaves_the_memory(SceneType place)
    {
        using var game = TestGame.In(place);
        var left = Leave(game);

        GC.Collect();
        Assert.False(left.IsAlive);
    }

    /// <summary>Apart, so that no local of the test keeps the scene.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Leave(TestGame game)
    {
        var place = new WeakReference(game.Scene);
        game.Scene.Container.Resolve<SceneLoadingService>().LoadScene(SceneType.SecretRoomScene);
        game.AwaitNextScene();
        game.Player.Wait(1f);
        return place;
    }
}
