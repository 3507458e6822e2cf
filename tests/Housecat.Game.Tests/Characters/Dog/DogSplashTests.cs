/*
 * Checks how water, jam and bees act on the dog's coat and on the actions that answer them. Spray
 * feeds hits straight into the coat, while the hose test goes through the player and a real
 * nozzle. Flee raises the bee sensor and then begins the flight along fixed points, which the
 * flight tests follow by watching body position, animation and sensors. Coat weight and the share
 * of jam in it are the state that links these tests: they decide the sensors, the reeling and
 * whether bees are drawn.
 */
using Housecat.Content.Props;
using Housecat.Engine.Animation.Ragdolls;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Dog;
using Housecat.Game.Characters.Dog.Legs;
using Housecat.Game.Characters.Dog.Splashes;
using Housecat.Game.Quests.ScenePoints.Locks;
using Housecat.Game.Quests.Tasks.Shooting;

namespace Housecat.Game.Tests.Characters.Dog;

public sealed class DogSplashTests
{
    /// <summary>
    /// Hits are delivered back to back with no frames run between them, so the coat's state depends
    /// on the number of steps and not on elapsed time.
    /// </summary>
    private static void Spray(DogGame game, bool isJam, int steps)
    {
        var hit = new RaycastHit(game.The<ActorRagdoll>().Colliders[1], DogGame.Home, Vector3.Right, 1);
        for (var i = 0; i < steps; i++)
            game.Coat.OnWaterHit(hit, isJam);
    }

    /// <summary>
    /// The attack has to come first, since it raises the sensor that the flight answers. The boxes
    /// lie at x -2 and the house at x 1.5, far enough apart for a test to tell from the body's X
    /// whether the detour was made.
    /// </summary>
    private static DogBeesAttack Flee(DogGame game)
    {
        game.Coat.BeeAttack();
        Assert.True(game.The<DogBeesAttackSensor>().Value);
        return game.Begin(
            new DogBeesAttack
            {
                _beesAttackAnimationDuration = 0.5f,
                _waitInHouseDuration = 1.5f,
                _randomPointFirst = game.Point(1, 5),
                _boxesPoint = game.Point(-2, 5),
                _randomPointSecond = game.Point(-1.5f, 7),
                _houseInsidePoint = game.Point(1.5f, 8.3f),
                _houseOutsidePoint = game.Point(1.5f, 6.5f),
            }
        );
    }

    [Fact]
    public void The_hose_soaks_the_dog_makes_it_reel_and_counts_for_the_right_task()
    {
        using var game = new DogGame(scene => scene.Put(Sprayers.HoseNozzle(), 0, 0, 0.45f));
        // All three tasks watch the same spraying. They differ in target and liquid, so a hit
        // credited wrongly shows up as a count above zero in juice or granny.
        var (water, juice, granny) = (
            Count(ActorPersonality.OutsideDog, false),
            Count(ActorPersonality.OutsideDog, true),
            Count(ActorPersonality.Granny, false)
        );
        var mixer = game.The<ActorRagdoll>().RagdollMixer;
        // The first squeeze is aimed at the ground short of the dog and must leave the coat dry,
        // which shows that spraying alone does not wet it.
        game.Player.Interact(game.Thing("Hose nozzle").SceneObject)
            .Wait(0.5f)
            .LookAt(new Vector3(0, 0, 1))
            .Squeeze(0.5f);
        Assert.Equal(0, game.Coat.Weight);

        game.Player.StandAt(DogGame.Home + Vector3.Left * 1.3f).LookAt(DogGame.Home + Vector3.Up * 0.5f).Squeeze(2);

        // The water task needs ten hits to complete, so this also proves that the two-second
        // squeeze landed at least that many.
        Assert.Equal((true, 0, 0), (water.IsCompleted, juice.SubTaskCompletedCount, granny.SubTaskCompletedCount));
        Assert.True(game.Coat is { Weight: > 0.3f, IsInJam: false });
        Assert.True(game.The<DogSplashSensor>().Value);
        Assert.Equal(game.Coat.Weight, game.Coat._renderer.Material.GetFloat(DogSplashModule.SPLASH_WEIGHT));
        Assert.Equal(RagdollState.Splashed, mixer.State);
        // Reeling is temporary: the ragdoll has to return to its default state by itself.
        game.RunUntil(() => mixer.State == RagdollState.Default, withinSeconds: 4);

        TaskWaterCharacterHit Count(ActorPersonality who, bool isJuice) =>
            game.Start(
                new TaskWaterCharacterHit
                {
                    ActorPersonality = who,
                    IsJuice = isJuice,
                    SubTaskCount = 10,
                }
            );
    }

