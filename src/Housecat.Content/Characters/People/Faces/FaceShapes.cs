/*
 * Each look here is a full set of feature settings, and its name becomes the name of a blend
 * shape. HumanFace.ToMesh builds the whole head once from AtRest as the base mesh, then once more
 * for each entry of All. ToStillMesh uses AtRest alone. Renaming a constant also renames its shape
 * in the mesh.
 */
namespace Housecat.Content.Characters.People.Faces;

/// <summary>The blend shapes that every person's face has.</summary>
public static class FaceShapes
{
    public const string Blink = nameof(Blink);
    public const string Angry = nameof(Angry);
    public const string Happy = nameof(Happy);
    public const string Sad = nameof(Sad);
    public const string Startled = nameof(Startled);
    public const string Puffed = nameof(Puffed);

    /// <summary>The lips that have no teeth behind them.</summary>
    public const string Toothless = nameof(Toothless);

    /// <summary>The teeth themselves are gone.</summary>
    public const string Gums = nameof(Gums);

    /// <summary>
    /// All Expression defaults, so changing a default there moves this base and each look that
    /// leaves that property unset.
    /// </summary>
    internal static Expression AtRest { get; } = new();

    /// <summary>
    /// The lower lid bulges 0.09 half turns, about 16 degrees, at its middle, so -52 lifts its edge
    /// to about -36, just past the upper lid's -38, and no gap is left.
    /// </summary>
    internal static Expression Shut { get; } =
        new()
        {
            UpperLid = -38,
            LowerLid = -52,
            BrowLift = -0.008f,
        };

    /// <summary>
    /// Omitted properties keep their resting values, not zero: Sad still has LowerLid -60. Frown
    /// tilts the brows: Angry's 1 lowers the inner ends by 0.075 head sizes, Sad's -1 raises them
    /// as much.
    /// </summary>
    internal static (string Name, Expression Look)[] Moods { get; } =
    [
        (
            Angry,
            new()
            {
                UpperLid = 17,
                LowerLid = -44,
                Frown = 1,
                BrowLift = -0.035f,
                Pupil = 0.6f,
                Smile = -1.1f,
                Gape = 0.075f,
                MouthWidth = 1.05f,
                LowerTeeth = 1,
                Cheeks = 0.03f,
            }
        ),
        (
            Happy,
            new()
            {
                UpperLid = 41,
                LowerLid = -44,
                Frown = -0.3f,
                BrowLift = 0.035f,
                Pupil = 1.4f,
                Smile = 1.5f,
                Gape = 0.075f,
                MouthWidth = 1.22f,
                Cheeks = 0.075f,
            }
        ),
        (
            Sad,
            new()
            {
                UpperLid = 26,
                Frown = -1,
                BrowLift = 0.015f,
                Pupil = 1.2f,
                Smile = -0.9f,
                MouthWidth = 0.8f,
                Cheeks = 0.03f,
            }
        ),
        (
            Startled,
            new()
            {
                UpperLid = 72,
                LowerLid = -80,
                BrowLift = 0.1f,
                Pupil = 0.42f,
                Smile = 0,
                Gape = 0.13f,
                MouthWidth = 0.48f,
                Teeth = 0,
                Cheeks = 0.01f,
            }
        ),
        (
            Puffed,
            new()
            {
                BrowLift = 0.04f,
                Smile = 0,
                MouthWidth = 0.55f,
                Cheeks = 0.14f,
            }
        ),
        (
            Toothless,
            new()
            {
                Smile = -0.3f,
                Gape = 0.035f,
                MouthWidth = 0.7f,
                Cheeks = -0.03f,
            }
        ),
        (Gums, new() { Teeth = 0 }),
    ];

    /// <summary>
    /// Must stay below Shut and Moods: static initialisers run in textual order, and both would
    /// still be null above them.
    /// </summary>
    internal static (string Name, Expression Look)[] All { get; } = [(Blink, Shut), .. Moods];
}
