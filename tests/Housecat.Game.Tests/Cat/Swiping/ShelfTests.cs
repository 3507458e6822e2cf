/*
 * Checks that two swipes at a full shelf bring at least three books down on the cat's side of the
 * bookcase, for the two lowest aiming heights.
 */
using Housecat.Content.Props;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;

namespace Housecat.Game.Tests.Cat.Swiping;

public sealed class ShelfTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Swipes_hook_books_out_of_a_full_shelf(int shelf)
    {
        using var game = new CatGame(scene =>
        {
            var place = new SceneObject("Place");
            Books.Shelved(Storage.Bookcase().Under(place, new(0, 0, 1)).Shelf(shelf));
            scene.Spawn(place);
        });
        game.Player.StandAt(new(0, 0, 0.5f)).Wait(1);

        for (var swipe = 0; swipe < 2; swipe++)
            game.Player.LookAt(new Vector3(0, 0.2f + shelf * 0.42f, 1)).Hit();
        game.Player.Wait(1);

        // A book counts when it is near the floor and well in front of the bookcase at z = 1.
        // Either limit alone could count a book that has not been pulled out and dropped.
        Assert.True(
            game.Scene.FindAll<GrabbableObject>().Count(book => book.Transform.Position is { Y: < 0.1f, Z: < 0.8f })
                >= 3
        );
    }
}
