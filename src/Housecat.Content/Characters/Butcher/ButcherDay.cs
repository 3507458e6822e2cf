/*
 * Lays out the butcher's behaviour as two tables of actions, with the facts each needs under
 * "when" and those it brings about under "then". Reflexes hold short glances that run beside the
 * day, while the day holds troubles, hunger and chores. Actions join up through their facts:
 * Poisoned leads to being sick, which gives WasSick; blaming the cat turns that into Furious, and
 * the thrown salami ends in Calm. Sensors and conclusions set up in ButcherActor supply the facts
 * that no action here produces.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.People.Glances;
using Housecat.Game.Characters.People.Investigating;
using Housecat.Game.Characters.People.Recoveries;
using static Housecat.Content.Characters.Butcher.ButcherFacts;
using static Housecat.Content.Characters.Butcher.ButcherSpot;
using static Housecat.Content.Characters.Minds.ActionTable;
using static Housecat.Content.Characters.Minds.PersonActions;
using static Housecat.Content.Characters.Minds.PersonFacts;
using static Housecat.Game.Characters.Anatomy.Actions.ActionsTaskGroups;

namespace Housecat.Content.Characters.Butcher;

/// <summary>
/// What the butcher does: three chores and a snack, and a salami for the cat that makes him furious. A sweet puts even
/// that out of his head.
/// </summary>
internal static class ButcherDay
{
    /// <summary>
    /// An action's "then" must undo something in its "when", as !WasSwiped does for WasSwiped;
    /// otherwise it would still be called for once done. Drool stands above the throw, so a sweet
    /// wins over fury. Eating asks for !Working, so hunger waits until the chore in hand is over.
    /// </summary>
    public static void AddTo(Mind mind, ButcherActions does, AreaCheckSensor shop)
    {
        // Glances come first, so that one which is dropped lets go of his head before a reaction takes it.
        // csharpier-ignore
        mind.Reflexes("Glances")
            .Urgent("Start at a swipe", new StartAtSwipe { _greetingTimer = ReadyToGreet }, when: [Calm, WasSwiped],                      then: [!WasSwiped])
            .Urgent("Frown at a thud",  new LookAtThrownHitSideAction(),       when: [Calm, SawSomethingLand],               then: [!SawSomethingLand])
            .Urgent("Eye a titbit",     new LookAtCatGrabbingFoodSideAction(), when: [HandsFree, CatOffersSomething],        then: [!CatOffersSomething])
            .Urgent("Watch that paw",   new LookAtTouchedItemsSideAction(),    when: [HandsFree, CatSeen, CatPawsSomething], then: [!CatPawsSomething])
            .Urgent("Greet the cat",    Greet(),                               when: [HandsFree, CatSeen, ReadyToGreet, GotBreathBack], then: [!ReadyToGreet]);

        // These are the facts the day strives for. Take Sharpened: Sharpen needs him at the block,
        // and the walk there provides that, but the walk needs !CatUnderfoot. With a cat in the
        // way, the last resort waits until that holds. The chores share this pattern, so a new one
        // needs its fact here, a walk to its spot and an action that sets the fact.
        var day = mind.Round("Day", Sharpened, Wiped, Studied, Calm, !Hungry);
        // Gets the sensor that is already registered with the mind, so the search for a culprit
        // uses the same play areas as CatInShop.
        var lookForCulprit = new ObserveFallAttention { _areaCheckSensor = shop };

        // csharpier-ignore
        day .Urgent("Lie there",           new WaitForStandUpAction(),   when: [Fallen],                 then: [!Fallen, Calm])
            .Urgent("Be sick",             BeSick(standing: true),       when: [Poisoned],               then: [!Poisoned, WasSick])
            .Urgent("Drool",               does.Drool,                   when: [Smitten],                then: [!Smitten, Calm])
            .Urgent("Blame the cat",       BlameTheCat(),                when: [WasSick],                then: [!WasSick, Furious])
            .Urgent("Throw the salami",    does.Throw,                   when: [Furious],                then: [!Furious, Calm])
            .Urgent("Look for who did it", lookForCulprit,               when: [WasKnockedOver],         then: [!WasKnockedOver, Calm])
            .Urgent("Go to the crash",     new ObserveBreakAttention(),  when: [MindsCrash],             then: [!MindsCrash, Calm])
            .Urgent("Go to the mess",      new ObserveThrownAttention(), when: [MindsMess],              then: [!MindsMess, Calm])
            .Urgent("Eat",                 does.Eat(),                   when: [Calm, Hungry, !Working], then: [!Hungry]);

        // csharpier-ignore
        day .Ranks(first: Red, Green, Blue)
            .Routine(Red,   "Walk to the block",   WalkTo(AtBlock),    when: [Calm, !Sharpened, !CatUnderfoot],     then: [Place.Is(AtBlock)])
            .Routine(Red,   "Sharpen",             does.Sharpen(),     when: [Calm, !Sharpened, Place.Is(AtBlock)], then: [Sharpened])
            .Routine(Green, "Walk to the counter", WalkTo(AtCounter),  when: [Calm, !Wiped, !CatUnderfoot],         then: [Place.Is(AtCounter)])
            .Routine(Green, "Wipe",                does.Wipe(),        when: [Calm, !Wiped, Place.Is(AtCounter)],   then: [Wiped])
            .Routine(Blue,  "Walk to the picture", WalkTo(AtPicture),  when: [Calm, !Studied, !CatUnderfoot],       then: [Place.Is(AtPicture)])
            .Routine(Blue,  "Study the cow",       does.Study(),       when: [Calm, !Studied, Place.Is(AtPicture)], then: [Studied])
            .LastResort(    "Wait for the cat",    new BlockingPath(), when: [CatUnderfoot],                        then: [!CatUnderfoot]);
    }
}
