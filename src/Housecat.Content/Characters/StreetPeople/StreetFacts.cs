/*
 * Extends the common person facts with the ones a passer-by's mind needs: the cat's doings, what
 * the person is doing, what is done this round, and a conclusion. Each is registered in Book under
 * a category as the class initialises. A mind built on Book, as in TeamanActor, can then use them
 * in sensors, conditions and effects.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Game.Characters.Anatomy.Knowledge;
using static Housecat.Game.Characters.Anatomy.Knowledge.StateCategory;

namespace Housecat.Content.Characters.StreetPeople;

/// <summary>What the passers-by can know beyond <see cref="PersonFacts"/>.</summary>
public static class StreetFacts
{
    /// <summary>
    /// Must stay above the facts: static fields are set from top to bottom, so an Add placed
    /// earlier would meet a null Book.
    /// </summary>
    public static readonly FactBook Book = new(PersonFacts.Book);

    // The cat.
    public static readonly Fact CatNearby = Book.Add(StateCategory.Cat);
    public static readonly Fact CatClaws = Book.Add(StateCategory.Cat);

    // What they are doing.
    public static readonly Fact MaySleep = Book.Add(Blackboard);
    public static readonly Fact Idling = Book.Add(Blackboard);
    public static readonly Fact Smoking = Book.Add(Blackboard);
    public static readonly Fact Tapping = Book.Add(Blackboard);
    public static readonly Fact Looking = Book.Add(Blackboard);
    public static readonly Fact Posing = Book.Add(Blackboard);
    public static readonly Fact Sipping = Book.Add(Blackboard);

    // What they have done this round.
    public static readonly Fact Idled = Book.Add(Blackboard);
    public static readonly Fact Smoked = Book.Add(Blackboard);
    public static readonly Fact Tapped = Book.Add(Blackboard);
    public static readonly Fact Looked = Book.Add(Blackboard);
    public static readonly Fact Posed = Book.Add(Blackboard);
    public static readonly Fact Sipped = Book.Add(Blackboard);

    // Conclusions.
    public static readonly Fact Charmed = Book.Add(Combined);
}
