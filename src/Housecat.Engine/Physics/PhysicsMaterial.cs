namespace Housecat.Engine.Physics;

/// <summary>How two materials' values make one. Where they disagree, the later of these holds.</summary>
public enum MaterialCombine
{
    Average,
    Minimum,
    Multiply,
    Maximum,
}

/// <summary>How a surface grips and bounces. Colliders share it, and an edit holds from the next step.</summary>
public sealed class PhysicsMaterial
{
    private static readonly PhysicsMaterial Plain = new();

    public float StaticFriction { get; set; } = 0.6f;

    public float DynamicFriction { get; set; } = 0.6f;

    /// <summary>The share of the speed of approach that is given back, 0 to 1.</summary>
    public float Bounciness { get; set; }

    public MaterialCombine FrictionCombine { get; set; }

    public MaterialCombine BounceCombine { get; set; }

    public PhysicsMaterial Clone() => (PhysicsMaterial)MemberwiseClone();

    internal static (float Resting, float Sliding) FrictionBetween(PhysicsMaterial? a, PhysicsMaterial? b)
    {
        (a, b) = (a ?? Plain, b ?? Plain);
        var rule = Stronger(a.FrictionCombine, b.FrictionCombine);
        var sliding = Combine(a.DynamicFriction, b.DynamicFriction, rule);
        return (MathF.Max(sliding, Combine(a.StaticFriction, b.StaticFriction, rule)), sliding);
    }

    internal static float BouncinessBetween(PhysicsMaterial? a, PhysicsMaterial? b)
    {
        (a, b) = (a ?? Plain, b ?? Plain);
        return MathF.Min(1f, Combine(a.Bounciness, b.Bounciness, Stronger(a.BounceCombine, b.BounceCombine)));
    }

    private static MaterialCombine Stronger(MaterialCombine a, MaterialCombine b) => a > b ? a : b;

    private static float Combine(float a, float b, MaterialCombine rule) =>
        MathF.Max(
            0f,
            rule switch
            {
                MaterialCombine.Minimum => MathF.Min(a, b),
                MaterialCombine.Multiply => a * b,
                MaterialCombine.Maximum => MathF.Max(a, b),
                _ => (a + b) * 0.5f,
            }
        );
}
