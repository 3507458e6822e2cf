/*
 * Builds the smoker from a shared design and a mind, and gives him a daily round that runs as a
 * chain. Waiting ends in Idled, which smoking asks for; smoking ends in Smoked, which tapping asks
 * for; and tapping ends in Tapped, which looking around asks for. A fall shuts out these four rows
 * and leaves only the one that waits for him to stand up. The actions take their lengths from
 * SmokerClips, apart from the wait, which has a range.
 */
using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.Minds;
using Housecat.Content.Characters.People;
using Housecat.Content.Kit;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.People.Recoveries;
using Housecat.Game.Characters.StreetPeople.Smoker;
using static Housecat.Content.Characters.Minds.PersonFacts;
using static Housecat.Content.Characters.StreetPeople.StreetFacts;

namespace Housecat.Content.Characters.StreetPeople;

/// <summary>The whole of the smoker: a drag, a tap, a look up and down the street, and a long wait.</summary>
public static class SmokerActor
{
    public const ActorPersonality Personality = ActorPersonality.PedestrianFirst;

    /// <summary>
    /// The coat tails go in as cloth. The body's mesh ties its skirts to the same net, so both have
    /// to come from SmokerFigure.Tails.
    /// </summary>
    internal static HumanDesign Design =>
        Shared<HumanDesign>.Get(
            nameof(SmokerActor),
            () =>
                new(SmokerFigure.Proportions, SmokerFigure.Body(), SmokerFigure.Face, Graphs.Of(SmokerClips.Graph))
                {
                    Cloth = SmokerFigure.Tails,
                }
        );

    public static HumanBody Spawn(Scene scene, Station spot)
    {
        var mind = new Mind(StreetFacts.Book, Personality);
        var body = new PasserBy(mind, Design, spot);
        body.AddScars();
        // The cigarette has to exist before the actions are made: its object carries the wisp of
        // smoke here and the ash of the tapping action below. The breath hangs on the lips
        // instead.
        var cigarette = body.Carry("Cigarette", StreetProps.Cigarette());
        StreetProps.Wisp(cigarette, StreetProps.CigaretteTip);

        var idle = new SmokerIdleAction
        {
            _stayingState = Idling,
            _stayedState = Idled,
            _isCanBeDeactivated = MaySleep,
            _durationRange = new(4, 8),
        };
        var smoke = new SmokerSmokeAction
        {
            _smokingState = Smoking,
            _smokedState = Smoked,
            _duration = SmokerClips.SmokingTime,
            _breathOutParticles = StreetProps.Breath(body.Lips.SceneObject),
        };
        var tap = new SmokerShakeOffAction
        {
            _shakingState = Tapping,
            _shakedState = Tapped,
            _duration = SmokerClips.TappingTime,
            _shakeOffParticles = StreetProps.Ash(cigarette),
        };
        var look = new SmokerLookAroundAction
        {
            _lookingState = Looking,
            _lookedState = Looked,
            _duration = SmokerClips.LookingTime,
        };

        // csharpier-ignore
        mind.Round("Day", Looked, !Fallen)
            .Urgent("Lie there",   new WaitForStandUpAction(), when: [Fallen],                       then: [!Fallen])
            .Urgent("Wait",        idle,                       when: [!Fallen, !Idled],              then: [Idled])
            .Urgent("Smoke",       smoke,                      when: [!Fallen, Idled, !Smoked],      then: [Smoked])
            .Urgent("Tap the ash", tap,                        when: [!Fallen, Smoked, !Tapped],     then: [Tapped])
            .Urgent("Look around", look,                       when: [!Fallen, Tapped, !Looked],     then: [Looked]);
        // Comes last, when the body, its prop and the whole round are in place.
        mind.Enter(scene);
        return body;
    }
}
