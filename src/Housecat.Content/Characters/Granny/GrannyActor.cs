using Housecat.Content.Characters.Minds;
using Housecat.Engine.Scenes;
using Housecat.Game.Actors.Composition;
using Housecat.Game.Actors.Sensors;
using Housecat.Game.Characters.Granny.Punishment;
using Housecat.Game.Core;
using Housecat.Game.Kitchen.Foods;
using Housecat.Game.Mechanisms.Sockets;
using Housecat.Game.Mechanisms.Tools;
using static Housecat.Content.Characters.Granny.GrannyFacts;

namespace Housecat.Content.Characters.Granny;

/// <summary>The whole of Granny: body, senses and day.</summary>
public static class GrannyActor
{
    /// <summary>Seconds. Longer than any reaction takes: each of these sensors is cleared by the reaction to it.</summary>
    private const float Grudge = 30f;

    /// <summary>Puts her in a scene that has a cat and a television, with her places and the grid she walks on.</summary>
    public static GrannyBody Spawn(Scene scene, GrannyRound round)
    {
        var places = new GrannyPlaces(round);
        var cast = Mind.Cast(Book);
        var mind = new Mind(cast, ActorPersonality.Granny);
        var body = new GrannyBody(mind.Root, round.Sofa.At, round.Sofa.Yaw);
        mind.Root.Add<StopActorAfterCatKnockout>();
        body.FallsOn(scene.FindAll<PinButton>(includeInactive: true));

        FeelHerself(mind, body);
        WatchTheCat(mind, body);
        NoticeMischief(mind);
        mind.Concludes(Conclusions);

        // Glances come first, so that one which is dropped lets go of her head before a reaction takes it.
        GrannyGlances.AddTo(mind, places);
        GrannyDay.AddTo(mind, places);

        scene.Spawn(places.Root);
        scene.Spawn(cast);
        return body;
    }

    private static void FeelHerself(Mind mind, GrannyBody body)
    {
        body.Locator.currentLocationState = Place;
        body.Ragdoll.isFallenAtThisTimeState = Fallen;
        body.Can.weaponShowed = CanInHand;
        body.Can.timeSinceWeaponReloaded = GotHerBreathBack;
        mind.Root.GetOrAdd<SocketCollector>();

        mind.Sense(new GrannyWasFallenSensor { wasFallen = WasKnockedOver });
        mind.Sense(
            new BrokenDenturesSensor
            {
                _state = LostDentures,
                _timeout = Grudge,
                _actorDenturesBreaker = body.DenturesBreaker,
            }
        );
        mind.Sense(new SocketAttachedSensor { _state = GivenSomething, _actorDenturesBreaker = body.DenturesBreaker });
        mind.Sense(
            new PoisonedSensor
            {
                _state = Poisoned,
                _timeout = Grudge,
                _wasPoisonedBlackboardState = WasSick,
                _poisonedFoodTypesAny = [FoodType.Poop, FoodType.CatFood, FoodType.Chili],
                _poisonedFoodTypesRaw =
                [
                    FoodType.ChickenLeg,
                    FoodType.Meat,
                    FoodType.Fish,
                    FoodType.BlueFish,
                    FoodType.Sausage,
                ],
                _poisonedFoodTypesBurnedAll = true,
            }
        );
    }

    private static void WatchTheCat(Mind mind, GrannyBody body)
    {
        // Furniture hides the cat; loose things do not.
        mind.Sense(
            new ActorVision
            {
                maxDistance = 5f,
                obstacleLayers = GameLayers.Scenery,
                raycastPoints = [body.Head],
            }
        );
        mind.Sense(new CatDetectionSensor { catDetectedState = CatSeen });
        mind.Sense(new CatCutenessSensor { catCutenessDetectedState = CatLooksSweet, maxCatMovingSpeed = 1f });
        mind.Sense(new PathBlockedSensor { pathBlockedState = CatUnderfoot });
        mind.Sense(new CatGrabbingFoodSensor { _catGrabbingFoodState = CatOffersSomething });
        mind.Sense(
            new CatTouchingSomethingSensor
            {
                catTouchingSomethingState = CatPawsSomething,
                minSpeedToDetect = 0.1f,
                distanceToGranny = 3.5f,
            }
        );
        mind.Sense(new CatClawsSensor { catClawsPissedOffState = CatClawsTooMuch, maxClawExistingTime = 0.6f });
    }

    private static void NoticeMischief(Mind mind)
    {
        mind.Sense(new BrokenObjectSensor { _state = HeardCrash, _timeout = Grudge });
        mind.Sense(new CatThrownObjectSensor());
        mind.Sense(new LitterSensor { justLandedState = SawSomethingLand, tooManyLandedState = SawTooMuchLand });
    }
}
