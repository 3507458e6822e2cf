using Housecat.Content.Characters.Minds;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Navigation;
using static Housecat.Content.Characters.Minds.PersonFacts;
using static Housecat.Game.Characters.Anatomy.Knowledge.StateCategory;

namespace Housecat.Content.Characters.Granny;

/// <summary>What Granny can know beyond <see cref="PersonFacts"/>.</summary>
public static class GrannyFacts
{
    public static readonly FactBook Book = new(PersonFacts.Book);

    // The cat.
    public static readonly Fact CatWantsHug = Book.Add(StateCategory.Cat);
    public static readonly Fact CatInArms = Book.Add(StateCategory.Cat);
    public static readonly Fact CatContent = Book.Add(StateCategory.Cat);

    // What has happened.
    public static readonly Fact LostDentures = Book.Add(Events);
    public static readonly Fact GivenSomething = Book.Add(Events);
    public static readonly Fact WasSwiped = Book.Add(Events);

    // What she is doing.
    public static readonly Fact Seated = Book.Add(Blackboard);
    public static readonly Fact Engrossed = Book.Add(Blackboard);
    public static readonly Fact Asleep = Book.Add(Blackboard);
    public static readonly Fact Peering = Book.Add(Blackboard);
    public static readonly Fact Browsing = Book.Add(Blackboard);
    public static readonly Fact Sweeping = Book.Add(Blackboard);
    public static readonly Fact Phoning = Book.Add(Blackboard);

    // What she has done today.
    public static readonly Fact Watched = Book.Add(Blackboard);
    public static readonly Fact Peered = Book.Add(Blackboard);
    public static readonly Fact Browsed = Book.Add(Blackboard);
    public static readonly Fact Swept = Book.Add(Blackboard);
    public static readonly Fact Phoned = Book.Add(Blackboard);

    // Pauses that are over.
    public static readonly Fact ReadyToCuddle = Book.Add(Timers);

    // Conclusions.
    public static readonly Fact Cuddling = Book.Add(Combined);
    public static readonly Fact AtSofa = Book.Add(Combined);

    public static CombineData[] Conclusions =>
        [
            // Sitting down takes her off the spot in front of the sofa.
            AtSofa.WhenAny(Place.Is(HouseLocationPoints.AtTV), Seated),
            Furious.WhenAny(CatIsToBlame, CatClawsTooMuch),
            Cuddling.WhenAll(CatWantsHug, ReadyToCuddle),
            // After a chase the cat gets a few seconds in which noise alone does not start another.
            MindsCrash.WhenAll(HeardCrash, GotBreathBack),
            MindsMess.WhenAll(SawTooMuchLand, GotBreathBack),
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
            HandsFree.WhenAll(Calm, !Seated, !Sweeping, !Phoning, !Cuddling),
        ];
}
