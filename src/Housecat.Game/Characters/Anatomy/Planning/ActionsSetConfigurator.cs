using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Anatomy.Planning;

/// <summary>Describes one action set, and makes its planner.</summary>
public sealed class ActionsSetConfigurator : Component
{
    public const int PriorityPerRank = 1000;

    /// <summary>Each of its children holds one action.</summary>
    internal Transform actionsRoot;

    /// <summary>Plans whatever is applicable, highest priority first, in place of working towards goals.</summary>
    internal bool noGoalMode;
    internal IGoalsBuilder? goalsBuilder;

    /// <summary>To outrank shuffled groups, a fixed group needs a priority above their number.</summary>
    internal ActionsWeightGroup[] weightGroups = [];

    /// <summary>Called on every step on which the goals hold.</summary>
    internal Action<ActorPlanner>? onPlanComplete;

    [Uncalled]
    public static List<ActorAction> FilterUnusedActions(List<ActorAction> actions, IEnumerable<ActorState> goals)
    {
        var wanted = goals.Concat(actions.SelectMany(action => action.preconditions)).ToHashSet();
        actions.RemoveAll(action => !wanted.Overlaps(action.effects));
        return actions;
    }

    public void Configure(Container container, ActorWorldStates worldStates)
    {
        var goals = noGoalMode || goalsBuilder is null ? null : container.Inject(goalsBuilder);
        container.Bind(
            new ActorPlanner(SceneObject.Name, GetActions(), worldStates, goals, DealPriorities(), onPlanComplete)
        );
    }

    public List<ActorAction> GetActions()
    {
        var actions = new List<ActorAction>();
        foreach (var child in actionsRoot.Children)
            if (child.SceneObject.IsActiveSelf && child.SceneObject.Get<ActorAction>() is { } action)
                actions.Add(action);
        return actions;
    }

    private Dictionary<ActionsTaskGroups, int> DealPriorities()
    {
        var priorities = new Dictionary<ActionsTaskGroups, int>();
        foreach (var group in weightGroups.Where(group => group.ShufflePriority).ShuffleIt())
            priorities.Add(group.GroupName, (priorities.Count + 1) * PriorityPerRank);
        foreach (var group in weightGroups.Where(group => !group.ShufflePriority))
            priorities.Add(group.GroupName, group.GroupPriority * PriorityPerRank);
        return priorities;
    }
}
