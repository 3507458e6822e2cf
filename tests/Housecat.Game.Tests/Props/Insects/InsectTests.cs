/*
 * Runs the beehive, the beetle and plain insect flight in a simulated game and reads the state
 * they reach. The hive and beetle tests build their prop in a PropGame and act through the player
 * or the swarm, while the flight test assembles an InsectFly by hand. JammyDog plays the dog for
 * the swarm and counts its stings.
 */
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Props.Insects;

namespace Housecat.Game.Tests.Props;

public sealed class InsectTests
{
    [Fact]
    public void A_swiped_hive_sends_its_bees_to_sting_the_cat_but_not_while_the_player_is_away()
    {
        using var game = new PropGame(() => Insects.Beehive(), new(0, 0, 0.6f));
        var death = game.Find<CatDeathAnimator>();

        // The wait lets the attack come so close to its end that, once focus is back, death must
        // follow within 1 second.
        game.Player.LookAt(game.Named("Hive")).Hit().Wait(3.3f);
        game.Runtime.Application.SetFocus(false);
        // Three seconds without focus is longer than the 1 second allowed below, so a swarm that
        // kept going would already have killed the cat here.
        game.RunSeconds(3);
        Assert.False(death.IsDead);

        game.Runtime.Application.SetFocus(true);
        game.RunUntil(() => death.IsDead, withinSeconds: 1);
    }

    [Fact]
    public void The_bees_stay_on_a_jammy_dog_and_go_home_when_it_is_clean()
    {
        using var game = new PropGame(() => Insects.Beehive(), new(0, 0, 1));
        var (swarm, dog) = (game.Find<BeeAnimator>(), game.Spawn<JammyDog>());
        // The same object serves as jam state and as position, so the swarm needs both references
        // set before Attack.
        dog.Transform.Position = new(3, 0.5f, 1);
        (swarm.DogSplashModule, swarm.DogTarget) = (dog, dog.Transform);

        swarm.Attack();
        game.RunSeconds(7);
        // The bees are still within 0.6 of the dog after 7 seconds, yet it was stung just once, so
        // staying close does not sting again.
        Assert.Equal(1, dog.Stings);
        Assert.All(
            swarm.Bees,
            bee => Assert.InRange(Vector3.Distance(bee.Transform.Position, dog.Transform.Position), 0, 0.6f)
        );

        dog.IsInJam = false;
        game.RunUntil(() => !swarm.IsInAggroState, withinSeconds: 4.2f);
        Assert.False(game.Find<CatDeathAnimator>().IsDead);
    }

    [Fact]
    public void A_caught_beetle_plays_dead_on_its_back_and_bursts_when_squeezed()
    {
        using var game = new PropGame(() => Insects.Beetle(radius: 0.1f), new(0, 0, 0.45f));
        var bug = game.Find<BugLogic>();

        game.Player.Interact(bug).Wait(0.6f).Squeeze(0.3f).Drop().Wait(0.5f);
        // Up.Y drops below 0.25 when the beetle is tipped more than about 75 degrees from upright,
        // and the body must sleep too, so one that is still rolling does not count.
        game.RunUntil(() => bug.Transform.Up.Y < 0.25f && bug.Require<Rigidbody>().IsSleeping, withinSeconds: 10);

        game.Take(bug.SceneObject);
        // The shorter squeeze of 0.3 seconds above left the beetle whole. This one must both
        // deactivate it and empty the paw.
        game.Player.Squeeze(0.5f);
        Assert.False(bug.SceneObject.IsActiveSelf);
        Assert.Null(game.Held);
    }

    [Fact]
    public void An_insect_flies_to_its_target_faces_what_it_is_told_and_stops_steering_asleep()
    {
        using var game = new FixtureGame();
        var flower = game.Scene.Spawn(new SceneObject("Flower"), new Vector3(2, 1, 0), Quaternion.Identity).Transform;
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

        // The velocity is sampled after this call, so whatever the call itself does to the body is
        // not mistaken for steering.
        bee.OnDeactivateObject();
        var velocity = body.Velocity;
        flower.Position = Vector3.Zero;
        game.RunSeconds(0.2f);
        Assert.InRange(Vector3.Distance(velocity, body.Velocity), 0, 0.01f);
    }

    private sealed class JammyDog : Component, IJamCovered
    {
        public bool IsInJam { get; set; } = true;
        public int Stings { get; private set; }

        public void BeeAttack() => Stings++;
    }
}
