using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Tests.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Cat.Mouths;

public class MouthMannersTests
{
    [Fact]
    public void What_the_paw_has_put_down_stays_there_until_it_is_taken_or_thrown()
    {
        using var game = PawGame.WithCube(out var cube, prop => prop.Mouthful());
        game.Player.Interact().Turn(90, -50).Drop().Wait(1);
        Assert.False(cube.IsGrabbed);
        Assert.False(cube.IsMouthGrabbed);
        game.Player.Hold(Key.S, 0.2f).LookAt(cube).Hold(Key.W, 0.5f);
        Assert.False(cube.IsMouthGrabbed);

        game.Player.Hold(Key.S, 0.3f).LookAt(cube).Interact();
        Assert.True(cube.IsGrabbed);
        game.Player.Turn(0, 30).Throw().Wait(2);
        game.Player.LookAt(cube).HoldUntil(Key.W, () => cube.IsMouthGrabbed, withinSeconds: 8);
    }

    [Theory]
    [InlineData(0.2f)]
    [InlineData(0.35f)]
    [InlineData(0.6f)]
    public void What_is_thrown_at_something_near_does_not_end_in_the_mouth(float away)
    {
        using var game = PawGame.WithCube(out var cube, prop => prop.Mouthful());
        CatGame.Block(game.Scene, new(1, 0, away), new(2, 1, 0.05f));
        game.Player.Interact().StandAt(Vector3.UnitX).Turn(0, 0).Wait(0.5f).Throw().Wait(0.8f);
        Assert.False(cube.IsMouthGrabbed);
    }

    [Fact]
    public void With_a_tool_in_the_paw_the_mouth_leaves_things_alone()
    {
        using var game = PawGame.WithCube(out var cube, prop => prop.Mouthful());
        var tool = game.Scene.Spawn(PawGame.Cube(), new(2, 0, 2), Quaternion.Identity);
        game.Paw.Grab(SurfaceType.Dynamic, tool, 0, null);
        game.Player.Wait(0.5f).Hold(Key.W, 1);
        Assert.False(cube.IsMouthGrabbed);

        game.Player.Turn(180).Drop().Turn(180).Hold(Key.S, 0.2f).HoldUntil(Key.W, () => cube.IsMouthGrabbed);
    }

    [Fact]
    public void The_mouth_takes_nothing_through_a_lid_and_needs_no_second_approach_when_it_is_off()
    {
        SceneObject? pane = null;
        using var game = PawGame.WithCube(out var cube, prop => prop.Mouthful());
        pane = CatGame.Block(game.Scene, PawGame.OnShelf with { Y = 0, Z = 0.41f }, new(1, 1, 0.02f));
        game.Player.Hold(Key.W, 1);
        Assert.False(cube.IsMouthGrabbed);

        pane.Destroy();
        game.Player.Hold(Key.W, 0.3f).Wait(0.5f);
        Assert.True(cube.IsMouthGrabbed);
    }
}
