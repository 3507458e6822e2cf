using Housecat.Game.Characters.Anatomy.Knowledge;
using static Housecat.Game.Characters.Anatomy.Knowledge.StateCategory;

namespace Housecat.Content.Characters.Minds;

/// <summary>What anyone can know who keeps an eye on the cat and may lose their temper with it.</summary>
public static class PersonFacts
{
    public static readonly FactBook Book = new();

    // The body.
    public static readonly Fact Place = Book.Add(Common, StateFieldType.Location);
    public static readonly Fact Fallen = Book.Add(Common);

    /// <summary>Reported by what is in the hand to punish it with: see <c>CharacterAction.BlameTheCat</c>.</summary>
    public static readonly Fact CatIsToBlame = Book.Add(Common);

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
    public static readonly Fact Poisoned = Book.Add(Events);

    // What the person is doing, or has done.
    public static readonly Fact Waving = Book.Add(Blackboard);
    public static readonly Fact WasSick = Book.Add(Blackboard);

    // Pauses that are over.
    public static readonly Fact GotBreathBack = Book.Add(Timers);
    public static readonly Fact ReadyToGreet = Book.Add(Timers);

    // Conclusions, which each person draws by rules of their own.
    public static readonly Fact Furious = Book.Add(Combined);
    public static readonly Fact MindsCrash = Book.Add(Combined);
    public static readonly Fact MindsMess = Book.Add(Combined);
    public static readonly Fact Calm = Book.Add(Combined);
    public static readonly Fact HandsFree = Book.Add(Combined);
}
