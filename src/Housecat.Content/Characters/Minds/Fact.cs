using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Content.Characters.Minds;

/// <summary>
/// A named state key. In a table, <c>Seated</c> asks for it to be true and <c>!Seated</c> to be false.
/// </summary>
public readonly record struct Fact(int Key)
{
    public static implicit operator int(Fact fact) => fact.Key;

    public static implicit operator ActorState(Fact fact) => new(fact.Key, true);

    public static ActorState operator !(Fact fact) => new(fact.Key, false);

    public ActorState Is<T>(T value)
        where T : struct, Enum => new(Key, ActorUtilities.ToInt(value));

    public CombineData WhenAll(params ActorState[] states) => new(Key, CombineRule.IfAll, states);

    public CombineData WhenAny(params ActorState[] states) => new(Key, CombineRule.IfAny, states);
}
