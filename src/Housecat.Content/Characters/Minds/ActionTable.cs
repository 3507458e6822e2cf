using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Planning;

namespace Housecat.Content.Characters.Minds;

/// <summary>
/// One action set, row by row. Of the rows that can run, the first urgent one does, then routines by rank.
/// </summary>
public sealed class ActionTable(ActionsSetConfigurator set)
{
    private const int TopUrgency = 100 * ActionsSetConfigurator.PriorityPerRank;

    private int _urgentRows;

    public static MoveToLocation WalkTo<T>(T place)
        where T : struct, Enum => new() { targetLocation = ActorUtilities.ToInt(place) };

    /// <summary>Outranks every routine, and every urgent row below it.</summary>
    /// <param name="when">Must hold for it to begin. It is interrupted when one of them stops holding.</param>
    /// <param name="then">What the planner may count on afterwards.</param>
    public ActionTable Urgent(string name, ActorAction action, ActorState[] when, ActorState[] then)
    {
        action.Priority = TopUrgency - _urgentRows++ * ActionsSetConfigurator.PriorityPerRank;
        return Row(name, action, when, then);
    }

    /// <summary>Takes the rank of its group.</summary>
    public ActionTable Routine(
        ActionsTaskGroups group,
        string name,
        ActorAction action,
        ActorState[] when,
        ActorState[] then
    )
    {
        action.actionsTaskGroup = group;
        return Row(name, action, when, then);
    }

    /// <summary>Runs only when nothing else can.</summary>
    public ActionTable LastResort(string name, ActorAction action, ActorState[] when, ActorState[] then) =>
        Row(name, action, when, then);

    /// <summary>
    /// Ranks the groups: <paramref name="first"/> on top, the others in an order drawn when the scene loads.
    /// </summary>
    public ActionTable Ranks(ActionsTaskGroups first, params ActionsTaskGroups[] shuffled)
    {
        set.weightGroups =
        [
            new(first, GroupPriority: shuffled.Length + 1),
            .. shuffled.Select(group => new ActionsWeightGroup(group, ShufflePriority: true)),
        ];
        return this;
    }

    private ActionTable Row(string name, ActorAction action, ActorState[] when, ActorState[] then)
    {
        (action.preconditions, action.effects) = (when, then);
        new SceneObject(name, set.SceneObject).Add(action);
        return this;
    }
}
