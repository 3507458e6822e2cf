namespace Housecat.Content.Characters.Cat.Paws;

/// <summary>The left or the right foreleg, and the names of its bones.</summary>
/// <param name="Outwards">The sign of X on its side of the view.</param>
internal sealed record PawSide(string Name, float Outwards)
{
    public static PawSide Left { get; } = new("Left", -1);

    public static PawSide Right { get; } = new("Right", 1);

    /// <summary>It lies at the wrist and carries the whole leg, so poses say where the wrist is.</summary>
    public string Leg => $"{Name}Foreleg";

    public string Paw => $"{Name}Paw";

    public string Toe(int index) => $"{Name}Toe{index}";

    public string Claw(int index) => $"{Name}Claw{index}";
}
