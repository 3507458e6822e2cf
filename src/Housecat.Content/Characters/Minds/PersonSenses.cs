using Housecat.Content.Characters.People;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.People.Recoveries;
using Housecat.Game.Props.Foods;
using static Housecat.Content.Characters.Minds.PersonFacts;

namespace Housecat.Content.Characters.Minds;

/// <summary>The senses that report <see cref="PersonFacts"/>.</summary>
internal static class PersonSenses
{
    /// <summary>
    /// Seconds. Longer than any reaction takes: each sensor with this time-out is cleared by the reaction to it.
    /// </summary>
    public const float Grudge = 30f;

    extension(Mind mind)
    {
        /// <summary>Furniture hides the cat; loose things do not.</summary>
        public void HasEyes(HumanBody body) =>
            mind.Sense(
                new ActorVision
                {
                    maxDistance = 5f,
                    obstacleLayers = GameLayers.Scenery,
                    raycastPoints = [body.Head],
                }
            );

        /// <summary>Sees the cat, and whether it is sitting prettily or scratching.</summary>
        public CatClawsSensor WatchesTheCat(HumanBody body)
        {
            mind.HasEyes(body);
            mind.Sense(new CatDetectionSensor { catDetectedState = CatSeen });
            mind.Sense(new CatCutenessSensor { catCutenessDetectedState = CatLooksSweet, maxCatMovingSpeed = 1f });

            // One stroke is not enough: at furniture, a meow is one, too.
            return mind.Sense(
                new CatClawsSensor { catClawsPissedOffState = CatClawsTooMuch, maxClawExistingTime = 0.4f }
            );
        }

        /// <summary>Everything that someone who walks about and chases the cat has to notice.</summary>
        public void HasATemper(HumanBody body, CanWeapon can)
        {
            body.Locator.currentLocationState = Place;
            body.Ragdoll.isFallenAtThisTimeState = Fallen;
            (can.weaponShowed, can.timeSinceWeaponReloaded) = (CatIsToBlame, GotBreathBack);
            mind.Sense(new GrannyWasFallenSensor { wasFallen = WasKnockedOver });
            mind.Sense(Stomach());
            mind.WatchesTheCat(body);
            mind.Sense(
                new PathBlockedSensor
                {
                    pathBlockedState = CatUnderfoot,
                    // A cat that looks up into somebody's face stands that far off.
                    blockingDirectionWayOffset = 0.7f,
                    blockingDirectionWayOffsetForExit = 0.9f,
                }
            );
            mind.Sense(new CatGrabbingFoodSensor { _catGrabbingFoodState = CatOffersSomething });
            mind.Sense(
                new CatTouchingSomethingSensor
                {
                    catTouchingSomethingState = CatPawsSomething,
                    minSpeedToDetect = 0.1f,
                    distanceToGranny = 3.5f,
                }
            );

            mind.Sense(new BrokenObjectSensor { _state = HeardCrash, _timeout = Grudge });
            mind.Sense(new CatThrownObjectSensor());
            mind.Sense(new LitterSensor { _justLandedState = SawSomethingLand, _tooManyLandedState = SawTooMuchLand });
        }
    }

    private static PoisonedSensor Stomach() =>
        new()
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
        };
}
