using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Content.Characters.People.Faces;

/// <summary>How the features of a face are set. The defaults are a kindly face at rest.</summary>
internal sealed record Expression
{
    /// <summary>How high the lids' edges stand over the middle of the eye, in degrees round the eyeball.</summary>
    public float UpperLid { get; init; } = 44;
    public float LowerLid { get; init; } = -60;

    /// <summary>Lowers the inner ends of the brows and lids; negative raises them.</summary>
    public float Frown { get; init; }

    /// <summary>In head sizes.</summary>
    public float BrowLift { get; init; }

    /// <summary>Multiplies its size.</summary>
    public float Pupil { get; init; } = 1;

    public float Smile { get; init; } = 0.7f;

    /// <summary>How far the lips part without the jaw, in head sizes.</summary>
    public float Gape { get; init; }

    public float MouthWidth { get; init; } = 1;

    /// <summary>1 in their place behind the lips, 0 drawn back into the gums.</summary>
    public float Teeth { get; init; } = 1;
    public float LowerTeeth { get; init; } = 0.55f;

    /// <summary>How far they stand out, in head sizes.</summary>
    public float Cheeks { get; init; } = 0.045f;

    public LidPose Lids => new(UpperLid, LowerLid, 27 * Frown);
}
