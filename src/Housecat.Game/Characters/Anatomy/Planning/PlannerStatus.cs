namespace Housecat.Game.Characters.Anatomy.Planning;

/// <summary>How the last request for a plan went.</summary>
public enum PlannerStatus
{
    Unknown,
    PlanningFailed,
    BuiltPartialPlan,
    BuiltFullPlan,
    PlanCompleted,

    /// <summary>The search stopped at its node limit. It may still have given a partial plan.</summary>
    FailedWithEndlessCycle,
}
