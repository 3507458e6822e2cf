/*
 * Sends the cat with one jump towards an open box and checks that it settles there and purrs, then
 * that moving it away ends the purring.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Cat.Movement;

public sealed class SnugBoxTests
{
    [Theory]
    [InlineData(0.5f)]
    [InlineData(1f)]
    public void A_cat_jumps_into_the_box_that_it_looks_at_and_purrs_until_it_leaves(float distance)
    {
        var box = new Vector3(0, 0, distance);
        using var game = new CatGame(scene => scene.Spawn(Boxes.Open(), box, Quaternion.Identity));
        // The keys and times are the same for both distances, yet the cat must end within 10 cm of
        // the box's origin. A jump of fixed length could not satisfy both.
        game.Player.LookAt(box + Vector3.UnitY * 0.1f)
            .Holding(Key.W, () => game.Player.Press(Key.Space).Wait(0.7f))
            .Wait(1.5f);
        Assert.InRange((game.Player.Position - box).Length(), 0f, 0.1f);
        Assert.True(game.Service<AudioEventSystem>().IsPurring);

        game.Player.StandAt(Vector3.Zero).Wait(0.5f);
        Assert.False(game.Service<AudioEventSystem>().IsPurring);
    }
}
