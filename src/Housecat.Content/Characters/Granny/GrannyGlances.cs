/*
 * Declares short reactions that run as reflexes beside the day's round, built on the same facts.
 * Most answer one event and clear its fact when done, so that it is not answered twice. Conditions
 * grade how busy she may be: some need only Calm and a waking Granny, while greeting and watching
 * a paw also need HandsFree, which rules out sitting, sweeping, phoning and cuddling.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Game.Characters.Granny.Glances;
using Housecat.Game.Characters.People.Glances;
using static Housecat.Content.Characters.Granny.GrannyFacts;
using static Housecat.Content.Characters.Minds.PersonActions;
using static Housecat.Content.Characters.Minds.PersonFacts;

namespace Housecat.Content.Characters.Granny;

/// <summary>What Granny's head and free hand do while the rest of her gets on with the day.</summary>
internal static class GrannyGlances
{
    public static void AddTo(Mind mind, GrannyPlaces places)
    {
        // Staring at the table changes no fact, so it stays available for as long as she sits
        // calmly and is not engrossed. Starting at a swipe is handed the greeting's timer fact,
        // which ties the two reactions together.
        var does = new GrannyActions(places);

        // csharpier-ignore
        mind.Reflexes("Glances")
            .Urgent("Start at a swipe",   new StartAtSwipe { _greetingTimer = ReadyToGreet }, when: [Calm, !Asleep, !Cuddling, WasSwiped],   then: [!WasSwiped])
            .Urgent("Enjoy a present",    new ReactToSocketAttachedSideAction(), when: [Calm, !Asleep, GivenSomething],         then: [!GivenSomething])
            .Urgent("Frown at a thud",    new LookAtThrownHitSideAction(),       when: [Calm, !Asleep, SawSomethingLand],       then: [!SawSomethingLand])
            .Urgent("Eye a titbit",       new LookAtCatGrabbingFoodSideAction(), when: [Calm, !Engrossed, CatOffersSomething],  then: [!CatOffersSomething])
            .Urgent("Watch that paw",     new LookAtTouchedItemsSideAction(),    when: [HandsFree, CatSeen, CatPawsSomething],  then: [!CatPawsSomething])
            .Urgent("Greet the cat",      Greet(Engrossed, mayLift: true),       when: [HandsFree, CatSeen, ReadyToGreet, GotBreathBack], then: [!ReadyToGreet])
            .Urgent("Smile at the cat",   new LookAtCatSideAction(),             when: [Calm, !Seated, !Cuddling, CatSeen, CatLooksSweet, GotBreathBack], then: [!CatLooksSweet])
            .Urgent("Stare at the table", does.StareAtTheTable(),                when: [Calm, Seated, !Engrossed],              then: []);
    }
}
