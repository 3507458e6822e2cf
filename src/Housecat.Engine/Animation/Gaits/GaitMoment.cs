using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Animation.Gaits;

/// <summary>One moment of a gait's cycle.</summary>
/// <param name="Phase">0 to 1.</param>
public readonly record struct GaitMoment(Gait Gait, float Phase)
{
    public bool IsPlanted(LimbGoal foot) => Swing((int)foot) == 0;

    /// <summary>A cosine over the cycle that is 1 in the middle of the foot's stance.</summary>
    public float Wave(LimbGoal foot, float cycles = 1, float lag = 0) =>
        MathF.Cos(((Phase - Gait.Footfalls[(int)foot]) * cycles - lag) * MathF.Tau);

    /// <summary>How far a leg is through the air, 0 to 1; 0 on the ground.</summary>
    internal float Swing(int leg) => Scalar.InverseLerp(Gait.Stance, 1, SinceLanding(leg));

    internal float SinceLanding(int leg) => Scalar.Repeat(Phase - Gait.Footfalls[leg] + Gait.Stance / 2, 1);
}
