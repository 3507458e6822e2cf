/*
 * Declares the facts that the rows of DogDay test and change, all entered in one book and sorted
 * by category. Most are plain facts; the five under Combined get their values from the rules in
 * Conclusions. Some of those rules read other conclusions, so one event can travel: Splashed makes
 * Soaked true, and that makes Calm false.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Game.Characters.Anatomy.Knowledge;
using static Housecat.Game.Characters.Anatomy.Knowledge.StateCategory;

namespace Housecat.Content.Characters.Dog;

/// <summary>Everything that the dog can know.</summary>
public static class DogFacts
{
    /// <summary>
    /// Must stay above the facts: static fields are initialised in the order of the text, and each
    /// fact calls Book.Add.
    /// </summary>
    public static readonly FactBook Book = new();

    // Its body.
    public static readonly Fact Place = Book.Add(Common, StateFieldType.Location);
    public static readonly Fact Fallen = Book.Add(Common);
    public static readonly Fact OutToBite = Book.Add(Common);
    public static readonly Fact Shaking = Book.Add(Common);

    // The cat.
    public static readonly Fact CatSeen = Book.Add(StateCategory.Cat);
    public static readonly Fact CatHasSomething = Book.Add(StateCategory.Cat);

    // What has happened.
    public static readonly Fact WasHit = Book.Add(Events);
    public static readonly Fact WasKnockedOver = Book.Add(Events);
    public static readonly Fact Splashed = Book.Add(Events);
    public static readonly Fact Stung = Book.Add(Events);

    // What it is doing.
    public static readonly Fact Sitting = Book.Add(Blackboard);
    public static readonly Fact Napping = Book.Add(Blackboard);
    public static readonly Fact FastAsleep = Book.Add(Blackboard);
    public static readonly Fact Sniffing = Book.Add(Blackboard);
    public static readonly Fact Panting = Book.Add(Blackboard);
    public static readonly Fact Begging = Book.Add(Blackboard);

    // What it has done on this round.
    public static readonly Fact KeptWatch = Book.Add(Blackboard);
    public static readonly Fact Napped = Book.Add(Blackboard);
    public static readonly Fact Sniffed = Book.Add(Blackboard);
    public static readonly Fact Panted = Book.Add(Blackboard);

    /// <summary>
    /// While this is false, MindsCat is false too, so the mere sight of the cat leaves the dog
    /// calm.
    /// </summary>
    public static readonly Fact CooledOff = Book.Add(Timers);

    // Conclusions.
    public static readonly Fact OnItsFeet = Book.Add(Combined);
    public static readonly Fact Soaked = Book.Add(Combined);
    public static readonly Fact Curious = Book.Add(Combined);
    public static readonly Fact MindsCat = Book.Add(Combined);
    /// <summary>
    /// Sitting and napping do not break it, which is why "Leap up" and "Start awake" in DogDay test
    /// for !Calm besides the posture.
    /// </summary>
    public static readonly Fact Calm = Book.Add(Combined);

    /// <summary>
    /// A fact that upsets the dog has to appear under Calm, or the routines carry on beside the
    /// reaction. If the cat has something while the dog sits, Curious is true and Calm false, but
    /// OnItsFeet is false as well, so the dog leaps up before it begs.
    /// </summary>
    public static CombineData[] Conclusions =>
        [
            OnItsFeet.WhenAll(!Fallen, !Sitting, !Napping),
            // A shake runs to its end, however short the splash was.
            Soaked.WhenAny(Splashed, Shaking),
            // A quiet cat can steal past while it naps.
            Curious.WhenAll(CatHasSomething, !Napping),
            MindsCat.WhenAll(CatSeen, CooledOff, !Napping),
            Calm.WhenAll(!Fallen, !WasKnockedOver, !Stung, !Soaked, !OutToBite, !WasHit, !Curious, !MindsCat),
        ];
}
