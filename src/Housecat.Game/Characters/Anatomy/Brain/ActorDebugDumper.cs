/*
 * Builds one text from the world state and every set's latest plan, and logs it at intervals while
 * the diagnostic is active. OnLateFrame keeps the time and calls the dump methods, which all
 * append to one shared builder through Line. It only reads the planners and world states that
 * Construct hands over.
 */
using System.Text;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Diagnostics;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Planning;

namespace Housecat.Game.Characters.Anatomy.Brain;

/// <summary>Writes what an actor knows and plans to the device log, while diagnostics are on.</summary>
public sealed class ActorDebugDumper : Behaviour
{
    /// <summary>The least seconds between two dumps.</summary>
    internal float updateInterval = 1f;

    /// <summary>Also lists the step sequences of each running action.</summary>
    internal bool dumpCoroutines = true;

    /// <summary>
    /// Reused between dumps, so it must be cleared before each one.
    /// </summary>
    private readonly StringBuilder _builder = new();
    private ActorPlanner[] _planners = [];
    private ActorWorldStates _worldStates;
    private Diagnostic _diagnostic;
    private float _lastDumpTime;

    public void Construct(ActorPlanner[] planners, ActorWorldStates worldStates, Diagnostic diagnostic) =>
        (_planners, _worldStates, _diagnostic) = (planners, worldStates, diagnostic);

    protected override void OnLateFrame()
    {
        // The last dump time starts at zero, so the first dump also waits a full interval after
        // the scene has loaded.
        if (!_diagnostic.IsActive || Time.SinceSceneLoad - _lastDumpTime < updateInterval)
            return;

        _lastDumpTime = Time.SinceSceneLoad;
        _builder.Clear();
        Line("---------------- ActorAI dump ----------------");
        // Prefers the parent's name, and falls back on its own object when there is no parent.
        Line($"Actor name: {(SceneObject.Parent ?? SceneObject).Name}");
        Line(FormattableString.Invariant($"Time: {_lastDumpTime:F2}"));
        DumpWorldState();
        foreach (var planner in _planners)
            DumpSet(planner);
        Line();
        Line("----------------- End of dump ----------------");
        // Logged in one call, which keeps the dump in one piece.
        _diagnostic.Log(_builder.ToString());
    }

    private void DumpWorldState()
    {
        Line();
        Line("- Dump of World State");
        // State names come from the actors' container above. Without one, or for a key it does not
        // know, the value is still listed, as "Unknown".
        var names = GetInParent<ActorsContainer>();
        foreach (var (key, value) in _worldStates.WorldData.Entries)
            Line($"-- {names?.FindState(key)?.stateName ?? "Unknown"}: {value}");
    }

    private void DumpSet(ActorPlanner planner)
    {
        Line();
        Line($"- Dump of set '{planner.Name}' dump ");
        Line($"-- Plan build status '{planner.Status}'");
        Line("-- Current plan of set");
        var plan = planner.GetLatestPlan();
        foreach (var (place, action) in plan.Index())
            Line($"--- ({place}) {action.SceneObject.Name}: {action.Status}");

        // If several actions are running, only the last in plan order is detailed. With none
        // running, the section is left out.
        if (!dumpCoroutines || plan.LastOrDefault(action => action.Status == ActionStatus.Running) is not { } running)
            return;

        Line();
        Line($"-- Dumping coroutines of: {running.SceneObject.Name}");
        // The last sequence is taken as the main one and the rest are listed below it as nested.
        // With no sequences the name stays blank.
        Line($"--- Main coroutine: {running.Sequences.LastOrDefault()?.GetType().FullName}");
        foreach (var nested in running.Sequences.SkipLast(1))
            Line($"--- {nested.GetType().FullName}");
    }

    private void Line(string text = "") => _builder.AppendLine(text);
}
