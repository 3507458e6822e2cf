/*
 * Checks that a prop held in the mouth or dropped from the paw does not get in the cat's way.
 * Props of different shapes are built by name from a table, spawned away from the cat and attached
 * by a direct call, so no aiming is needed to pick them up. Walking and jumping are then measured
 * against the ranges that hold for a cat with nothing in its mouth.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Cat.Paws;

public class CarriedTests
{
    /// <summary>
    /// Holds functions and not props, so that each case builds its own. Test attributes accept only
    /// constants, which is why the cases pass a key.
    /// </summary>
    private static readonly Dictionary<string, Func<Prop>> Mouthfuls = new()
    {
        ["jointed"] = () => Keys.DoorKey(),
        ["rigid"] = () => PawGame.Cube().Mouthful(),
        ["bulky"] = () =>
            Prop.Named("Bulk")
                .Looks(new Model().Solid(Shapes.Block(0.3f, 0.4f, 0.25f), Palette.Coral))
                .Body(1)
                .Grabbable()
                .Mouthful(),
        ["long"] = () =>
            Prop.Named("Pole")
                .Looks(new Model().Solid(Shapes.Block(0.04f, 0.04f, 1.2f), Palette.Coral))
                .Body(1)
                .Grabbable(),
    };

    [Theory]
    [InlineData("jointed")]
    [InlineData("rigid")]
    [InlineData("bulky")]
    public void What_the_mouth_carries_neither_pushes_the_cat_nor_holds_it_up_nor_draws_its_aim(string kind)
    {
        using var game = PawGame.WithCube(out var beyond);
        var thing = game.Scene.Spawn(Mouthfuls[kind](), new(2, 0.1f, 2), Quaternion.Identity);
        game.Mouth.MouthAttach(thing.GetInChildren<MouthAttach>()!);
        game.Player.Wait(0.5f).LookAt(beyond).Wait(0.1f);
        // The carried thing is near the eyes as well, so the cube behind it must still win as the
        // target.
        Assert.Equal(beyond.SceneObject, game.Scene.Require<ObjectDetector>().ClosestInteractable?.SceneObject);

        var start = game.Player.Position;
        game.Player.Hold(Key.S, 1);
        Assert.InRange(Vector3.Distance(start, game.Player.Position), 1.25f, 1.4f);

        var highest = 0f;
        // Taps Space every second frame. If the carried thing counted as ground, the cat could
        // push off from it in the air and rise above the normal 0.6 m.
        for (var i = 0; i < 60; i++)
        {
            game.Input.Tap(Key.Space);
            game.RunFrames(2);
            highest = MathF.Max(highest, game.Player.Position.Y);
        }
        Assert.InRange(highest, 0.5f, 0.6f);

        // It is solid again as soon as the cat has stepped clear of it.
        game.Player.Land().Drop().Hold(Key.S, 0.5f);
        Assert.False(game.Scene.Require<Carrier>().PassesThrough(thing.Require<SurfaceMarker>()));
    }

    [Theory]
    [InlineData("jointed")]
    [InlineData("rigid")]
    [InlineData("bulky")]
    [InlineData("long")]
    public void What_the_paw_has_let_go_can_be_taken_again_at_once(string kind)
    {
        using var game = PawGame.WithCube(out _);
        var thing = game.Scene.Spawn(Mouthfuls[kind](), new(2, 0.1f, 2), Quaternion.Identity).Require<SurfaceMarker>();
        game.Paw.Grab(SurfaceType.Dynamic, thing.SceneObject, 0, null);
        // Drops the thing while turned away and looking down, then gives it a second to come to
        // rest.
        game.Player.Turn(135, -60).Wait(1).Drop().Wait(1);
        game.Player.LookAt(thing).Interact();
        // Checked straight after the one interaction, with no extra wait, so a first try that is
        // refused fails the test.
        Assert.True(thing.IsGrabbed);
    }
}
