/*
 * Runs one action set against the actor's shared world state. The constructor fixes priorities and
 * order, and gives the search a description of each action. From then on UpdateGoals fetches the
 * goals, CheckIfPlanDone marks the set done when they hold, and BuildPlan searches on some frames
 * and otherwise returns the plan it has. ResetPlan makes a finished set plan again.
 */
using Housecat.Engine;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Planning;

/// <summary>One action set of an actor: its actions, its goals (or none) and its current plan.</summary>
public sealed class ActorPlanner : IDisposable
{
    private readonly ActorAction[] _actions;
    private readonly ActorWorldStates _actorsWorldStates;
    private readonly IGoalsBuilder? _goalsBuilder;
    private readonly BuildPlanJob _search;
    private readonly List<ActorAction> _resultPlan;
    private Action<ActorPlanner>? _onPlanComplete;
    private StateMap _currentGoals = new();

    public ActorPlanner(
        string name,
        List<ActorAction> actions,
        ActorWorldStates worldStates,
        IGoalsBuilder? goalsBuilder,
        IReadOnlyDictionary<ActionsTaskGroups, int> groupPriorities,
        Action<ActorPlanner>? onPlanComplete
    )
    {
        Name = name;
        _actorsWorldStates = worldStates;
        _goalsBuilder = goalsBuilder;
        _onPlanComplete = onPlanComplete;
        goalsBuilder?.Initialize();

        // The group's priority replaces the action's own, which stays only if the group has none.
        // It has to be settled before the sort and before Describe copies it.
        foreach (var action in actions)
            action.Priority = groupPriorities.GetValueOrDefault(action.ActionsTaskGroup, action.Priority);
        // The search returns positions in this array, so its order must not change afterwards.
        // Equal priorities keep their given order.
        _actions = [.. actions.OrderByDescending(action => action.Priority)];
        _resultPlan = new(_actions.Length);
        _search = new([.. _actions.Select(Describe)], NoGoalMode);
    }

    public string Name { get; }

    /// <summary>Highest priority first.</summary>
    public ReadOnlySpan<ActorAction> Actions => _actions;

    public bool NoGoalMode => _goalsBuilder is null;

    public PlannerStatus Status { get; private set; }

    /// <summary>
    /// The goals have held since the last <see cref="ResetPlan"/>, so no more plans are searched for.
    /// </summary>
    public bool IsDone { get; set; }

    /// <summary>
    /// Tells whether the latest search gave a different plan. Frames without a search leave it as
    /// it was.
    /// </summary>
    public bool IsPlanChanged { get; set; }

    public bool IsActive { get; set; } = true;

    public static bool InState(ReadOnlySpan<ActorState> targetToTest, StateMap referencedState) =>
        referencedState.Holds(targetToTest);

    public static bool InState(StateMap targetToTest, StateMap referencedState) =>
        InState(targetToTest.Entries, referencedState);

    [Uncalled]
    public static StateMap CopyGoal(StateMap goal)
    {
        var copy = new StateMap();
        copy.CopyFrom(goal);
        return copy;
    }

    /// <summary>
    /// The same list is refilled by later searches and emptied by ResetPlan, so copy it to keep a
    /// plan.
    /// </summary>
    public IReadOnlyList<ActorAction> GetLatestPlan() => _resultPlan;

    [Uncalled]
    public StateMap GetLatestGoals() => _currentGoals;

    public void AddOnComplete(Action<ActorPlanner> handler) => _onPlanComplete += handler;

    public void InitializeActions()
    {
        foreach (var action in _actions)
            action.InitializeAction();
    }

    /// <summary>
    /// Without a builder the goals stay the empty map they began as.
    /// </summary>
    public void UpdateGoals() => _currentGoals = _goalsBuilder?.GetNextGoals() ?? _currentGoals;

    /// <summary>Tells the listeners every time it finds that the goals hold.</summary>
    public bool CheckIfPlanDone(StateMap environment)
    {
        if (!InState(_currentGoals, environment))
            return false;

        // Set before the listeners run, because one of them may call ResetPlan, as PlanReset does,
        // and that must have the last word.
        IsDone = true;
        _onPlanComplete?.Invoke(this);
        return true;
    }

    /// <summary>A search that finds nothing leaves the old plan in place.</summary>
    public IReadOnlyList<ActorAction> BuildPlan(int planRebuildFrequency)
    {
        if (IsDone)
            Status = PlannerStatus.PlanCompleted;
        else if (Runtime.Current.Time.FrameCount % Math.Max(1, planRebuildFrequency) == 0)
            Search();
        return _resultPlan;
    }

    public void ResetPlan()
    {
        IsDone = false;
        _resultPlan.Clear();
        // Forgetting the hash makes the next plan count as changed even if it has the same steps
        // as before.
        _search.PlanHash = 0;
    }

    public void Dispose() => _goalsBuilder?.Dispose();

    /// <summary>
    /// Copies the conditions, effects and priority, so later changes to the action don't reach the
    /// search.
    /// </summary>
    private static ActionData Describe(ActorAction action, int index) =>
        new(action.SceneObject.Name, [.. action.Preconditions], [.. action.Effects], index, action.Priority);

    private void Search()
    {
        // Read before Execute, which overwrites the hash when it builds a plan.
        var previousHash = _search.PlanHash;
        IsPlanChanged = false;
        Status = _search.Execute(_actorsWorldStates.WorldData, _currentGoals);
        var found = _search.ResultPlan;
        if (found.IsEmpty)
            return;

        _resultPlan.Clear();
        // The search lists the last step first, so this reads backwards, and a repeated action
        // keeps only its earliest place: 2, 0, 2, 1 becomes 1, 2, 0.
        for (var i = found.Length - 1; i >= 0; i--)
            if (!_resultPlan.Contains(_actions[found[i]]))
                _resultPlan.Add(_actions[found[i]]);
        IsPlanChanged = _search.PlanHash != previousHash;
    }
}
