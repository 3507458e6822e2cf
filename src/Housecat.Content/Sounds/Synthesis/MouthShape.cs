namespace Housecat.Content.Sounds.Synthesis;

/// <summary>A man's first three formants for one sound, in hertz, and how much of the voice gets out.</summary>
internal readonly record struct MouthShape(double First, double Second, double Third, double Openness)
{
    public static MouthShape Of(char letter) =>
        letter switch
        {
            'a' => new(750, 1200, 2500, 1),
            'e' => new(530, 1800, 2500, 0.95),
            'i' => new(320, 2200, 2950, 0.8),
            'o' => new(520, 880, 2450, 0.95),
            'u' => new(330, 800, 2300, 0.75),
            'r' => new(480, 1300, 1750, 0.85),
            'm' => new(230, 1050, 2200, 0.5),
            _ => throw new ArgumentOutOfRangeException(nameof(letter), letter, "No mouth shape has this letter."),
        };
}
