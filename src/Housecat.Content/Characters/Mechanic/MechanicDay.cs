/*
 * Fills the mechanic's mind with what he wants and what he can do about it. AddTo first builds the
 * "Day" set: goals for either room or both, urgent answers to events, ranked routines for the
 * chores and a last resort. Each action names the facts it needs and the facts it brings about,
 * and these link actions into chains: walking to the car gives the place that reading the manual
 * needs, which in turn gives Inspected. A second set, "Glances", then adds brief reflexes beside
 * the day.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.Mechanic;
using Housecat.Game.Characters.Mechanic.Reactions;
using Housecat.Game.Characters.Mechanic.Senses;
using Housecat.Game.Characters.People.Glances;
using Housecat.Game.Characters.People.Recoveries;
using static Housecat.Content.Characters.Mechanic.MechanicFacts;
using static Housecat.Content.Characters.Mechanic.MechanicSpot;
using static Housecat.Content.Characters.Minds.ActionTable;
using static Housecat.Content.Characters.Minds.PersonFacts;
using static Housecat.Game.Characters.Anatomy.Actions.ActionsTaskGroups;

namespace Housecat.Content.Characters.Mechanic;

/// <summary>
/// What the mechanic does: the chores of the room he is shut in, or of both while the roller door is up.
/// </summary>
internal static class MechanicDay
{
    /// <summary>
    /// Calm is the gate between trouble and chores. When the cat is to blame, Furious holds and
    /// Calm fails, so the chores that ask for Calm are out until the throw brings it back. Most
    /// urgent answers also need him off the stool: "Leap up" frees him while Watched is unset, and
    /// "Get up" does so once it is set, without asking for Calm. Conclusions such as Calm and
    /// ByStool are listed among the effects by hand, so that an action asking for them can follow.
    /// </summary>
    public static void AddTo(
        Mind mind,
        MechanicActions does,
        PhysicControllerStateSensor rollers,
        DistanceCheckSensor inGarage
    )
    {
        // Inspected can be reached in two ways, split by CarWrecked: he reads the manual at the
        // car or mourns at the wreck, so one chore list serves both cases.
        ActorState[] garage = [Inspected, Admired];
        // These are kept apart from the garage's because the walks to them need WorkshopOpen. With
        // him in the garage and the rollers down, that fact is false and none of these walks can
        // start.
        ActorState[] workshop = [Rummaged, Hammered, Watched];

        // A new round also resets his thirst, so he has his drink first.
        ActorState[] settled = [Calm, !Seated, !Thirsty];
        // The combined list holds 2 + 3 + 3 = 8 states. A state added to any list needs an action
        // below that yields it, or the goal cannot be met by planning. Because !Seated is among
        // them, watching the tablet does not finish the round: it leaves him Seated, and "Get up"
        // has to follow. Drinking needs !Busy, so it falls between chores.
        var day = mind.Pursues(
            "Day",
            new MechanicGoalBuilder
            {
                _garageGoals = [.. garage, .. settled],
                _workShopGoals = [.. workshop, .. settled],
                _combinedGoals = [.. garage, .. workshop, .. settled],
                _rollersSensor = rollers,
                _inGarageSensor = inGarage,
            }
        );

        // csharpier-ignore
        day .Urgent("Be run over",         does.BeRunOver(),            when: [CarJustWrecked, WasKnockedOver, !Seated], then: [!CarJustWrecked, !MindsWreck])
            .Urgent("Lie there",           new WaitForStandUpAction(),  when: [Fallen],                                  then: [!Fallen, Calm])
            .Urgent("Leap up",             does.LeapUp(),               when: [!Calm, Seated, !Watched],                 then: [!Seated])
            .Urgent("Throw the wrench",    does.Throw,                  when: [Furious, !Seated],                        then: [!Furious, Calm])
            .Urgent("Run to the wreck",    does.RunToTheWreck(),        when: [MindsWreck, !Seated],                     then: [!MindsWreck, Calm])
            .Urgent("Look for who did it", does.LookForWhoDidIt(),      when: [WasKnockedOver, !Seated],                 then: [!WasKnockedOver, Calm])
            .Urgent("Curse the pigeon",    new ObservePooped(),         when: [WasPooped, !Seated],                      then: [!WasPooped, Calm])
            .Urgent("Go to the crash",     does.GoToTheCrash(),         when: [MindsCrash, !Seated],                     then: [!MindsCrash, Calm])
            .Urgent("Go to the mess",      does.GoToTheMess(),          when: [MindsMess, !Seated],                      then: [!MindsMess, Calm])
            .Urgent("Marvel at a repair",  does.Marvel(),               when: [CarMended, !Seated],                      then: [!CarMended, Calm])
            .Urgent("Drink",               does.Drink(),                when: [Calm, Thirsty, !Busy],                    then: [!Thirsty]);

        // csharpier-ignore
        day .Ranks(first: Red, Green, Blue, Yellow, Cyan)
            .Routine(Red,    "Walk to the car",     WalkTo(AtCar),                when: [.. OnHisWay(GarageOpen, until: Inspected), !CarWrecked], then: [Place.Is(AtCar)])
            .Routine(Red,    "Read the manual",     does.Inspect(isWreck: false), when: [Calm, !Inspected, !CarWrecked, Place.Is(AtCar)],         then: [Inspected])
            .Routine(Red,    "Walk to the wreck",   WalkTo(AtWreck),              when: [.. OnHisWay(GarageOpen, until: Inspected), CarWrecked],  then: [Place.Is(AtWreck)])
            .Routine(Red,    "Mourn",               does.Inspect(isWreck: true),  when: [Calm, !Inspected, CarWrecked, Place.Is(AtWreck)],        then: [Inspected])
            .Routine(Green,  "Walk to the posters", WalkTo(AtPosters),            when: OnHisWay(GarageOpen, until: Admired),                     then: [Place.Is(AtPosters)])
            .Routine(Green,  "Admire the posters",  does.Admire(),                when: [Calm, !Admired, Place.Is(AtPosters)],                    then: [Admired])
            .Routine(Blue,   "Walk to the crate",   WalkTo(AtCrate),              when: OnHisWay(WorkshopOpen, until: Rummaged),                  then: [Place.Is(AtCrate)])
            .Routine(Blue,   "Rummage",             does.Rummage(),               when: [Calm, !Rummaged, Place.Is(AtCrate)],                     then: [Rummaged])
            .Routine(Yellow, "Walk to the bench",   WalkTo(AtBench),              when: OnHisWay(WorkshopOpen, until: Hammered),                  then: [Place.Is(AtBench)])
            .Routine(Yellow, "Hammer",              does.Hammer(),                when: [Calm, !Hammered, Place.Is(AtBench)],                     then: [Hammered])
            .Routine(Cyan,   "Walk to the stool",   WalkTo(AtStool),              when: OnHisWay(WorkshopOpen, until: Watched),                   then: [Place.Is(AtStool), ByStool])
            .Routine(Cyan,   "Watch the tablet",    does.Watch(),                 when: [Calm, !Watched, ByStool],                                then: [Watched, Seated])
            .Routine(Cyan,   "Get up",              does.GetUp(),                 when: [Watched, Seated],                                        then: [!Seated])
            .LastResort(     "Wait for the cat",    new BlockingPath(),           when: [CatUnderfoot, !Seated],                                  then: [!CatUnderfoot]);

        // His day must stay the first set, the one that begins anew.
        // csharpier-ignore
        mind.Reflexes("Glances")
            .Urgent("Start at a swipe", new StartAtSwipe(),              when: [Calm, WasSwiped],                 then: [!WasSwiped])
            .Urgent("Curse the saw",    new CurseTheSaw(),               when: [Calm, InGarage, CarSawn],         then: [!CarSawn])
            .Urgent("Frown at a thud",  new LookAtThrownHitSideAction(), when: [Calm, !Seated, SawSomethingLand], then: [!SawSomethingLand]);
    }

    /// <summary>
    /// Gives the conditions shared by the walks: the room can be reached, the chore is still to do,
    /// he is on his feet and the cat is not in the way. OnHisWay(WorkshopOpen, until: Rummaged)
    /// yields Calm, WorkshopOpen, !Rummaged, !Seated, !CatUnderfoot. When only the cat blocks him,
    /// "Wait for the cat" clears that last one. The car and wreck walks append their own CarWrecked
    /// test.
    /// </summary>
    private static ActorState[] OnHisWay(Fact room, Fact until) => [Calm, room, !until, !Seated, !CatUnderfoot];
}
