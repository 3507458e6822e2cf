using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Planning;
using static Housecat.Game.Characters.Anatomy.Planning.PlannerStatus;

namespace Housecat.Game.Tests.Characters.Anatomy;

public class PlannerTests
{
    /// <summary>
    /// An action is "needs>gives*priority", a letter to a state; a plan lists action indices, first step first.
    /// </summary>
    [Theory]
    [InlineData(">g*1", "g", FailedWithEndlessCycle, "")]
    [InlineData(">g*1 z>z*1", "g", BuiltFullPlan, "0")]
    [InlineData(">a*1 a>g*1", "g", FailedWithEndlessCycle, "")]
    [InlineData(">a*1 a>g*1 z>z*1", "g", BuiltFullPlan, "01")]
    [InlineData(">a*1 >g*1 z>z*1", "g", BuiltFullPlan, "1")]
    [InlineData(">a*1000 >g*1 z>z*1", "g", BuiltFullPlan, "01")]
    [InlineData(">a*1 a>g*1 z>h*1", "gh", BuiltPartialPlan, "01")]
    [InlineData(">a*1 z>g*1 z>z*1", "g", PlanningFailed, "")]
    [InlineData("", "g", PlanningFailed, "")]
    [InlineData(">a*2000 >b*1000 z>z*1", null, BuiltPartialPlan, "01")]
    [InlineData("a>b*2000 >a*1000 z>z*1", null, BuiltPartialPlan, "10")]
    public void The_search_dives_along_priorities_within_its_node_limit(
        string actions,
        string? goal,
        PlannerStatus status,
        string plan
    )
    {
        var rows = actions.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(row => row.Split('>', '*'));
        var search = new BuildPlanJob(
            [.. rows.Select((row, i) => new ActionData("", States(row[0]), States(row[1]), i, int.Parse(row[2])))],
            noGoalMode: goal is null
        );
        var goals = new StaticGoalsBuilder(States(goal ?? ""));
        goals.Initialize();

        Assert.Equal(status, search.Execute(new StateMap(), goals.GetNextGoals()));
        Assert.Equal(plan, string.Concat(search.ResultPlan.ToArray().Reverse().Distinct()));
    }

    [Fact]
    public void Hashes_are_known_values_and_ignore_the_order_of_writing()
    {
        Assert.Equal(0x08218b07b4dd01d3ul, ActorsHashUtils.ComputeArrayFNVHash([5]));
        Assert.Equal(0ul, ActorsHashUtils.ComputeHashMapFNVHash(new()));
        Assert.Equal(
            ActorsHashUtils.ComputeHashMapFNVHash(new() { [1] = 1, [7] = 0 }),
            ActorsHashUtils.ComputeHashMapFNVHash(new() { [7] = 0, [1] = 1 })
        );
    }

    private static ActorState[] States(string letters) => [.. letters.Select(letter => new ActorState(letter, true))];
}
