/*
 * Joins two building bricks and parts them again, by paws that pull and by a swipe. The first test
 * works below the player's moves: it drops a brick into place, raises touches on the surface
 * markers and moves the right paw's target. The second does the like with the player's own moves
 * in a scene of its own. A joined brick is a child of the lower one, and a parted brick is a root
 * again.
 */
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.BuildingBricks;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public sealed class BrickTests : IDisposable
{
    private readonly CatGame _game = new();
    private SurfaceDetector Paw => _game.Player.Locomotion.Rig.RightSurfaceDetector;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Joined_bricks_come_apart_only_when_two_paws_hold_them_and_one_pulls()
    {
        var lower = _game.Scene.Put(BuildingBricks.Brick(), 0f, 0f, 2f).Get<ConstructorElement>();
        var upper = _game.Spawn(BuildingBricks.Brick()).Require<ConstructorElement>();
        // Starts a little off centre, above the lower brick and turned by 100 degrees; clicking on
        // must straighten the turn to 90.
        upper.Transform.SetPose(new(0.02f, 0.2f, 2f), Quaternion.Euler(0f, 100f, 0f));
        _game.RunSeconds(2f);
        Near.Equal(Quaternion.Euler(0f, 90f, 0f), upper.Transform.LocalRotation);
        Assert.Equal([upper], lower.Children);

        // Both bricks are now touched by different paws, yet they must stay joined while neither
        // paw pulls.
        lower.SurfaceMarker.RaiseTouch(_game.Player.Locomotion.Rig.LeftSurfaceDetector);
        upper.SurfaceMarker.RaiseTouch(Paw);
        _game.RunFrames(5);
        Assert.True(upper.IsAttached);

        // The paw is driven towards its HandController, so a target 0.3 above it makes the right
        // paw pull upwards while the left one stays.
        Paw.Pid.HandController = _game
            .Scene.Spawn(new SceneObject("Far away"), Paw.Transform.Position + Vector3.Up * 0.3f, Quaternion.Identity)
            .Transform;
        _game.RunFrames(3);
        Assert.True(upper.IsRoot);
        // The parted brick needs its own body switched on again, or it would not move by itself.
        Assert.True(upper.Rigidbody.Enabled);
        Assert.Empty(lower.Children);
    }

    [Fact]
    public void A_brick_put_on_another_clicks_on_and_is_carried_with_it_until_a_swipe_knocks_it_off()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(BuildingBricks.Brick().Renamed("Lower"), 0f, 0f, 1f);
            scene.Put(BuildingBricks.Brick().Renamed("Upper"), 1f, 0f, 1f);
        });
        var (lower, upper) = (game.Thing("Lower"), game.Thing("Upper"));

        game.Player.StandBy(upper.SceneObject).Interact().StandBy(lower.SceneObject).Interact().Wait(1f);
        Assert.Equal(lower.Transform, upper.Transform.Parent);

        game.Player.StandBy(upper.SceneObject).Interact().Wait(0.5f);
        // Taking hold of the upper brick lifts the whole pair, so what is held is the root, the
        // lower one.
        Assert.Equal(lower.SceneObject, game.Held?.SceneObject);
        game.Player.Drop().Wait(1f);
        Near.Equal(new Vector3(0f, 0.075f, 0f), upper.Transform.LocalPosition);

        game.Player.StandBy(upper.SceneObject).LookAt(upper.SceneObject).Hit().Wait(1f);
        Assert.All([lower, upper], brick => Assert.True(brick.Get<ConstructorElement>().IsRoot));
    }
}
