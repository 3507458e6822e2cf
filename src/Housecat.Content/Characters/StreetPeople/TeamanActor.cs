/*
 * Assembles the tea man from his figure, clips and props, and gives him a mind. Spawn makes the
 * mind first, then the body that carries it, then hangs on the cup, hair, stool, senses and
 * actions, and enters the scene last. His day runs from sitting to sipping, a fall sends him back
 * to the start, and glances at the cat run in a table beside it.
 */
using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.Minds;
using Housecat.Content.Characters.People;
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.People.Glances;
using Housecat.Game.Characters.StreetPeople;
using Housecat.Game.Characters.StreetPeople.Teaman;
using static Housecat.Content.Characters.Minds.PersonFacts;
using static Housecat.Content.Characters.StreetPeople.StreetFacts;

namespace Housecat.Content.Characters.StreetPeople;

/// <summary>The whole of the tea man, who only wants to drink his tea in peace.</summary>
public static class TeamanActor
{
    public const ActorPersonality Personality = ActorPersonality.PedestrianThird;

    /// <summary>
    /// The costly building of mesh and graph sits in the lambda, so it is left to Shared, under
    /// this class's name, to run it.
    /// </summary>
    internal static HumanDesign Design =>
        Shared<HumanDesign>.Get(
            nameof(TeamanActor),
            () =>
                new(TeamanFigure.Proportions, TeamanFigure.Body(), TeamanFigure.Face, Graphs.Of(TeamanClips.Graph))
                {
                    Girth = 1.35f,
                    HasLap = true,
                }
        );

    /// <summary>What he sits on, to be placed at his spot.</summary>
    public static Prop Stool() => Seats.LooseStool(TeamanClips.SeatHeight, Palette.Forest).Scratchable();

    /// <param name="stool">Whoever takes it fells him.</param>
    public static HumanBody Spawn(Scene scene, Station spot, Prop stool)
    {
        var mind = new Mind(StreetFacts.Book, Personality);
        var body = new PasserBy(mind, Design, spot);
        StreetProps.Wisp(body.Carry("Cup", StreetProps.Cup()), StreetProps.CupRim);
        body.AddHairAndScars(Shared<Mesh>.Get(typeof(TeamanFigure), TeamanFigure.Hair), Palette.China);
        body.SitsOn(stool);
        // Claw damage he sees sets CatClaws, which makes him glare and holds back the smile until
        // the glare has cleared it.
        mind.WatchesTheCat(body).catClawsDamageSeenState = CatClaws;

        // A fall makes him sit and sulk before he drinks again.
        var lie = new TeamanStandupAction { _resetState = Idled, _stool = stool.Rigidbody };
        // Five to nine seconds of sitting set Idled, which ends the condition for Sit and opens
        // the one for Sip. With Fallen set neither can run, so just one of the three actions in
        // the round ever fits.
        var sit = new TeamanSitIdleAction
        {
            _sittingState = Idling,
            _sittedState = Idled,
            _isCanBeDeactivated = MaySleep,
            _durationRange = new(5, 9),
        };
        // Takes its length from the clip, so that the action and the movement end together. The
        // clip's own beats add up to 4.4 seconds before its last key at SippingTime, so that
        // constant must stay above 4.4.
        var sip = new TeamanSitDrinkAction
        {
            _drinkingState = Sipping,
            _drankState = Sipped,
            _duration = TeamanClips.SippingTime,
        };

        // csharpier-ignore
        mind.Round("Day", Sipped, !Fallen)
            .Urgent("Lie there", lie, when: [Fallen],                 then: [!Fallen])
            .Urgent("Sit",       sit, when: [!Fallen, !Idled],         then: [Idled])
            .Urgent("Sip",       sip, when: [!Fallen, Idled, !Sipped], then: [Sipped]);

        // csharpier-ignore
        mind.Reflexes("Glances")
            .Urgent("Glare", new AngryAtCatClawSideAction(), when: [!Fallen, !Sipping, CatClaws],                 then: [!CatClaws])
            .Urgent("Smile", new LookAtCatSideAction(),      when: [!Fallen, !Sipping, !CatClaws, CatLooksSweet], then: [!CatLooksSweet]);
        // Comes last, when the senses and both tables are already in place.
        mind.Enter(scene);
        return body;
    }
}
