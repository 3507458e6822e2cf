using Housecat.Content.Characters.Minds;
using Housecat.Game.Characters.Anatomy.Knowledge;
using static Housecat.Content.Characters.Minds.PersonFacts;
using static Housecat.Game.Characters.Anatomy.Knowledge.StateCategory;

namespace Housecat.Content.Characters.Mechanic;

/// <summary>What the mechanic can know beyond <see cref="PersonFacts"/>. His can is a wrench.</summary>
public static class MechanicFacts
{
    public static readonly FactBook Book = new(PersonFacts.Book);

    // His body.
    public static readonly Fact Throwing = Book.Add(Common);
    public static readonly Fact Thirsty = Book.Add(Common);
    public static readonly Fact InGarage = Book.Add(Common);
    public static readonly Fact RollersUp = Book.Add(Common);
    public static readonly Fact CarWrecked = Book.Add(Common);

    // The cat.
    public static readonly Fact CatNearby = Book.Add(StateCategory.Cat);

    // What has happened.
    public static readonly Fact WasSwiped = Book.Add(Events);
    public static readonly Fact WasPooped = Book.Add(Events);
    public static readonly Fact CarSawn = Book.Add(Events);
    public static readonly Fact CarMended = Book.Add(Events);
    public static readonly Fact CarJustWrecked = Book.Add(Events);

    // What he is doing.
    public static readonly Fact Inspecting = Book.Add(Blackboard);
    public static readonly Fact Admiring = Book.Add(Blackboard);
    public static readonly Fact Rummaging = Book.Add(Blackboard);
    public static readonly Fact Hammering = Book.Add(Blackboard);
    public static readonly Fact Seated = Book.Add(Blackboard);

    // What he has done today.
    public static readonly Fact Inspected = Book.Add(Blackboard);
    public static readonly Fact Admired = Book.Add(Blackboard);
    public static readonly Fact Rummaged = Book.Add(Blackboard);
    public static readonly Fact Hammered = Book.Add(Blackboard);
    public static readonly Fact Watched = Book.Add(Blackboard);

    // Conclusions.
    public static readonly Fact GarageOpen = Book.Add(Combined);
    public static readonly Fact WorkshopOpen = Book.Add(Combined);
    public static readonly Fact ByStool = Book.Add(Combined);
    public static readonly Fact Busy = Book.Add(Combined);
    public static readonly Fact MindsWreck = Book.Add(Combined);

    public static CombineData[] Conclusions =>
        [
            GarageOpen.WhenAny(InGarage, RollersUp),
            WorkshopOpen.WhenAny(!InGarage, RollersUp),
            // Sitting down takes him off the spot in front of the stool.
            ByStool.WhenAny(Place.Is(MechanicSpot.AtStool), Seated),
            Busy.WhenAny(Inspecting, Admiring, Rummaging, Hammering, Seated),
            // The wrench leaves his hand well before he has finished shouting.
            Furious.WhenAny(CatIsToBlame, CatClawsTooMuch, Throwing),
            // After a throw the cat gets a few seconds in which noise alone does not bring another.
            MindsCrash.WhenAll(HeardCrash, CatNearby, GotBreathBack),
            // The car's crash makes a mess of its own.
            MindsMess.WhenAll(SawTooMuchLand, GotBreathBack, !CarWrecked),
            MindsWreck.WhenAll(CarJustWrecked, GarageOpen),
            Calm.WhenAll(
                !Fallen,
                !WasKnockedOver,
                !Furious,
                !WasPooped,
                !CarMended,
                !MindsWreck,
                !MindsCrash,
                !MindsMess
            ),
        ];
}
