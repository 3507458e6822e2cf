/*
 * Builds the butcher's own fact book on top of PersonFacts.Book and states the rules that draw
 * conclusions from it. The plain facts fall into categories and hold what he wants, perceives,
 * does and has done. Conclusions then joins them with facts from PersonFacts into moods, and at
 * its end into HandsFree, which needs him calm and unoccupied.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Game.Characters.Anatomy.Knowledge;
using static Housecat.Content.Characters.Minds.PersonFacts;
using static Housecat.Game.Characters.Anatomy.Knowledge.StateCategory;

namespace Housecat.Content.Characters.Butcher;

/// <summary>What the butcher can know beyond <see cref="PersonFacts"/>.</summary>
public static class ButcherFacts
{
    /// <summary>
    /// Has to stay above the facts: static fields initialise in the order written, and each fact
    /// below calls Book.Add.
    /// </summary>
    public static readonly FactBook Book = new(PersonFacts.Book);

    // His appetite.
    public static readonly Fact Hungry = Book.Add(Common);
    public static readonly Fact FanciesASweet = Book.Add(Common);
    public static readonly Fact Drooling = Book.Add(Common);

    // The cat.
    public static readonly Fact CatInShop = Book.Add(StateCategory.Cat);
    public static readonly Fact CatPawsASweet = Book.Add(StateCategory.Cat);
    public static readonly Fact WasSwiped = Book.Add(Events);

    // What he is doing.
    public static readonly Fact Sharpening = Book.Add(Blackboard);
    public static readonly Fact Wiping = Book.Add(Blackboard);
    public static readonly Fact Studying = Book.Add(Blackboard);
    public static readonly Fact Eating = Book.Add(Blackboard);

    public static readonly Fact Throwing = Book.Add(Common);

    // What he has done today.
    public static readonly Fact Sharpened = Book.Add(Blackboard);
    public static readonly Fact Wiped = Book.Add(Blackboard);
    public static readonly Fact Studied = Book.Add(Blackboard);
    public static readonly Fact Eaten = Book.Add(Blackboard);

    // Conclusions.
    public static readonly Fact Tempted = Book.Add(Combined);
    public static readonly Fact Smitten = Book.Add(Combined);
    public static readonly Fact Working = Book.Add(Combined);

    /// <summary>
    /// A rule here stands below those in the list whose results it reads. For example,
    /// CatPawsASweet with FanciesASweet gives Tempted, which gives Smitten, which denies Calm and
    /// so HandsFree. Sharpening gives Working, which denies HandsFree but leaves him Calm.
    /// </summary>
    public static CombineData[] Conclusions =>
        [
            Tempted.WhenAll(CatPawsASweet, FanciesASweet),
            // He goes on staring after the cat has let go.
            Smitten.WhenAny(Tempted, Drooling),
            Working.WhenAny(Sharpening, Wiping, Studying),
            // A throw empties his hand before he has finished shouting.
            Furious.WhenAny(CatIsToBlame, CatClawsTooMuch, Throwing),
            MindsCrash.WhenAll(HeardCrash, CatInShop, GotBreathBack),
            MindsMess.WhenAll(SawTooMuchLand, CatInShop, GotBreathBack),
            Calm.WhenAll(!Fallen, !WasKnockedOver, !Furious, !Smitten, !Poisoned, !WasSick, !MindsCrash, !MindsMess),
            HandsFree.WhenAll(Calm, !Working, !Eating),
        ];
}
