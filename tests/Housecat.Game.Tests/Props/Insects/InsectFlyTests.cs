/*
 * Flies one InsectFly on a gravity-free body and checks its arrival, its facing and its
 * deactivation in turn. Each check starts from the state the one before it left, so their order
 * matters.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Insects;

namespace Housecat.Game.Tests.Props;

public class InsectFlyTests
{
    [Fact]
    public void An_insect_flies_to_its_target_faces_what_it_is_told_and_stops_steering_asleep()
    {
        using var game = new FixtureGame();
        var flower = game.Scene.Spawn(new SceneObject("Flower"), new Vector3(2, 1, 0), Quaternion.Identity).Transform;
        // The cat is on the opposite side from the flower, so an insect that merely faced its
        // flight direction would fail the facing check.
        var cat = game.Scene.Spawn(new SceneObject("Cat"), new Vector3(-50, 1, 0), Quaternion.Identity).Transform;
        var body = game.Spawn(new Rigidbody { Mass = 0.5f, UsesGravity = false });
        var bee = body.SceneObject.Add(
            new InsectFly
            {
                Rigidbody = body,
                Collider = body.SceneObject.Add(new SphereCollider { Radius = 0.03f }),
                Target = flower,
                P = 600,
                D = 200,
                AngularForcePower = 5,
                MovementAmplitude = new(0.1f),
                MovementFrequency = new(2),
            }
        );
        bee.SetLookTarget(cat);

        game.RunSeconds(5);
        Assert.InRange(Vector3.Distance(bee.Transform.Position, flower.Position), 0, 0.2f);
        Assert.InRange((bee.Transform.Rotation * Vector3.UnitZ).X, -1.01f, -0.99f);

        bee.OnDeactivateObject();
        var velocity = body.Velocity;
        // This puts the target about 2.2 away, which would change the velocity if the insect were
        // still steering.
        flower.Position = Vector3.Zero;
        game.RunSeconds(0.2f);
        Assert.InRange(Vector3.Distance(velocity, body.Velocity), 0, 0.01f);
    }
}
