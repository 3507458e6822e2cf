/*
 * Drops a toy on the circular saw twice, first with the saw lying free and then with the claws on
 * it, and expects it to break only the second time.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Tests.Props;

public sealed class SawTests
{
    [Fact]
    public void The_circular_saw_breaks_what_it_meets_only_while_a_paw_holds_it()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Saws.CircularSaw(), 0f, 0.01f, 0.45f);
            // A fall of 0.3 m stays far below the breaking speed of 50, so the impact alone can't
            // break the toy.
            scene.Put(Fixtures.Toy().Breaks(2, atSpeed: 50f), 2f, 0.01f, 0f);
        });
        var (saw, toy) = (game.Thing("Circular saw"), game.Thing("Toy"));
        DropToyOnSaw();
        Assert.False(toy.Get<Breakable>().IsBreaked);

        toy.Rigidbody.Position = new(2f, 0.01f, 0f);
        game.Player.LookAt(saw.SceneObject)
            .Holding(
                MouseButton.Right,
                () =>
                {
                    // The toy mustn't fall before the grab has registered.
                    game.RunUntil(() => saw.Marker.IsGrabbed, withinSeconds: 2);
                    DropToyOnSaw();
                }
            );
        Assert.True(toy.Get<Breakable>().IsBreaked);

        void DropToyOnSaw()
        {
            toy.Rigidbody.Position = saw.Transform.Position + Vector3.Up * 0.3f;
            game.RunSeconds(0.6f);
        }
    }
}
