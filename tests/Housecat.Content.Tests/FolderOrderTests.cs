using Housecat.Testing;

namespace Housecat.Content.Tests;

/// <summary>Each folder of Housecat.Content can be read after those before it.</summary>
public sealed class FolderOrderTests
{
    private static readonly FolderOrder Order = new(
        "Housecat.Content",
        "Tags",
        "Kit",
        "Sounds",
        "Clips",
        "Hud",
        "Props",
        "Characters",
        "Locations"
    );

    /// <summary>What is better left as it is: a class, the later folder that it uses, and why.</summary>
    private static readonly (string Class, string Folder, string Reason)[] Exceptions =
    [
        ("Hud/GameInterface", "Characters", "What is said of a knockout tells how to get away from each of them."),
        ("Props/Neighbours/Neighbours", "Characters", "The neighbours are cats."),
        ("Props/Parties/Parties", "Characters", "The guests are cats."),
    ];

    [Fact]
    public void No_folder_uses_a_later_one() =>
        Assert.Equal(Exceptions.Select(left => $"{left.Class} uses {left.Folder}").Order(), Order.FindBreaches());
}
