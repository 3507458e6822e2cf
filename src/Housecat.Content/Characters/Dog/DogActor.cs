/*
 * Assembles the dog and puts it in the scene. Spawn makes the mind, hangs the body on the mind's
 * root, and marks the places the dog visits together with its walking grid. It then adds senses,
 * conclusions, actions and chain, each of which needs something made before it. The mind and the
 * places enter the scene last, when all is wired. Senses, body and actions communicate through the
 * state names of DogFacts.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Content.Kit;
using Housecat.Engine.Navigation;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.Dog.Senses;
using Housecat.Game.Characters.Dog.Splashes;
using Housecat.Game.Characters.People.Chasing;
using Housecat.Game.Props.Mowers;
using Housecat.Game.World.Activity;
using static Housecat.Content.Characters.Dog.DogFacts;

namespace Housecat.Content.Characters.Dog;

/// <summary>The whole of the dog: body, chain, senses and day.</summary>
public static class DogActor
{
    /// <summary>Seconds. Longer than the reaction takes, which clears the sensor.</summary>
    private const float Grudge = 120;

    /// <summary>
    /// Puts it in a scene that is being built and has a cat, with its places and the grid that it walks on.
    /// </summary>
    public static DogBody Spawn(Scene scene, DogRound round)
    {
        var mind = new Mind(Book, ActorPersonality.OutsideDog);
        var body = new DogBody(mind.Root, round.Boxes, round.Doorstep.At, round.Doorstep.Yaw);
        // The body is told to use one grid, whose id is the number of grids already in the scene:
        // with two there, this one gets 2. The places must therefore still be out of the scene
        // when the count is taken, and no other grid may be spawned before them.
        var places = MarkPlaces(round);
        (body.Locator.useSpecificGraph, body.Locator.specificGraphID) = (true, scene.FindAll<GridGraph>().Length);

        mind.Root.Add<StopActorAfterCatKnockout>();
        // The search runs once, here, so a mower has to be in the scene before the dog. Its blades
        // may be inactive.
        body.FallsUnder(scene.FindAll<LawnmoverBlades>(includeInactive: true));
        AddSenses(mind, body);
        SleepWhenAlone(body);
        mind.Concludes(Conclusions);
        // Must follow AddSenses, because the chase action looks for the hit sensor under the body.
        // The constructor also adds the stake to the places, which the chain below needs.
        var does = new DogActions(round, body, places);
        DogDay.AddTo(mind, does);
        DogChain.AddTo(places, does.Stake, body);

        mind.Enter(scene);
        scene.Spawn(places);
        return body;
    }

    private static Prop MarkPlaces(DogRound round)
    {
        // Reach bounds the grid and so the ground that the dog can walk on. Scenery is the layer
        // that the grid tests, the same one that blocks the dog's sight.
        var places = Prop.Named("Dog's places")
            .With(
                new GridGraph
                {
                    Area = round.Reach,
                    Layers = GameLayers.Scenery,
                    WalkerRadius = 0.2f,
                    WalkerHeight = 0.55f,
                }
            );
        round.Doorstep.Mark(DogSpot.AtKennel, places);
        round.Lookout.Mark(DogSpot.AtLookout, places);
        round.Bone.Mark(DogSpot.AtBone, places);
        round.Bowl.Mark(DogSpot.AtBowl, places);
        return places;
    }

    private static void AddSenses(Mind mind, DogBody body)
    {
        body.Locator.currentLocationState = Place;
        // The temper stands in for a weapon, so its two reports become facts about biting:
        // OutToBite and CooledOff.
        body.Ragdoll.isFallenAtThisTimeState = Fallen;
        (body.Temper.weaponShowed, body.Temper.timeSinceWeaponReloaded) = (OutToBite, CooledOff);

        mind.Sense(
            new ActorVision
            {
                maxDistance = 4,
                nearRadius = 0.8f,
                obstacleLayers = GameLayers.Scenery,
                raycastPoints = [body.Head],
            }
        );
        mind.Sense(new CatDetectionSensor { catDetectedState = CatSeen, catDetectionDistance = 3 });
        // The item range equals the sight range of 4, while the cat itself is noticed within 3. At
        // 3.5 metres a cat with something in its mouth or paws can thus set CatHasSomething
        // without setting CatSeen.
        mind.Sense(new DogItemDetectionSensor { _state = CatHasSomething, _itemDetectionDistance = 4 });
        // These are the ragdoll sensors whose speed threshold DogBody lowers, so a gentle blow
        // already counts as a hit.
        mind.Sense(
            new DogHitSensor
            {
                _state = WasHit,
                _timeout = 4,
                _bodySensors = body.Ragdoll.sensors,
            }
        );
        mind.Sense(new GrannyWasFallenSensor { wasFallen = WasKnockedOver });
        mind.Sense(new DogSplashSensor { _state = Splashed });
        mind.Sense(new DogBeesAttackSensor { _state = Stung, _timeout = Grudge });
    }

    /// <summary>Once it naps with the cat far away, it costs nothing until the cat is back.</summary>
    private static void SleepWhenAlone(DogBody body) =>
        new Prop(body.MovingBody.SceneObject)
            .With(new ActorActivityController { _isCanBeDeactivated = FastAsleep })
            .With(
                new ObjectActivityController
                {
                    NeedToManipulatePhysicsBody = false,
                    canIgnorePhysicsActivityOnDisable = true,
                    IsMustBeDeactivatedOnStart = true,
                    UseCatPrepareArea = true,
                }
            );
}
