using Housecat.Content.Characters.Minds;
using Housecat.Game.Actors.Navigation;
using Housecat.Game.Actors.States;
using static Housecat.Game.Actors.States.StateCategory;

namespace Housecat.Content.Characters.Granny;

/// <summary>Everything that Granny can know.</summary>
public static class GrannyFacts
{
    public static readonly FactBook Book = new();

    // Her body.
    public static readonly Fact Place = Book.Add(Common, StateFieldType.Location);
    public static readonly Fact Fallen = Book.Add(Common);
    public static readonly Fact CanInHand = Book.Add(Common);

    // The cat.
    public static readonly Fact CatSeen = Book.Add(StateCategory.Cat);
    public static readonly Fact CatLooksSweet = Book.Add(StateCategory.Cat);
    public static readonly Fact CatUnderfoot = Book.Add(StateCategory.Cat);
    public static readonly Fact CatOffersSomething = Book.Add(StateCategory.Cat);
    public static readonly Fact CatPawsSomething = Book.Add(StateCategory.Cat);
    public static readonly Fact CatClawsTooMuch = Book.Add(StateCategory.Cat);

    // What has happened.
    public static readonly Fact HeardCrash = Book.Add(Events);
    public static readonly Fact SawSomethingLand = Book.Add(Events);
    public static readonly Fact SawTooMuchLand = Book.Add(Events);
    public static readonly Fact WasKnockedOver = Book.Add(Events);
    public static readonly Fact LostDentures = Book.Add(Events);
    public static readonly Fact Poisoned = Book.Add(Events);
    public static readonly Fact GivenSomething = Book.Add(Events);

    // What she is doing.
    public static readonly Fact Seated = Book.Add(Blackboard);
    public static readonly Fact Engrossed = Book.Add(Blackboard);
    public static readonly Fact Asleep = Book.Add(Blackboard);
    public static readonly Fact Peering = Book.Add(Blackboard);
    public static readonly Fact Browsing = Book.Add(Blackboard);
    public static readonly Fact Sweeping = Book.Add(Blackboard);
    public static readonly Fact Phoning = Book.Add(Blackboard);
    public static readonly Fact Waving = Book.Add(Blackboard);

    // What she has done today.
    public static readonly Fact Watched = Book.Add(Blackboard);
    public static readonly Fact Peered = Book.Add(Blackboard);
    public static readonly Fact Browsed = Book.Add(Blackboard);
    public static readonly Fact Swept = Book.Add(Blackboard);
    public static readonly Fact Phoned = Book.Add(Blackboard);
    public static readonly Fact WasSick = Book.Add(Blackboard);

    // Pauses that are over.
    public static readonly Fact GotHerBreathBack = Book.Add(Timers);
    public static readonly Fact ReadyToGreet = Book.Add(Timers);

    // Conclusions.
    public static readonly Fact AtSofa = Book.Add(Combined);
    public static readonly Fact Furious = Book.Add(Combined);
    public static readonly Fact MindsCrash = Book.Add(Combined);
    public static readonly Fact MindsMess = Book.Add(Combined);
    public static readonly Fact Calm = Book.Add(Combined);
    public static readonly Fact HandsFree = Book.Add(Combined);

    public static CombineData[] Conclusions =>
        [
            // Sitting down takes her off the spot in front of the sofa.
            AtSofa.WhenAny(Place.Is(HouseLocationPoints.AtTV), Seated),
            Furious.WhenAny(CanInHand, CatClawsTooMuch),
            // After a chase the cat gets a few seconds in which noise alone does not start another.
            MindsCrash.WhenAll(HeardCrash, GotHerBreathBack),
            MindsMess.WhenAll(SawTooMuchLand, GotHerBreathBack),
            Calm.WhenAll(
                !Fallen,
                !WasKnockedOver,
                !Furious,
                !Poisoned,
                !WasSick,
                !LostDentures,
                !MindsCrash,
                !MindsMess
            ),
            HandsFree.WhenAll(Calm, !Seated, !Sweeping, !Phoning),
        ];
}
