/*
 * Steps each active action set once per physics step. StepSet refreshes the goals, builds the plan
 * and hands it to WalkPlan, which passes over finished or needless actions and gives the first
 * that remains to Run. _previousActions holds, per set, the action last run and its place in the
 * plan; ResetActions and Run use it to interrupt an action that the plan has moved or replaced.
 */
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Planning;

namespace Housecat.Game.Characters.Anatomy.Brain;

public sealed partial class ActorAI
{
    /// <summary>
    /// Resets a set's actions. The running one carries on if the plan still has it in the same place.
    /// </summary>
    public void ResetActions(ActorPlanner planner, int index)
    {
        var (previous, place) = _previousActions[index];
        var running = previous is { Status: ActionStatus.Running } ? previous : null;
        var plan = planner.GetLatestPlan();
        // The same action at another place counts as a different step: running at place 0 and now
        // planned at 1, it is interrupted.
        if (running is not null && (place >= plan.Count || plan[place] != running))
            running.InterruptAction();

        foreach (var action in planner.Actions)
            if (action != running)
                action.ResetAction();
    }

    [Uncalled]
    public void ResetAllActions()
    {
        for (var i = 0; i < _planners.Length; i++)
        {
            ResetActions(_planners[i], i);
            _planners[i].ResetPlan();
        }
    }

    protected override void OnPhysicsStep()
    {
        if (IsHeld)
            return;

        // Max keeps a frequency of zero from dividing by zero. At 3, the world is refreshed in
        // steps that fall on frames 0, 3, 6 and so on.
        if (Time.FrameCount % Math.Max(1, worldStateUpdateFrequency) == 0)
            _actorEnvironment.Update();

        for (var i = 0; i < _planners.Length; i++)
            if (_planners[i].IsActive)
                StepSet(_planners[i], i);
    }

    private void StepSet(ActorPlanner planner, int index)
    {
        if (!planner.NoGoalMode)
        {
            planner.UpdateGoals();
            // Goals are checked before planning, so a set that has reached them starts over and
            // runs nothing in this step.
            if (planner.CheckIfPlanDone(_actorEnvironment.WorldData))
            {
                ResetActions(planner, index);
                return;
            }
        }

        planner.BuildPlan(planRebuildFrequency);
        if (planner.IsPlanChanged)
            ResetActions(planner, index);

        // A used-up plan is reset so that its completed actions can run again; without goals they
        // stay completed.
        if (!WalkPlan(planner, index) && !planner.NoGoalMode)
            ResetActions(planner, index);
    }

    /// <summary>Runs the first action that is still needed, if it can run. False when the plan is used up.</summary>
    private bool WalkPlan(ActorPlanner planner, int index)
    {
        var world = _actorEnvironment.WorldData;
        var plan = planner.GetLatestPlan();
        var passedNeedlessAction = false;
        for (var place = 0; place < plan.Count; place++)
        {
            var action = plan[place];
            var effectsHold = world.Holds(action.Effects);
            if (action.Status == ActionStatus.Completed)
            {
                // Completed work counts only while its effects last. If the world has undone them,
                // the action is reset and considered again in this same step.
                if (effectsHold)
                    continue;
                action.ResetAction();
            }

            if (!world.Holds(action.Preconditions))
            {
                if (action.Status == ActionStatus.Running)
                    action.InterruptAction();
                // True although nothing ran: the set waits here for the preconditions, and later
                // actions do not overtake.
                return true;
            }

            // Without goals, an action runs even if its effects already hold.
            if (effectsHold && !planner.NoGoalMode)
            {
                passedNeedlessAction = true;
                continue;
            }

            Run(action, place, index);
            return true;
        }
        // An action skipped as needless keeps the plan from counting as used up, so StepSet does
        // not reset it. An empty plan, or one completed throughout, gives false.
        return passedNeedlessAction;
    }

    private void Run(ActorAction action, int place, int index)
    {
        // Interrupts the old action before the new one begins, so that a set never leaves two
        // running.
        if (_previousActions[index].action is { Status: ActionStatus.Running } replaced && replaced != action)
            replaced.InterruptAction();

        _previousActions[index] = new(action, place);
        action.TryBeginAction();
        // PerformAction returns false once there is nothing left to do, and the action then
        // completes as a success within the same step.
        if (!action.PerformAction())
            action.CompleteAction(success: true);
    }
}
