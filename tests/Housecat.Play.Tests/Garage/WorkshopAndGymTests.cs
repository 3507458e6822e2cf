/*
 * Plays the garage scene with a simulated cat and checks what its physics and contents come to.
 * Each test starts its own game, disposes of it at the end, and places the cat by offsets, mostly
 * from one workshop origin. Key holds, throws and waits go in, and the assertions then read
 * positions, velocities and the components found in the scene.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Props.Cars;
using Housecat.Game.World.Areas;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.Garage;

public sealed class WorkshopAndGymTests
{
    private static readonly Vector3 Workshop = new(0, 0, 7.6f);

    [Fact]
    public void The_gym_is_shut_and_what_later_chapters_use_up_is_kept_back()
    {
        using var game = TestGame.In(SceneType.GrannyGarageScene);

        // Two seconds of walking from z 5 towards z 9. The range below needs at least half a metre
        // of progress and a stop before 6, so a cat that never moved fails too.
        game.Player.StandAt(Workshop + new Vector3(4.7f, 0, 5)).Face(Workshop + new Vector3(4.7f, 0, 9)).Hold(Key.W, 2);

        Assert.InRange(game.Player.Position.Z - Workshop.Z, 5.5f, 6);
        Assert.Empty(game.Scene.FindAll<TransistorWireTag>());
        Assert.Empty(game.Scene.FindAll<LostLeverTag>());
        Assert.Empty(game.Scene.FindAll<PassKeyTag>());
        Assert.Empty(game.Scene.FindAll<ProteinCocktailTag>());
        Assert.Empty(game.Scene.FindAll<BoxingGloveTag>());
        Assert.Empty(game.Scene.FindAll<CarKeyTag>());
    }

    [Fact]
    public void The_magnet_catches_a_thrown_nut_and_gives_it_up_to_a_paw()
    {
        using var game = TestGame.In(SceneType.GrannyGarageScene);
        var (nut, field) = (game.Find<Rigidbody>("Nut"), game.Find<MagnetArea>("Field").Transform);

        game.Player.StandBy(nut)
            .Interact()
            .StandAt(Workshop + new Vector3(6.1f, 0.46f, 4.9f))
            .LookAt(field.Position)
            .Throw()
            .Wait(2);
        // Caught means near and at rest. The distance alone would also pass for a nut that is
        // flying past.
        Assert.InRange(Vector3.Distance(nut.Position, field.Position), 0, 0.3f);
        Assert.InRange(nut.Velocity.Length(), 0, 0.3f);

        game.Player.JumpTo(Workshop + new Vector3(6.2f, 0, 5.35f))
            .Interact(nut)
            .WalkTo(Workshop + new Vector3(6.1f, 0, 4))
            .Drop()
            .Wait(1);
        // A nut that the field had pulled back would hang higher than this, so floor height shows
        // that the paw freed it.
        Assert.InRange(nut.Position.Y, -0.02f, 0.1f);
    }

    [Fact]
    public void The_cat_hangs_on_the_pole_and_climbs_it_to_its_shelf()
    {
        using var game = TestGame.In(SceneType.GrannyGarageScene);
        var foot = game.Scene.Require<MoveDirectionZone>().Transform.Position.WithY(0);
        var player = game.Player.StandAt(foot - Vector3.Forward * 0.4f).Face(foot + Vector3.Forward);

        player.Press(Key.Space).HoldUntil(Key.W, () => player.Movement.IsInDirectZone, withinSeconds: 1);
        player.Wait(1);
        Assert.InRange(player.Position.Y, 0.1f, 0.7f);

        // Height alone is not enough, since a cat still clinging to the pole can pass 1.9. Being
        // grounded as well shows that it stands on the shelf.
        player.HoldUntil(Key.W, () => player.Position.Y > 1.9f && player.Movement.IsGrounded, withinSeconds: 4);
        Assert.InRange(player.Position.Y, 1.95f, 2.1f);
    }
}
