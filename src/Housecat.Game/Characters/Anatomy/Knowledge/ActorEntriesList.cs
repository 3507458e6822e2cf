namespace Housecat.Game.Characters.Anatomy.Knowledge;

/// <summary>The names of categories, groups or locations, by number.</summary>
public sealed record ActorEntriesList(string[] elements)
{
    public bool CheckLength() => elements.Length < byte.MaxValue;

    public string GetElement(int i) => elements[i];
}
