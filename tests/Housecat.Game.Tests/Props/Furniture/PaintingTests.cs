/*
 * Checks that a painting stays straight when the cat jumps against it, but tilts and counts for a
 * touch task when it is swiped. Both happen to the same painting in this order, so the task is
 * seen to ignore the jump before the swipe completes it.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Quests.Tasks.Touching;

namespace Housecat.Game.Tests.Props;

public sealed class PaintingTests
{
    [Fact]
    public void A_cat_that_jumps_against_a_painting_leaves_it_straight_and_a_swipe_tilts_it_and_counts()
    {
        var task = new TaskTouchObjectByTag { _dynamicObjectTags = [typeof(PaintTag)] };
        using var game = new PropGame(
            scene =>
            {
                CatGame.Block(scene, new(0, 0, 1.1f), new(3, 2, 0.1f));
                PropGame.Put(scene, WallArt.SwingingPainting(), new(0.15f, 0.95f, 0.99f));
            },
            task
        );
        var painting = game.Find<PaintTag>().Transform;

        game.Player.Holding(Key.W, () => game.Player.Wait(1).Press(Key.Space).Wait(1));
        Assert.Equal(0, Quaternion.Angle(Quaternion.Identity, painting.Rotation), 1f);
        Assert.False(task.IsCompleted);

        game.Player.StandAt(new(0.15f, 0, 0.5f)).LookAt(painting.Position + Vector3.Down * 0.3f).Hit();
        // The swipe must turn it by more than 4 degrees, where the jump may leave 1 at most.
        Assert.True(Quaternion.Angle(Quaternion.Identity, painting.Rotation) > 4);
        Assert.True(task.IsCompleted);
    }
}
