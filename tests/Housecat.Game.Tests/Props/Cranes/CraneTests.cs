/*
 * Takes a platform crane from unusable to carrying the cat, in one long run where each stage needs
 * the one before. The lever has to be found and fitted, then both wires of the transistor box
 * attached, and only then does a pull move the platform. The rest sends the platform up and down
 * with the cat beneath or on it, and checks the heights of both.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Game.Props.Cranes;

namespace Housecat.Game.Tests.Props;

public sealed class CraneTests
{
    [Fact]
    public void The_crane_needs_its_lever_and_both_wires_and_then_carries_the_cat_but_never_crushes_it()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Cranes.PlatformCrane(lostLever: scene.Put(Cranes.LostLever(), 2f, 0.03f, 0.5f)), 2f, 0f, 3f);
            scene.Put(Cranes.Transistor(), -2f, 0f, 3f);
        });
        var crane = game.Scene.Require<PlatformCraneLogic>();
        var box = game.Scene.Require<TransistorLogic>();
        game.Player.Wait(1f).StandBy(game.Thing("Lost lever").SceneObject).Interact();
        game.Player.StandAt(new(2.58f, 0f, 2.5f)).Interact(game.Thing("Lever socket").SceneObject).Wait(1f);
        game.Player.StandAt(new(2.58f, 0f, 2.4f)).Interact(crane._controller!).Wait(0.8f);
        // The lever is fitted and pulled, but without the wires the platform must not leave its
        // place.
        Assert.True(crane.IsInInitialPos);

        foreach (
            var (wire, socket) in game.Scene.FindAll<TransistorWireTag>().Zip([box._firstAttacher, box._secondAttacher])
        )
        {
            // Asserted before each wire, so the second pass proves that one wire alone is not
            // enough.
            Assert.False(box.IsFixed);
            game.Player.StandBy(wire).Interact().StandAt(new(-2f, 0f, 2.4f)).Interact(socket).Wait(1f);
        }

        // Its lid keeps paws from them.
        game.Player.Wait(2f).Interact(game.Scene.FindAll<TransistorWireTag>()[0]).Wait(1f);
        Assert.True(box.IsFixed);
        Assert.True(box._firstAttacher.IsKeyAttached);
        Assert.True(box._secondAttacher.IsKeyAttached);

        // The lever was pulled in vain, and has to be pulled again.
        Assert.True(crane.IsInInitialPos);
        game.Player.StandAt(new(2.58f, 0f, 2.4f)).Interact(crane._controller!).Wait(0.8f);
        // Sends the platform back and puts the cat underneath. It has to stop above the floor
        // while the cat stays at floor level.
        game.Player.Interact(crane._controller!).StandAt(new(2f, 0f, 3f)).Wait(3f);
        Assert.InRange(game.Player.Position.Y, -0.02f, 0.2f);
        Assert.InRange(crane._platform.Position.Y, 0.1f, 0.2f);
        game.Player.StandAt(new(2.15f, 0.16f, 3f)).Land().Interact(crane._controller!);
        for (var frame = 0; frame < 240; frame++)
        {
            game.RunFrames();
            // Checked on every frame, since a short dip or jump would not show in the final
            // height.
            Assert.InRange(crane._platform.Position.Y, 0.07f, 2f);
        }
        Assert.InRange(game.Player.Position.Y, 1.3f, 1.5f);

        game.Player.StandAt(new(2.58f, 0f, 2.4f)).Interact(crane._controller!).StandAt(new(2f, 0f, 3f));
        // The platform is still on its way down when the cat steps under it.
        Assert.InRange(crane._platform.Position.Y, 0.6f, 1.5f);
        game.Player.Wait(4f);
        // Equal heights mean that the cat ended up on the platform and not below it.
        Assert.Equal(crane._platform.Position.Y, game.Player.Position.Y, 0.02f);
        game.Player.Face(Vector3.Zero).HoldUntil(Key.W, () => game.Player.Position.Z < 2.5f, withinSeconds: 2f);
    }
}