    [Fact]
    public void A_dog_that_falls_while_reeling_stays_down()
    {
        using var game = new DogGame();
        Spray(game, isJam: false, steps: 1);
        game.The<ActorRagdoll>().ForceFall(default, default);
        // Hits the dog again once it is down. Neither this hit nor the end of the first reel may
        // bring the ragdoll out of Knockout, so the test waits 3.5 seconds before looking.
        Spray(game, isJam: false, steps: 1);

        game.RunSeconds(3.5f);

        Assert.Equal(RagdollState.Knockout, game.The<ActorRagdoll>().RagdollMixer.State);
    }

    /// <summary>
    /// On a dry or barely wet coat jam takes the whole share at once. On a wet one the share grows
    /// by a sixtieth per hit: 15 / 60 = 0.25 and 30 / 60 = 0.5. Bees need enough jam as well as
    /// enough share, as five hits at a share of 1 draw none while ten do.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 1f, false)]
    [InlineData(2, 10, 1f, true)]
    [InlineData(30, 15, 0.25f, false)]
    [InlineData(30, 30, 0.5f, true)]
    public void Jam_takes_over_a_dry_coat_and_mixes_into_a_wet_one(int water, int jam, float share, bool drawsBees)
    {
        using var game = new DogGame();

        Spray(game, isJam: false, water);
        Spray(game, isJam: true, jam);

        Assert.Equal(share, game.Coat.SplashOrJam, 0.001f);
        Assert.Equal(drawsBees, game.Coat.IsInJam);
    }

    [Theory]
    [InlineData(false, 0f)]
    [InlineData(true, 0.667f)]
    public void A_shake_gets_all_the_water_off_but_a_third_of_the_jam(bool isJam, float left)
    {
        using var game = new DogGame();
        // Seventy hits bring the coat to its full weight of 1, so the jam row's 0.667 is what
        // remains after a third is shaken off.
        Spray(game, isJam, steps: 70);

        game.Finish(game.Begin(new DogObserveSplashDetection()), withinSeconds: 4.2f);

        Assert.Equal(left, game.Coat.Weight, 0.005f);
        // The splash sensor stays up as long as jam is left, and the can must be showing again
        // after the shake in both cases.
        Assert.Equal((isJam, true), (game.The<DogSplashSensor>().Value, game.The<CanWeapon>().IsShowed));
        Assert.NotEmpty(game.TimesOf(game.Sounds.DogShaking));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_bees_drive_it_home_by_way_of_the_boxes_unless_they_are_down_already(int savedState)
    {
        using var game = new DogGame();
        var drain = game.Spawn<ScenePointOpenCanalization>();
        // The state is set before Init and RealizeState, so the drain comes up as if restored from
        // a save. State 0 leaves the boxes standing, and state 1 has them down already.
        drain.StateIndex = savedState;
        drain.Init();
        drain.RealizeState();
        Spray(game, isJam: true, steps: 60);
        // Leftmost starts at 0 and can only fall, so the comparison with 1 below holds on each
        // check. It is there to record the furthest left position before the Sit test decides when
        // to stop.
        var (flight, leftmost) = (Flee(game), 0f);

        game.RunUntil(
            () => (leftmost = MathF.Min(leftmost, game.Body.Position.X)) < 1 && game.IsPlaying(DogAnimations.Sit),
            withinSeconds: 20
        );
        // With the boxes at x -2, passing -1.5 shows that the dog went there. From the other saved
        // state it must go home without the detour.
        Assert.Equal(savedState == 0, leftmost < -1.5f);
        Assert.True(game.Coat._boxesAnimator.Enabled);
        // The wait in the house lasts 1.5 seconds, so after 1.4 the dog should still be at the
        // inside point, with its coat already clean.
        game.RunSeconds(1.4f);
        Assert.Equal(0, Vector3.Distance(flight._houseInsidePoint.Position, game.Body.Position), 0.1f);
        Assert.Equal(0, game.Coat.Weight);

        game.Finish(flight, withinSeconds: 10);
        Assert.InRange(Vector3.Distance(flight._houseOutsidePoint.Position, game.Body.Position), 0, 0.25f);
        Assert.False(game.The<DogBeesAttackSensor>().Value);
        Assert.False(game.The<DogSplashSensor>().Value);
    }

    [Fact]
    public void An_interrupted_flight_leaves_the_dog_open_to_the_next_attack()
    {
        using var game = new DogGame();
        game.Coat.OpenCanalization(ignoreChecks: false);
        var (flight, attacks) = (Flee(game), 0);
        // Subscribed after Flee, so the attack that started the flight is not counted.
        game.Coat.OnBeesAttacked += () => attacks++;
        game.RunUntil(() => game.The<LocomotionFootIK>().IsForceIgnore, withinSeconds: 15);
        // This attack arrives during the flight and must be ignored. The one after the
        // interruption must get through, which makes the expected count one.
        game.Coat.BeeAttack();

        flight.InterruptAction();
        game.Coat.BeeAttack();

        Assert.Equal((1, false), (attacks, game.The<LocomotionFootIK>().IsForceIgnore));
    }
}
