/*
 * Builds the street girl from a shared figure design and a mind, and puts them into a scene. Spawn
 * makes the mind first, hangs the body on it, adds senses and a conclusion, and then lists the
 * actions for the mind to choose from. Facts link these parts: the senses and actions are given
 * facts to report by, and the rows of the round test them.
 */
using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.Minds;
using Housecat.Content.Characters.People;
using Housecat.Content.Kit;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.StreetPeople.Girl;
using static Housecat.Content.Characters.Minds.PersonFacts;
using static Housecat.Content.Characters.StreetPeople.StreetFacts;

namespace Housecat.Content.Characters.StreetPeople;

/// <summary>The whole of the girl: she waits and poses, until a cat sits down in front of her.</summary>
public static class GirlActor
{
    public const ActorPersonality Personality = ActorPersonality.PedestrianSecond;

    internal static HumanDesign Design =>
        Shared<HumanDesign>.Get(
            nameof(GirlActor),
            () =>
                new(GirlFigure.Proportions, GirlFigure.Body(), GirlFigure.Face, Graphs.Of(GirlClips.Graph))
                {
                    Mass = 45,
                }
        );

    public static HumanBody Spawn(Scene scene, Station spot)
    {
        var mind = new Mind(StreetFacts.Book, Personality);
        var body = new PasserBy(mind, Design, spot);
        body.AddScars();
        body.StrokesTheCat();
        mind.WatchesTheCat(body).catClawsDamageSeenState = CatClaws;
        mind.Sense(new CatNearbySensor { _catNearbyState = CatNearby, _catNearbyDistance = 1.6f });
        // Bared claws or a fall rule out the charm, even with a sweet cat within 1.6. Wait and
        // Pose both ask for !Charmed, so while this holds, Pet the cat is the only row left to her
        // on her feet.
        mind.Concludes(Charmed.WhenAll(CatNearby, CatLooksSweet, !CatClaws, !Fallen));

        var idle = new StreetGirlIdleAction
        {
            _stayingState = Idling,
            _stayedState = Idled,
            _direction = spot.Facing,
            _durationRange = new(3, 6),
        };
        // Takes its length from the constant kept beside the clip, so that action and movement are
        // timed together. Of her actions only this one is given MaySleep, the fact that PasserBy
        // also hands to its activity controller.
        var pose = new StreetGirlPoseAction
        {
            _posingState = Posing,
            _posedState = Posed,
            _isCanBeDeactivated = MaySleep,
            _direction = spot.Facing,
            _duration = GirlClips.PosingTime,
        };
        var pet = new StreetGirlPetAction { _periodicTalk = true };

        // csharpier-ignore
        mind.Round("Day", Posed, !Fallen, !Charmed)
            .Urgent("Lie there",   new StreetGirlStandUpAction(), when: [Fallen],                           then: [!Fallen])
            .Urgent("Pet the cat", pet,                           when: [Charmed],                          then: [!Charmed])
            .Urgent("Wait",        idle,                          when: [!Fallen, !Charmed, !Idled],        then: [Idled])
            .Urgent("Pose",        pose,                          when: [!Fallen, !Charmed, Idled, !Posed], then: [Posed]);
        mind.Enter(scene);
        return body;
    }
}
