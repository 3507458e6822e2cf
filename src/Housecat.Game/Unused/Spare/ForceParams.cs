namespace Housecat.Game.Unused.Spare;

/// <summary>One spring and damper.</summary>
public sealed record ForceParams
{
    public float Spring { get; set; } = 1000f;

    public float Damper { get; set; } = 50f;

    /// <summary>The largest magnitude of the result.</summary>
    public float ForceLimit { get; set; } = float.PositiveInfinity;

    public EnableAxes EnableAxes { get; set; } = new();
}
