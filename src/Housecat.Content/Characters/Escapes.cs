namespace Housecat.Content.Characters;

/// <summary>What would have helped against whoever got the cat, by the name that the player is told.</summary>
internal static class Escapes
{
    public static IReadOnlyDictionary<string, string> Advice { get; } =
        new Dictionary<string, string>
        {
            ["Granny"] = "Stairs and shelf tops are out of her reach.",
            ["The mechanic's spanner"] = "Run straight on, and he'll miss.",
            ["The butcher's salami"] = "Run straight on, and he'll miss.",
            ["The dog"] = "His chain ends where the grass begins.",
            ["A bee"] = "They'd much rather have a sticky dog.",
        };
}
