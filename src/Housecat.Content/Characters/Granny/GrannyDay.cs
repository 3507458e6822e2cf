/*
 * Declares Granny's day as actions with conditions: what must be true before one may start, and
 * what it makes true. The facts link them into chains, since the result of one action is the
 * condition of another. Urgent entries deal with mishaps and the cat, and mostly work towards
 * Calm, which the routines need for walking and chores. Each routine pair walks to a spot and then
 * does the chore there, which marks it as done.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.Granny;
using Housecat.Game.Characters.Granny.Lifting;
using Housecat.Game.Characters.People.Investigating;
using Housecat.Game.Characters.People.Recoveries;
using static Housecat.Content.Characters.Granny.GrannyFacts;
using static Housecat.Content.Characters.Minds.ActionTable;
using static Housecat.Content.Characters.Minds.PersonActions;
using static Housecat.Content.Characters.Minds.PersonFacts;
using static Housecat.Game.Characters.Anatomy.Actions.ActionsTaskGroups;
using static Housecat.Game.Characters.Anatomy.Navigation.HouseLocationPoints;

namespace Housecat.Content.Characters.Granny;

/// <summary>
/// What Granny does: television first, then four chores in an order that changes, unless the cat has other ideas.
/// </summary>
internal static class GrannyDay
{
    /// <summary>
    /// Mishaps resolve in steps. If she is poisoned on the sofa before Watched is set, being sick
    /// clears Poisoned but sets WasSick, so she is still not Calm and leaps up. On her feet she
    /// blames the cat, which swaps WasSick for Furious, and the chase ends that. Leaping up needs
    /// !Watched because the routine that gets her up after television covers the other case, and
    /// does not ask for Calm.
    /// </summary>
    public static void AddTo(Mind mind, GrannyPlaces places)
    {
        // These are the facts the round works towards. Watching television also sets Seated, so
        // !Seated makes getting up part of the round. !Cuddling comes only from putting the cat
        // down, which needs it in her arms and content, so a hug has to run its whole course.
        var day = mind.Round("Day", Watched, Peered, Browsed, Swept, Phoned, Calm, !Seated, !Cuddling);
        // Takes the same places that carry the marks WalkTo heads for, so a chore happens where
        // the walk before it ended.
        var does = new GrannyActions(places);

        // csharpier-ignore
        day .Urgent("Lie there",            new WaitForStandUpAction(),     when: [Fallen],                     then: [!Fallen, Calm])
            .Urgent("Be sick on the sofa",  BeSick(standing: false),        when: [Poisoned, Seated],           then: [!Poisoned, WasSick])
            .Urgent("Leap up",              does.LeapUp(),                  when: [!Calm, Seated, !Watched],    then: [!Seated])
            .Urgent("Be sick",              BeSick(standing: true),         when: [Poisoned, !Seated],          then: [!Poisoned, WasSick])
            .Urgent("Blame the cat",        BlameTheCat(),                  when: [WasSick, !Seated],           then: [!WasSick, Furious])
            .Urgent("Miss her teeth",       new AngryAfterBrokenDentures(), when: [LostDentures, !Seated],      then: [!LostDentures, Furious])
            .Urgent("Chase",                Chase("Granny", givesUpAfter: 15), when: [Furious, !Seated],        then: [!Furious, Calm])
            .Urgent("Look for who did it",  new ObserveFallAttention(),     when: [WasKnockedOver, !Seated],    then: [!WasKnockedOver, Calm])
            .Urgent("Go to the crash",      new ObserveBreakAttention(),    when: [MindsCrash, !Seated],        then: [!MindsCrash, Calm])
            .Urgent("Go to the mess",       new ObserveThrownAttention(),   when: [MindsMess, !Seated],         then: [!MindsMess, Calm])
            .Urgent("Get up for the cat",   does.GetUp(),                   when: [Cuddling, Calm, Seated, !Asleep], then: [!Seated])
            .Urgent("Lift the cat",         new CatLift(),                  when: [Cuddling, Calm, !Seated, !CatInArms], then: [CatInArms])
            .Urgent("Cuddle it",            new CatHold(),                  when: [CatInArms, Calm, !CatContent],   then: [CatContent])
            .Urgent("Put it down",          new CatRelease(),               when: [CatInArms, Calm, CatContent],    then: [!CatInArms, !Cuddling]);

        // csharpier-ignore
        day .Ranks(first: Red, Green, Blue, Yellow, Cyan)
            .Routine(Red,    "Walk to the sofa",    WalkTo(AtTV),           when: OnHerWay(until: Watched),                  then: [Place.Is(AtTV), AtSofa])
            .Routine(Red,    "Watch television",    does.WatchTelevision(), when: [Calm, !Watched, AtSofa],                 then: [Watched, Seated])
            .Routine(Red,    "Get up",              does.GetUp(),           when: [Watched, Seated],                        then: [!Seated])
            .Routine(Green,  "Walk to the window",  WalkTo(AtWindow),       when: OnHerWay(until: Peered),                   then: [Place.Is(AtWindow)])
            .Routine(Green,  "Peer out",            does.PeerOut(),         when: [Calm, !Peered, Place.Is(AtWindow)],      then: [Peered])
            .Routine(Blue,   "Walk to the shelf",   WalkTo(AtShelf),        when: OnHerWay(until: Browsed),                  then: [Place.Is(AtShelf)])
            .Routine(Blue,   "Browse",              does.Browse(),          when: [Calm, !Browsed, Place.Is(AtShelf)],      then: [Browsed])
            .Routine(Yellow, "Walk to the door",    WalkTo(AtEntrance),     when: OnHerWay(until: Swept),                    then: [Place.Is(AtEntrance)])
            .Routine(Yellow, "Sweep",               does.Sweep(),           when: [Calm, !Swept, Place.Is(AtEntrance)],     then: [Swept])
            .Routine(Cyan,   "Walk to the kitchen", WalkTo(AtKitchen),      when: OnHerWay(until: Phoned),                   then: [Place.Is(AtKitchen)])
            .Routine(Cyan,   "Phone",               does.Phone(),           when: [Calm, !Phoned, Place.Is(AtKitchen)],     then: [Phoned])
            .LastResort(     "Wait for the cat",    new BlockingPath(), when: [CatUnderfoot, !Seated],      then: [!CatUnderfoot]);
    }

    /// <summary>
    /// Shared conditions for a walk. For sweeping they are Calm, !Swept, !Seated and !CatUnderfoot:
    /// a finished chore draws her no more, she must leave the sofa first, and a cat in the way
    /// holds up the walks until the last resort has cleared it.
    /// </summary>
    private static ActorState[] OnHerWay(Fact until) => [Calm, !until, !Seated, !CatUnderfoot];
}
