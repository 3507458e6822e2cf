namespace Housecat.Engine.Animation.Rigs;

/// <summary>The order in which solvers correct a pose.</summary>
internal enum SolverStage
{
    /// <summary>Before the late hooks, which therefore see the result. All the others run after them.</summary>
    WithClips,
    Feet,
    Body,
    Chains,
    Obstacles,
    Head,
    Ragdoll,
    Attachments,
}
