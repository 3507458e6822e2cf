namespace Housecat.Content.Characters.People.Faces;

/// <summary>How the features of a face are set. The defaults are a kindly face at rest.</summary>
internal sealed record Expression
{
    /// <summary>0 is open and 1 shut.</summary>
    public float Lids { get; init; }

    /// <summary>Lowers the inner ends of the brows and lids; negative raises them.</summary>
    public float Frown { get; init; }

    /// <summary>In head sizes.</summary>
    public float BrowLift { get; init; }

    public float Smile { get; init; } = 0.6f;

    /// <summary>How far the lips part without the jaw.</summary>
    public float Gape { get; init; }

    public float MouthWidth { get; init; } = 1;

    public float Cheeks { get; init; } = 1;
}
