using Housecat.Content.Props;
using Housecat.Engine.Audio;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Butcher;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Props.Foods;
using Housecat.Game.Tests.Characters.People;
using static Housecat.Game.Tests.Characters.People.PersonGame;

namespace Housecat.Game.Tests.Characters.Butcher;

public sealed class ButcherTests : IDisposable
{
    private readonly PersonGame _game = new(
        ActorPersonality.Butcher,
        (mind, body) =>
        {
            body.Voice.SeventhActionSound = new SoundEvent("ButcherSharpingKnifeGroan");
            Pantry.Cake().Under(mind.Root, new Vector3(0, 0.01f, 0.4f));
            mind.Sense(new ButcherEatSensor { isReadyToEat = Sensed, isReadyOnStart = true });
            mind.Sense(new ButcherSweetingSensor { isReadyToSweeting = AlsoSensed, isReadyOnStart = true });
            mind.Sense(
                new CatTouchingFoodSensor
                {
                    foodTypes = Enum.GetValues<FoodType>(),
                    minSpeedToDetect = -1,
                    distanceToGranny = 5,
                }
            );
        }
    );

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Knife_strokes_are_heard_only_between_the_delay_and_the_finish()
    {
        var sharpening = _game.Begin(
            new SharpingKnife
            {
                _duration = 3,
                _completeDuration = 1,
                _direction = Point(Home, 180),
            }
        );
        _game.RunSeconds(1.45f);
        Assert.Equal(0, _game.Heard(_game.Sounds.ButcherSharpingKnife));

        _game.RunUntil(() => _game.Plays(ButcherAnimations.SharpingKnifeComplete), withinSeconds: 3);
        _game.Person.Animator.SendAnimationEvent(ButcherAnimationEvents.OnKnifeSharped);
        _game.Finish(sharpening);

        Assert.Equal(3, _game.Heard(_game.Sounds.ButcherSharpingKnife));
        Assert.Equal(3, _game.Heard(_game.Sounds.ButcherSharpingKnifeGroan));
        Assert.Equal(1, _game.Heard(_game.Sounds.ButcherSharpingKnifeFinish));
    }

    [Fact]
    public void He_wipes_in_both_ways_and_the_sound_ends_with_the_wiping()
    {
        var wiping = new CleaningTable { _duration = 5, _direction = Point(Home, 180) };
        var ways = new HashSet<bool>();
        for (var run = 0; run < 8; run++)
        {
            _game.Begin(wiping);
            _game.RunUntil(() => _game.Heard(_game.Sounds.ButcherTableCleaning) == run + 1, withinSeconds: 2);
            ways.Add(_game.Plays(ButcherAnimations.CleaningTable2));
            wiping.InterruptAction();
        }

        _game.RunSeconds(1);
        Assert.Equal(2, ways.Count);
        Assert.False(_game.Runtime.Audio.IsPlaying(_game.Sounds.ButcherTableCleaning));
    }

    [Fact]
    public void Only_a_finished_meal_stills_his_hunger()
    {
        var meal = _game.Begin(new EatingMeat { eatenMeatState = Done, _duration = 1 });
        _game.RunSeconds(0.5f);
        Assert.False(_game.Person.Mover.CanMove);
        meal.InterruptAction();
        _game.RunFrames(2);
        Assert.True(_game.Knows(Sensed));
        Assert.True(_game.Person.Mover.CanMove);
        Assert.False(_game.Flag(Done));

        _game.Finish(_game.Begin(meal));
        _game.RunFrames(2);
        Assert.False(_game.Knows(Sensed));
        Assert.True(_game.Flag(Done));
    }

    [Fact]
    public void He_stares_at_a_sweet_that_the_cat_paws_until_it_is_gone()
    {
        var cake = _game.Scene.Require<Food>();
        _game.Player.LookAt(cake).Hit();

        var stare = _game.Begin(new LookAtTouchedSweetFoodSideAction { duration = 10 });
        _game.RunSeconds(1);
        Assert.True(_game.Plays(ButcherAnimations.Sweeting));
        Assert.True(_game.Person.IK.LookingIK.HasTarget);

        cake.SceneObject.Destroy();
        _game.Finish(stare, withinSeconds: 0.1f);
        _game.RunFrames(2);
        Assert.False(_game.Knows(AlsoSensed));
        Assert.False(_game.Person.IK.LookingIK.HasTarget);
        Assert.True(_game.Person.Mover.CanMove);
    }
}
