/*
 * Checks how the mechanic reacts to repairs, to the wreck of his car and to being run over. The
 * fixture holds one person, a disabled car and a sensor that turns events from the environment hub
 * into facts. Announce raises such an event by reflection; the tests then begin an action by hand,
 * finish it and check which facts it cleared or set. The facts are general ones borrowed from
 * PersonGame, with local names for two of them.
 */
using System.Reflection;
using Housecat.Content.Characters.Minds;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Navigation;
using Housecat.Game.Characters.Mechanic.Reactions;
using Housecat.Game.Characters.Mechanic.Senses;
using Housecat.Game.Events;
using Housecat.Game.Props.Cars;
using Housecat.Game.Tests.Characters.People;
using static Housecat.Game.Tests.Characters.People.PersonGame;

namespace Housecat.Game.Tests.Characters.Mechanic;

public sealed class CarReactionTests : IDisposable
{
    private static readonly Vector3 Lookout = new(0, 0, 1.8f);

    private static readonly Fact Repaired = Sensed;
    private static readonly Fact Wrecked = AlsoSensed;

    private readonly PersonGame _game = new(
        ActorPersonality.Mechanic,
        (mind, _) =>
        {
            // Only its place matters here, so it is never switched on.
            var car = new SceneObject("Car", mind.Root);
            car.Transform.Position = new Vector3(0.5f, 0, -2);
            car.Add(new CarLogic { Enabled = false });
            // This marks the place he runs to when the car is wrecked; the wreck test expects him
            // to end within 0.7 of it.
            new Station(Lookout).Mark(default(GarageLocationPoints), mind.Root);
            mind.Sense(
                new CarStateSensor
                {
                    _isCarPartFixedStateName = Repaired,
                    _carDestroyedStateName = Wrecked,
                    _carDestroyedAttentionStateName = Pending,
                }
            );
        }
    );

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Each_repair_is_pending_until_he_has_marvelled_at_it()
    {
        // These are names of fields looked up by reflection, so renaming an event in the collector
        // breaks this test at run time and not at compile time.
        string[] repairs =
        [
            "OnTireInflationCompleted",
            "OnEnginePlaced",
            "OnWheelAttached",
            "OnWheelBoltsScrewedIn",
            "OnGloveBoxFixed",
            "OnSpoilerSawedOff",
            "OnCarDentFixed",
        ];
        var marvel = new CarPartFixedSideAction { _duration = 0.1f };
        foreach (var repair in repairs)
        {
            Announce(repair);
            Assert.True(_game.Knows(Repaired), repair);
            // The same action object is begun again for each repair, so it must start afresh every
            // time. The fact has to be true before it and false after it, or the next repair would
            // prove nothing.
            _game.Finish(_game.Begin(marvel));
            _game.RunFrames(2);
            Assert.False(_game.Knows(Repaired));
        }

        Assert.True(_game.Person.Mover.CanMove);
        Assert.False(_game.Knows(Wrecked));
        // One sound for each of the seven repairs, so neither a silent nor a doubled reaction
        // passes.
        Assert.Equal(repairs.Length, _game.Heard(_game.Sounds.MechanicCarRepaired));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(180, false)]
    public void He_runs_to_the_wreck_and_blames_only_a_cat_that_looks_at_him(float catTurn, bool blames)
    {
        _game.Player.Turn(catTurn);
        Announce("OnCarStarted");
        Assert.True(_game.Knows(Pending));

        var mourning = _game.Begin(
            new OnCarDestroyed
            {
                _duration = 1,
                _lookingAtCarState = Doing,
                _lookedAtDestroyedCarState = Done,
            }
        );
        _game.RunSeconds(0.3f);
        // He runs to the wreck with the Doing flag up. Once the action is finished Doing must be
        // down and Done up.
        Assert.True(_game.Person.Mover.IsRunning);
        Assert.True(_game.Flag(Doing));
        _game.Finish(mourning);
        _game.RunFrames(2);

        Assert.InRange(Vector3.Distance(_game.Person.Mover.RootPosition, Lookout), 0, 0.7f);
        // Both values must match the case: with the cat turned by 0 he is armed and running again,
        // with 180 he is neither.
        Assert.Equal((blames, blames), (_game.Knows(Armed), _game.Person.Mover.IsRunning));
        Assert.True(_game.Flag(Done));
        Assert.False(_game.Flag(Doing));
        Assert.True(_game.Knows(Wrecked));
        Assert.False(_game.Knows(Pending));
    }

    [Fact]
    public void Run_over_he_falls_after_the_delay_and_grieves_on_his_feet()
    {
        Announce("OnCarStarted");
        var accident = _game.Begin(new HitByCar { _delayBeforeRagdoll = 0.5f, _duration = 1 });

        // RunUntil returns the seconds that passed, so the fall must come after the 0.5 delay and
        // within a tenth of a second of it.
        Assert.InRange(_game.RunUntil(() => _game.Person.Ragdoll.IsFallen, withinSeconds: 1), 0.5f, 0.6f);
        // The cat is turned away so that he goes on to grieve. He must already be off the ground
        // when his face turns sad.
        _game.Player.Turn(180);
        _game.RunUntil(() => _game.Person.Face.IsState(Emotions.Sad), withinSeconds: 12);
        Assert.False(_game.Person.Ragdoll.IsFallen);
        _game.Finish(accident);
        _game.RunFrames(2);

        Assert.False(_game.Knows(Pending));
        Assert.False(_game.Person.Face.IsState(Emotions.Sad));
    }

    /// <summary>Only the props raise the hub's events, and a whole car is too much for this fixture.</summary>
    private void Announce(string hubEvent)
    {
        // An event declared without accessors keeps its listeners in a private field of the same
        // name, which is why the lookup asks for non-public members. The field is null while
        // nobody listens, so the call works only after the sensor has subscribed.
        var listeners = typeof(EnvironmentEventCollector).GetField(
            hubEvent,
            BindingFlags.Instance | BindingFlags.NonPublic
        )!;
        ((Action)listeners.GetValue(_game.Service<EnvironmentEventCollector>())!)();
        // Two frames let the sensor's news reach the facts before a caller checks them.
        _game.RunFrames(2);
    }
}
