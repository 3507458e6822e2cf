namespace Housecat.Game.Interaction.Matching;

/// <summary>The world axes along which a drive acts.</summary>
public sealed record EnableAxes(bool X = true, bool Y = true, bool Z = true)
{
    public bool One => X || Y || Z;
}

/// <summary>One spring and damper.</summary>
public sealed record ForceParams
{
    public float Spring { get; set; } = 1000f;

    public float Damper { get; set; } = 50f;

    /// <summary>The largest magnitude of the result.</summary>
    public float ForceLimit { get; set; } = float.PositiveInfinity;

    public EnableAxes EnableAxes { get; set; } = new();
}
