/*
 * Fills the dog's mind with rows that pair an action with the facts it needs and the facts that
 * should hold afterwards. Glances go in as reflexes; the rest belongs to one round, made of urgent
 * reactions and four ranked routines. The facts link the rows: an outcome such as OutToBite is
 * what another row waits for, and DogFacts combines the simple facts into Calm, which every
 * routine needs in order to begin. Getting up from a sit or a nap does not need Calm, so a
 * disturbed dog can still reach its feet.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Characters.Dog.Glances;
using Housecat.Game.Characters.Dog.Splashes;
using Housecat.Game.Characters.People.Investigating;
using Housecat.Game.Characters.People.Recoveries;
using static Housecat.Content.Characters.Dog.DogActions;
using static Housecat.Content.Characters.Dog.DogFacts;
using static Housecat.Content.Characters.Dog.DogSpot;
using static Housecat.Content.Characters.Minds.ActionTable;
using static Housecat.Game.Characters.Anatomy.Actions.ActionsTaskGroups;

namespace Housecat.Content.Characters.Dog;

/// <summary>
/// What the dog does: it keeps watch, then sniffs, pants and naps in an order that changes, unless the cat has other
/// ideas.
/// </summary>
internal static class DogDay
{
    /// <summary>
    /// Most reactions need OnItsFeet, so one that strikes a resting dog takes several rows. A hit
    /// during a nap makes Calm false, "Start awake" ends the nap, "Take offence" then matches and
    /// sets OutToBite, and "Chase" clears that and restores Calm. A dog both stung and knocked over
    /// matches "Wince" and "Flee" alike; "Wince" stands higher and clears only the fall, which
    /// leaves the sting for "Flee".
    /// </summary>
    public static void AddTo(Mind mind, DogActions does)
    {
        // Glances come first, so that one which is dropped lets go of the head before a reaction takes it.
        // csharpier-ignore
        mind.Reflexes("Glances")
            .Urgent(    "Eye the cat", new DogLookAtCatSideAction(), when: [CatSeen, OnItsFeet, !OutToBite, !Begging, !Soaked, !Stung], then: [])
            .LastResort("Look ahead",  new DogStubSideAction(),      when: [],                                                          then: []);

        // The first four facts are the marks that the routines leave. Every routine begins only
        // while its own mark is false, and no row below clears one, so a new round depends on
        // their being cleared elsewhere.
        var day = mind.Round("Day", KeptWatch, Sniffed, Panted, Napped, Calm, OnItsFeet);
        // Held in a variable because the sensor must watch the very action that the "Shake" row
        // runs.
        var shake = does.Shake();
        // Shaking feeds Soaked, which the "Shake" row needs and Calm forbids. Without this sensor
        // Soaked would end with Splashed, and the row would lose its condition halfway through the
        // shake.
        mind.Sense(new RunningActionSensor { _state = Shaking, _action = shake });

        // csharpier-ignore
        day
            .Urgent("Lie there",           new WaitForStandUpAction(),          when: [Fallen],                            then: [!Fallen, OnItsFeet, Calm])
            .Urgent("Leap up",             StandUp(isCross: true),              when: [!Calm, Sitting],                    then: [!Sitting, OnItsFeet])
            .Urgent("Start awake",         WakeUp(isCross: true),               when: [!Calm, Napping],                    then: [!Napping, OnItsFeet])
            .Urgent("Wince",               new ObserveAfterFallButBessAction(), when: [OnItsFeet, Stung, WasKnockedOver],  then: [!WasKnockedOver])
            .Urgent("Flee",                does.Flee(),                         when: [OnItsFeet, Stung],                  then: [!Stung, Calm])
            .Urgent("Shake",               shake,                               when: [OnItsFeet, Soaked],                 then: [!Soaked, OutToBite])
            .Urgent("Chase",               does.Chase(),                        when: [OnItsFeet, OutToBite],              then: [!OutToBite, Calm])
            .Urgent("Look for who did it", new ObserveFallAttention(),          when: [OnItsFeet, WasKnockedOver],         then: [!WasKnockedOver, Calm])
            .Urgent("Take offence",        Glare(seconds: 1.8f),                when: [OnItsFeet, WasHit],                 then: [!WasHit, OutToBite])
            .Urgent("Beg",                 does.Beg(),                          when: [OnItsFeet, Curious],                then: [!Curious, Calm])
            .Urgent("Glare",               Glare(seconds: 1.8f),                when: [OnItsFeet, MindsCat],               then: [!MindsCat, OutToBite]);

        // csharpier-ignore
        day
            .Ranks(first: Red, Green, Blue, Yellow)
            .Routine(Red,    "Walk to the lookout", WalkTo(AtLookout),       when: [Calm, !KeptWatch, OnItsFeet],                     then: [Place.Is(AtLookout)])
            .Routine(Red,    "Keep watch",          does.KeepWatch(),        when: [Calm, !KeptWatch, Place.Is(AtLookout)],           then: [KeptWatch, Sitting, !OnItsFeet])
            .Routine(Red,    "Stand up",            StandUp(isCross: false), when: [KeptWatch, Sitting],                              then: [!Sitting, OnItsFeet])
            .Routine(Green,  "Walk to the bone",    WalkTo(AtBone),          when: [Calm, !Sniffed, OnItsFeet],                       then: [Place.Is(AtBone)])
            .Routine(Green,  "Sniff",               Sniff(),                 when: [Calm, !Sniffed, Place.Is(AtBone)],                then: [Sniffed])
            .Routine(Blue,   "Walk to the bowl",    WalkTo(AtBowl),          when: [Calm, !Panted, OnItsFeet],                        then: [Place.Is(AtBowl)])
            .Routine(Blue,   "Pant",                Pant(),                  when: [Calm, !Panted, Place.Is(AtBowl)],                 then: [Panted])
            .Routine(Yellow, "Walk to the kennel",  WalkTo(AtKennel),        when: [Calm, !Napped, OnItsFeet],                        then: [Place.Is(AtKennel)])
            .Routine(Yellow, "Nap",                 does.Nap(),              when: [Calm, !Napped, Place.Is(AtKennel)],               then: [Napped, Napping, !OnItsFeet])
            .Routine(Yellow, "Wake up",             WakeUp(isCross: false),  when: [Napped, Napping],                                 then: [!Napping, OnItsFeet]);
    }
}
