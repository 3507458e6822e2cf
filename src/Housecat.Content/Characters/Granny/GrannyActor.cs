/*
 * Puts Granny together and sets her going in a scene. Spawn makes the mind first and builds the
 * body on the mind's root, then adds temper, senses, conclusions, glances and daily actions, and
 * enters the scene last, when all of it is in place. Senses and body modules meet the rest of the
 * mind through the fact names of GrannyFacts.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.Granny;
using Housecat.Game.Characters.Granny.Lifting;
using Housecat.Game.Characters.People.Chasing;
using Housecat.Game.Props.Pranks.Traps;
using Housecat.Game.Props.Sockets;
using static Housecat.Content.Characters.Granny.GrannyFacts;

namespace Housecat.Content.Characters.Granny;

/// <summary>The whole of Granny: body, senses and day.</summary>
public static class GrannyActor
{
    /// <summary>
    /// Puts her in a scene that has a cat and a television, with her places and the grid she walks on.
    /// </summary>
    public static GrannyBody Spawn(Scene scene, GrannyRound round)
    {
        var places = new GrannyPlaces(round);
        var mind = new Mind(Book, ActorPersonality.Granny);
        var body = new GrannyBody(mind.Root, round.Sofa.At, round.Sofa.Yaw);
        mind.Root.Add<StopActorAfterCatKnockout>();
        // The pins are looked up here, hidden ones included, so they should be in the scene before
        // she is.
        body.FallsOn(scene.FindAll<PinButton>(includeInactive: true));

        mind.HasATemper(body, body.Can);
        FeelHerself(mind, body);
        CuddleTheCat(mind, body);
        mind.Concludes(Conclusions);

        // Glances come first, so that one which is dropped lets go of her head before a reaction takes it.
        GrannyGlances.AddTo(mind, places);
        GrannyDay.AddTo(mind, places);

        // Her places go in before she does, so that the points her actions aim at are there when
        // her mind starts.
        scene.Spawn(places.Root);
        mind.Enter(scene);
        return body;
    }

    private static void FeelHerself(Mind mind, GrannyBody body)
    {
        mind.Root.GetOrAdd<SocketCollector>();

        mind.Sense(
            new BrokenDenturesSensor
            {
                _state = LostDentures,
                _timeout = PersonSenses.Grudge,
                _actorDenturesBreaker = body.DenturesBreaker,
            }
        );
        mind.Sense(new CatSwipeSensor { _state = WasSwiped, _timeout = 2.2f });
        // Shares the dentures breaker with the sensor for lost teeth, so both watch the same set.
        mind.Sense(new SocketAttachedSensor { _state = GivenSomething, _actorDenturesBreaker = body.DenturesBreaker });
    }

    private static void CuddleTheCat(Mind mind, GrannyBody body)
    {
        mind.Sense(new CatWantsHugSensor { _state = CatWantsHug });
        // The hands given here are seats set off from the hand bones, since the cat rests beside
        // the hand and not at its joint.
        body.Modules.Add(
            new ActorCatLifting
            {
                _armatureLeftHand = body.Seat(HumanBone.LeftHand),
                _armatureRightHand = body.Seat(HumanBone.RightHand),
                _armatureHead = body.Head,
                _distanceOffset = -0.12f,
            }
        );
        body.Modules.Add(
            new CatLiftDriver
            {
                _isInArmsState = CatInArms,
                _isContentState = CatContent,
                _reloadTimer = ReadyToCuddle,
            }
        );
    }
}
