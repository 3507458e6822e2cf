/*
 * Throws a cube at another one standing on a block and checks that the hit moves it. The target
 * settles for four seconds first, so its own landing is not mistaken for the throw's effect.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Tests.Cat.Paws;

namespace Housecat.Game.Tests.World;

public class ThrowRangeTests
{
    [Fact]
    public void A_thing_thrown_across_a_room_moves_what_it_hits()
    {
        using var game = new CatGame(scene =>
        {
            CatGame.Block(scene, new(0, 0, 7), new(0.4f, 0.3f, 0.3f));
            var target = PawGame.Cube();
            target.SceneObject.Name = "Target";
            scene.Spawn(target, new Vector3(0, 0.3f, 7), Quaternion.Identity);
        });
        game.Player.Wait(4);
        var target = game.Scene.FindNamed("Target")!;
        var toy = game.Scene.Spawn(PawGame.Cube(), new(0, 0.36f, 6), Quaternion.Identity).Get<Rigidbody>()!;
        toy.Velocity = new(0, 0.3f, 8);
        game.Player.Wait(1);

        // The target started at z 7, so it must have been pushed at least a tenth of a unit along
        // the throw.
        Assert.InRange(target.Transform.Position.Z, 7.1f, 20);
    }
}
