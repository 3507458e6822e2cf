using Housecat.Engine.Maths;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.Characters.Dog;
using Housecat.Game.Characters.Dog.Chasing;
using Housecat.Game.Characters.Dog.Senses;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Characters.Dog;

public sealed class DogChaseTests
{
    private static DogPunishCat Chase(DogGame game, Vector3 catAt)
    {
        game.Player.StandAt(catAt);
        game.The<DogHitSensor>().ActivateSensor();
        game.The<DogHitSensor>().TryStopTimeoutCoroutine();
        return game.Begin(
            new DogPunishCat
            {
                _chainOrigin = game.Chain,
                _barkingDuratioRange = new(3, 3),
                _punishReseters = [game.The<DogHitSensor>()],
            }
        );
    }

    private static DogLookingAtCatHoldingItem Watch(DogGame game) =>
        game.Begin(
            new DogLookingAtCatHoldingItem
            {
                _chainOrigin = game.Chain,
                _distanceWhenCatGrabbing = 1,
                _sadDurationRange = new(2, 2),
                _happyItems = [InteractionObject.None],
            }
        );

    private static DogGame WithToyInPaw(Vector3 catAt)
    {
        var game = new DogGame(scene => scene.Put(Fixtures.Toy(), 0, 0, 0.5f));
        game.Player.Interact(game.Thing("Toy").SceneObject).Wait(0.5f);
        Assert.False(game.The<DogItemDetectionSensor>().Value);
        game.Player.StandAt(catAt).LookAt(DogGame.Home + Vector3.Up * 0.4f).Wait(0.5f);
        Assert.True(game.The<DogItemDetectionSensor>().Value);
        return game;
    }

    [Theory]
    [InlineData(-2f, false)]
    [InlineData(0f, false)]
    [InlineData(-2f, true)]
    public void A_cat_in_the_yard_is_run_down_and_bitten_unless_it_bolts_during_the_bite(float catX, bool bolts)
    {
        using var game = new DogGame();
        var chase = Chase(game, new(catX, 0, 4.6f));

        game.RunUntil(() => game.The<AttackAnimator>().IsAttacking, withinSeconds: 8);
        game.RunSeconds(0.3f);
        Assert.False(game.The<CatDeathAnimator>().IsDead);
        Assert.True(game.The<CanWeapon>().IsShowed);
        Assert.NotEmpty(game.TimesOf(game.Sounds.DogBarking));
        if (bolts)
            game.Player.StandAt(Vector3.Zero);
        game.Finish(chase, withinSeconds: 0.3f);

        Assert.Equal(!bolts, game.The<CatDeathAnimator>().IsDead);
        Assert.Equal(
            (false, false, false),
            (game.The<CanWeapon>().IsShowed, game.The<DogHitSensor>().Value, game.The<ActorMover>().IsRunning)
        );
    }

    [Fact]
    public void A_cat_beyond_the_chain_is_barked_at_until_it_leaves()
    {
        using var game = new DogGame();
        var chase = Chase(game, new(0, 0, 2));

        game.RunUntil(() => game.IsPlaying(DogAnimations.Barking), withinSeconds: 8);
        Assert.InRange(game.Body.Position.Z, 4, 5.3f);
        game.RunSeconds(2.9f);
        Assert.True(game.The<CanWeapon>().IsShowed);
        game.RunSeconds(0.2f);
        Assert.False(game.The<CanWeapon>().IsShowed);

        var barks = game.TimesOf(game.Sounds.DogBarking);
        Assert.True(barks.Length >= 4);
        Assert.All(barks.Zip(barks.Skip(1)), pair => Assert.True(pair.Second - pair.First >= 0.64f));

        game.RunUntil(() => game.IsPlaying(DogAnimations.Barking), withinSeconds: 3);
        game.Player.StandAt(new(0, 0, 0.8f));
        game.Finish(chase, withinSeconds: 4);
        Assert.False(game.The<CatDeathAnimator>().IsDead);
    }

