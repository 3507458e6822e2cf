namespace Housecat.Content.Characters.People.Faces;

/// <summary>The blend shapes that every person's face has.</summary>
public static class FaceShapes
{
    public const string Blink = nameof(Blink);
    public const string Angry = nameof(Angry);
    public const string Happy = nameof(Happy);
    public const string Sad = nameof(Sad);
    public const string Puffed = nameof(Puffed);
    public const string Toothless = nameof(Toothless);

    internal static IEnumerable<(string Name, Expression Expression)> All =>
        [
            (Blink, new() { Lids = 1 }),
            (
                Angry,
                new()
                {
                    Lids = 0.3f,
                    Frown = 1,
                    BrowLift = -0.03f,
                    Smile = -1.2f,
                    Gape = 0.5f,
                }
            ),
            (
                Happy,
                new()
                {
                    Lids = 0.1f,
                    Frown = -0.25f,
                    BrowLift = 0.035f,
                    Smile = 1.5f,
                    Gape = 0.7f,
                    MouthWidth = 1.2f,
                    Cheeks = 1.12f,
                }
            ),
            (
                Sad,
                new()
                {
                    Lids = 0.3f,
                    Frown = -1,
                    BrowLift = 0.01f,
                    Smile = -1,
                    MouthWidth = 0.85f,
                }
            ),
            (
                Puffed,
                new()
                {
                    BrowLift = 0.04f,
                    Smile = 0,
                    MouthWidth = 0.6f,
                    Cheeks = 1.45f,
                }
            ),
            (
                Toothless,
                new()
                {
                    Smile = 0,
                    Gape = 0.3f,
                    MouthWidth = 0.62f,
                    Cheeks = 0.8f,
                }
            ),
        ];
}
