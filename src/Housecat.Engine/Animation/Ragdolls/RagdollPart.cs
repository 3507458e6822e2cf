namespace Housecat.Engine.Animation.Ragdolls;

/// <summary>The body that stands for one bone.</summary>
/// <param name="Centre">In the figure's space, at rest.</param>
/// <param name="Size">Of its box, or of the box round its capsule.</param>
/// <param name="Mass">Relative to the other parts.</param>
public sealed record RagdollPart(string Bone, Vector3 Centre, Vector3 Size, float Mass)
{
    /// <summary>Boxes don't roll, so they suit the trunk and the feet.</summary>
    public bool IsBox { get; init; }

    /// <summary>Degrees about X, as in a pose.</summary>
    public (float Min, float Max) Bend { get; init; } = (-20, 20);

    /// <summary>Degrees either way about Y.</summary>
    public float Turn { get; init; }

    /// <summary>Degrees either way about Z.</summary>
    public float Tilt { get; init; }
}
