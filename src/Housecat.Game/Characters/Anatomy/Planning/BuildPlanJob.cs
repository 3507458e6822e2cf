/*
 * Searches forward from the current state for actions that lead to the goals. Execute pops the
 * best open node, and Expand adds a child for each applicable action until the goals hold, nothing
 * is open or the limit is reached. BuildPlanFrom then follows parent indices back to the root. If
 * the goals were never met, the node that meets most of them is used; without goals, every node
 * made is listed. Results and buffers last only until the next Execute.
 */
using System.Runtime.InteropServices;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Toolkit.Collections;

namespace Housecat.Game.Characters.Anatomy.Planning;

/// <summary>
/// The search for a plan. It dives along the highest priorities, not the cheapest way, and stops at a node limit.
/// Its buffers are reused, so a search allocates nothing.
/// </summary>
public sealed class BuildPlanJob(ActionData[] actions, bool noGoalMode)
{
    private const int UndoneEffectScore = 50;
    private const int GoalEffectScore = 100;

    /// <summary>
    /// One below a power of two: 5 actions give 25, rounded up to 32, so 31 nodes, the root
    /// included.
    /// </summary>
    private readonly int _nodeLimit =
        (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(actions.Length * actions.Length, 2)) - 1;
    /// <summary>
    /// Hashes of the nodes already expanded. It stops actions that undo each other from being
    /// followed round in circles.
    /// </summary>
    private readonly HashSet<ulong> _closedSet = [];
    /// <summary>
    /// A node's NodeIndex is its position here, which is how parents are found.
    /// </summary>
    private readonly List<WorldStateNode> _allNodes = [];
    private readonly StateMapsPool _hashMapsPool = new(actions.Length);
    private readonly List<int> _resultPlan = [];
    private MinMaxHeap<WorldStateNode> _openSet = new(actions.Length * actions.Length);

    /// <summary>Action indices, last step first. An action may appear more than once.</summary>
    public ReadOnlySpan<int> ResultPlan => CollectionsMarshal.AsSpan(_resultPlan);

    /// <summary>Of the last plan built. A search that builds none leaves it alone.</summary>
    public ulong PlanHash { get; set; }

    public PlannerStatus Execute(StateMap initialState, StateMap goal)
    {
        Restart(initialState);
        var isWithinLimit = true;
        while (isWithinLimit && _openSet.Count > 0)
        {
            var node = _openSet.PopObjMax();
            // Tested when a node is popped, not when it is made, so a better-ranked open node goes
            // first. Without goals nothing ends the search early.
            if (!noGoalMode && node.State.Holds(goal.Entries))
            {
                BuildPlanFrom(node);
                return PlannerStatus.BuiltFullPlan;
            }

            if (_closedSet.Add(node.CalculateHashCode()))
                isWithinLimit = Expand(node, goal);
        }

        if (noGoalMode)
            ListEveryActionReached();
        else
            BuildPartialPlan(goal);

        // The limit is reported first, even if a plan was built. A search without goals that ran
        // to its end counts as partial.
        return !isWithinLimit ? PlannerStatus.FailedWithEndlessCycle
            : _resultPlan.Count == 0 ? PlannerStatus.PlanningFailed
            : PlannerStatus.BuiltPartialPlan;
    }

    private static int Heuristic(in ActionData action, StateMap newState, StateMap goal)
    {
        var score = 0;
        foreach (var effect in action.Effects)
            score +=
                (newState.Contains(effect) ? 0 : UndoneEffectScore) + (goal.Contains(effect) ? GoalEffectScore : 0);
        return score;
    }

    private void Restart(StateMap initialState)
    {
        // The maps of the last search are about to be reused, so its nodes must go as well.
        _hashMapsPool.ReturnAll();
        _allNodes.Clear();
        _openSet.Clear();
        _closedSet.Clear();
        _resultPlan.Clear();
        _allNodes.Add(new WorldStateNode(0, initialState));
        _openSet.PushObjMax(_allNodes[0], 0f);
    }

    /// <summary>False when the node limit was reached.</summary>
    private bool Expand(in WorldStateNode node, StateMap goal)
    {
        foreach (var action in actions)
        {
            if (!action.IsApplicable(node.State))
                continue;
            // Checked only once an action applies, so a full list with nothing left to add is no
            // failure.
            if (_allNodes.Count >= _nodeLimit)
                return false;

            var state = _hashMapsPool.GetNextHashMap();
            action.Apply(node.State, state);
            // Priorities add up along the way: 2000 after 1000 makes 3000. The index is the
            // current count, so the child must be added before another is made.
            var child = new WorldStateNode(
                _allNodes.Count,
                state,
                node.Priority + action.Priority,
                Heuristic(action, state, goal),
                action.Index,
                node.NodeIndex
            );
            _openSet.PushObjMax(child, child.TotalCost);
            _allNodes.Add(child);
        }
        return true;
    }

    private void ListEveryActionReached()
    {
        // Stops before 0 because the root has no action. Newest first matches the last-step-first
        // order of ResultPlan.
        for (var i = _allNodes.Count - 1; i > 0; i--)
            _resultPlan.Add(_allNodes[i].ActionIndex);
        PlanHash = ActorsHashUtils.ComputeArrayFNVHash(ResultPlan);
    }

    private void BuildPartialPlan(StateMap goal)
    {
        // Only a higher count replaces the best, so the earliest node wins a tie. If nodes 0, 4
        // and 7 meet 1, 2 and 2 goals, node 4 is taken. When the root is best, the plan stays
        // empty.
        var (best, mostMet) = (0, 0);
        foreach (var node in _allNodes)
            if (node.State.CountHolding(goal.Entries) is var met && met > mostMet)
                (best, mostMet) = (node.NodeIndex, met);

        if (mostMet > 0)
            BuildPlanFrom(_allNodes[best]);
    }

    private void BuildPlanFrom(WorldStateNode node)
    {
        for (; node.ParentIndex != WorldStateNode.None; node = _allNodes[node.ParentIndex])
            _resultPlan.Add(node.ActionIndex);
        PlanHash = ActorsHashUtils.ComputeArrayFNVHash(ResultPlan);
    }
}
