/*
 * Aims at the books that fill one shelf of a bookcase and checks that the paw comes away with one
 * of them.
 */
using Housecat.Content.Props;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Tests.Cat.Grabbing;

public sealed class ShelfTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_paw_takes_a_book_out_of_a_full_shelf(int shelf)
    {
        using var game = new CatGame(scene =>
        {
            var place = new SceneObject("Place");
            Books.Shelved(Storage.Bookcase().Under(place, new(0, 0, 1)).Shelf(shelf));
            scene.Spawn(place);
        });
        game.Player.StandAt(new(0, 0, 0.5f)).Wait(1);

        // The aim rises by 0.42 m a shelf: 0.2 m for shelf 0 and 0.62 m for shelf 1.
        game.Player.Interact(new Vector3(0, 0.2f + shelf * 0.42f, 1));

        Assert.Equal("Book", game.Held?.SceneObject.Name);
    }
}
