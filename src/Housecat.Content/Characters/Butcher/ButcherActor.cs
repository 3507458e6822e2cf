/*
 * Puts the butcher together and sets him going in a scene. Spawn makes the walking grid, the mind,
 * the body and the actions, then gives the mind its senses, conclusions and day, and enters the
 * scene last, when everything is wired. The facts that the sensors are given here are the ones
 * that ButcherDay's conditions read, so a sensor left out would leave its fact without that
 * source.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Characters.Butcher;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.People.Chasing;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Pranks.Traps;
using static Housecat.Content.Characters.Butcher.ButcherFacts;

namespace Housecat.Content.Characters.Butcher;

/// <summary>The whole of the butcher: body, senses and day.</summary>
public static class ButcherActor
{
    /// <summary>Metres. He is wider than most.</summary>
    private const float Girth = 0.35f;

    /// <summary>Puts him in a scene that has a cat, with his places and the grid he walks on.</summary>
    public static ButcherBody Spawn(Scene scene, ButcherRound round)
    {
        var beat = new Beat("Butcher's places", round.Floor);
        // The grid has to hold him off the walls by itself, since his moving body excludes
        // collisions. This radius is in metres and has nothing to do with the Girth of 1.5 in his
        // design.
        beat.Grid.WalkerRadius = Girth;
        var mind = new Mind(Book, ActorPersonality.Butcher);
        var body = new ButcherBody(mind.Root, round.Block.At, round.Block.Yaw);
        var does = new ButcherActions(body, round, beat.Root);
        mind.Root.Add<StopActorAfterCatKnockout>();
        // The pins are gathered once, hidden ones included; a pin added to the scene later is not
        // among them.
        body.FallsOn(scene.FindAll<PinButton>(includeInactive: true));

        mind.HasATemper(body, body.Salami);
        mind.Sense(new CatSwipeSensor { _state = WasSwiped, _timeout = 2.2f });
        HasAnAppetite(mind, does);
        mind.Concludes(Conclusions);
        ButcherDay.AddTo(
            mind,
            does,
            mind.Sense(new AreaCheckSensor { isCatInPlayArea = CatInShop, playAreas = round.Zones })
        );

        mind.Enter(scene);
        scene.Spawn(beat.Root);
        return body;
    }

    private static void HasAnAppetite(Mind mind, ButcherActions does)
    {
        mind.Sense(new ButcherEatSensor { isReadyToEat = Hungry });
        mind.Sense(
            new ButcherSweetingSensor
            {
                isReadyToSweeting = FanciesASweet,
                isReadyOnStart = true,
                sweetingDelay = 12f,
            }
        );
        // These two must get the very instances that the day runs; a fresh action here would never
        // be seen running.
        mind.Sense(new RunningActionSensor { _state = Drooling, _action = does.Drool });
        mind.Sense(new RunningActionSensor { _state = Throwing, _action = does.Throw });
        mind.Sense(
            new CatTouchingFoodSensor
            {
                catTouchingSweetFoodState = CatPawsASweet,
                foodTypes = [FoodType.Cake, FoodType.Cookie, FoodType.Banana],
                minSpeedToDetect = 0.1f,
                distanceToGranny = 4f,
            }
        );
    }
}