    [Fact]
    public void A_cat_that_slips_past_the_barking_dog_into_its_yard_is_bitten()
    {
        using var game = new DogGame();
        var chase = Chase(game, new(0, 0, 2));
        game.RunUntil(() => game.IsPlaying(DogAnimations.Barking), withinSeconds: 8);
        Assert.Equal("barks at you!", chase.Threat);

        game.Player.StandAt(game.Body.Position + Vector3.Back * 0.5f);
        Assert.Equal("barks at you!", chase.Threat);
        game.Player.StandAt(game.Body.Position + Vector3.Forward * 0.9f);
        Assert.Equal("is after you!", chase.Threat);
        game.Finish(chase, withinSeconds: 2.5f);
        Assert.True(game.The<CatDeathAnimator>().IsDead);
    }

    [Theory]
    [InlineData(0.15f, true)]
    [InlineData(0.8f, false)]
    public void A_cat_up_on_something_in_the_yard_is_bitten_or_barked_at_from_below(float height, bool isBitten)
    {
        using var game = new DogGame();
        var seat = new Vector3(0, height, 7.3f);
        CatGame.Block(game.Scene, seat + Vector3.Down * 0.05f, new(0.4f, 0.05f, 0.4f));
        Chase(game, seat);

        game.RunUntil(
            () => game.The<CatDeathAnimator>().IsDead || game.IsPlaying(DogAnimations.Barking),
            withinSeconds: 6
        );
        Assert.Equal(isBitten, game.The<CatDeathAnimator>().IsDead);
        game.RunUntil(() => !game.The<CanWeapon>().IsShowed, withinSeconds: 3.5f);
    }

    [Fact]
    public void A_cat_that_moves_round_the_edge_is_followed()
    {
        using var game = new DogGame();
        Chase(game, new(-2.5f, 0, 2.5f));
        game.RunUntil(() => game.IsPlaying(DogAnimations.Barking), withinSeconds: 8);

        game.Player.WalkTo(new Vector3(3, 0, 2.5f));

        game.RunUntil(() => game.Body.Position.X > 1.5f && game.IsPlaying(DogAnimations.Barking), withinSeconds: 6);
    }

    [Theory]
    [InlineData(4.4f, true, 5.6f)]
    [InlineData(2.2f, false, 2f)]
    public void A_held_thing_is_sniffed_or_pined_for(float catZ, bool sniffs, float seconds)
    {
        using var game = WithToyInPaw(new(0, 0, catZ));
        var watch = Watch(game);
        game.RunFrames(2);
        Assert.True(game.The<ActorFace>().IsState(Emotions.Happy));

        game.RunUntil(
            () => game.IsPlaying(DogAnimations.Sniff) || !game.The<ActorFace>().IsState(Emotions.Happy),
            withinSeconds: 10
        );

        Assert.Equal(sniffs, game.IsPlaying(DogAnimations.Sniff));
        Assert.Equal(seconds, game.Finish(watch, withinSeconds: 7), 0.1f);
    }

    [Fact]
    public void The_watch_ends_when_the_thing_is_destroyed_or_there_was_none()
    {
        using var game = WithToyInPaw(new(0, 0, 2.2f));
        var watch = Watch(game);
        game.Player.Drop();
        game.Thing("Toy").SceneObject.Destroy();

        game.Finish(watch, withinSeconds: 0.2f);
        game.Finish(Watch(game), withinSeconds: 0.1f);
    }

    [Theory]
    [InlineData(0.7f, false)]
    [InlineData(2f, true)]
    public void Only_a_fast_thing_annoys_the_dog(float speed, bool annoys)
    {
        using var game = new DogGame();
        var toy = Fixtures.Toy();
        toy.Rigidbody.UsesGravity = false;
        game.Scene.Put(toy, 0.5f, 0.4f, DogGame.Home.Z);
        var touched = false;
        Array.ForEach(
            game.The<ActorRagdoll>().sensors,
            part => part.OnHitted += (_, hit) => touched |= hit.Rigidbody == toy.Rigidbody
        );
        game.RunFrames(2);

        toy.Rigidbody.Velocity = Vector3.Left * speed;
        game.RunUntil(() => touched, withinSeconds: 1);

        Assert.Equal(annoys, game.The<DogHitSensor>().Value);
    }
}
