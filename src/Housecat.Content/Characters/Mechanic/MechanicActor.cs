/*
 * Assembles the mechanic and puts him in a scene. Spawn makes his places, his mind, a body on the
 * mind's root and the actions that need both places and body. The helpers then hand the names of
 * facts to his body and to the sensors, and the conclusions and the plan of his day are added on
 * top. Only when all of that is wired do his places and then his mind enter the scene.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Content.Tags;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.Mechanic.Senses;
using Housecat.Game.Characters.People.Chasing;
using Housecat.Game.World.Presence;
using static Housecat.Content.Characters.Mechanic.MechanicFacts;
using static Housecat.Content.Characters.Minds.PersonFacts;

namespace Housecat.Content.Characters.Mechanic;

/// <summary>The whole of the mechanic: body, senses and day.</summary>
public static class MechanicActor
{
    /// <summary>Seconds. Long enough for him to get off his stool and run across both rooms.</summary>
    private const float Grudge = 20f;

    /// <summary>
    /// Puts him in a scene that already has a cat, the car, the tablet, an area of the zone Garage, and the roller
    /// door's control with its <see cref="RollersTag"/>.
    /// </summary>
    public static MechanicBody Spawn(Scene scene, MechanicRound round)
    {
        var places = new MechanicPlaces(round);
        // The mind comes before the body, which is built on its root, and the body before the
        // actions, which read its wrench and throwing point at once.
        var mind = new Mind(MechanicFacts.Book, ActorPersonality.Mechanic);
        // He starts at the spot by the car, turned as that spot is.
        var body = new MechanicBody(mind.Root, round.Car.At, round.Car.Yaw);
        var does = new MechanicActions(body, places);
        mind.Root.Add<StopActorAfterCatKnockout>();
        mind.Root.Add<MainSetReseter>();

        FeelHimself(mind, body, does);
        WatchTheCat(mind, body);
        NoticeMischief(mind);
        mind.Concludes(Conclusions);
        // These two sensors go straight to the day as arguments, besides being registered with the
        // mind: one for the roller door, one for whether he is in the garage.
        MechanicDay.AddTo(
            mind,
            does,
            mind.Sense(new PhysicControllerStateSensor { _stateName = RollersUp, _controllerTag = typeof(RollersTag) }),
            mind.Sense(
                new DistanceCheckSensor
                {
                    _stateName = InGarage,
                    _agent = body.Locator.actorDistanceCheckAgent,
                    _zoneTarget = AreaZoneType.Garage,
                }
            )
        );

        // The places go in first, so that the points his actions aim at are there when his mind
        // enters.
        scene.Spawn(places.Root);
        // The body needs no spawning of its own, since it hangs on the mind's root.
        mind.Enter(scene);
        return body;
    }

    private static void FeelHimself(Mind mind, MechanicBody body, MechanicActions does)
    {
        // Parts of the body report under these names. They are set before the mind enters the
        // scene, so nothing is reported under a missing name.
        body.Locator.currentLocationState = Place;
        body.Ragdoll.isFallenAtThisTimeState = Fallen;
        body.HeldWrench.weaponShowed = CatIsToBlame;
        body.HeldWrench.timeSinceWeaponReloaded = GotBreathBack;

        mind.Sense(new GrannyWasFallenSensor { wasFallen = WasKnockedOver });
        // This must be the same object that the plan runs. It works because the property keeps its
        // action; a freshly built one would not be the one running.
        mind.Sense(new RunningActionSensor { _state = Throwing, _action = does.Throw });
        mind.Sense(new DrinkSensor { _readyToDrinkState = Thirsty, _drinkDelay = 22f });
    }

    private static void WatchTheCat(Mind mind, MechanicBody body)
    {
        // The watching that takes his body is set up by the shared method; the three sensors below
        // add what he needs besides.
        mind.WatchesTheCat(body);
        mind.Sense(new CatNearbySensor { _catNearbyState = CatNearby, _catNearbyDistance = 12f });
        mind.Sense(new PathBlockedSensor { pathBlockedState = CatUnderfoot });
        mind.Sense(new CatSwipeSensor { _state = WasSwiped, _timeout = 2.2f });
    }

    private static void NoticeMischief(Mind mind)
    {
        // A crash heard while he sits costs him 1.4 s to get up, which leaves 18.6 s of the 20 for
        // the run.
        mind.Sense(new BrokenObjectSensor { _state = HeardCrash, _timeout = Grudge });
        mind.Sense(new CatThrownObjectSensor { maxFallenObjectsToTrigger = 2 });
        // One sensor tells two things apart: that something landed, and that too much has.
        mind.Sense(new LitterSensor { _justLandedState = SawSomethingLand, _tooManyLandedState = SawTooMuchLand });
        mind.Sense(new PoopSensor { _wasPoopedState = WasPooped });
        mind.Sense(new SawingSensor { _carSawnState = CarSawn });
        // The wreck has two names, one to draw his attention and one for the state of the car, so
        // that reacting to it can be kept apart from knowing of it.
        mind.Sense(
            new CarStateSensor
            {
                _isCarPartFixedStateName = CarMended,
                _carDestroyedAttentionStateName = CarJustWrecked,
                _carDestroyedStateName = CarWrecked,
            }
        );
    }
}
