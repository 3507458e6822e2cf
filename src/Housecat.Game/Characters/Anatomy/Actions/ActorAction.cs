using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Actions;

/// <summary>
/// Something an actor can do, spread over physics steps. The brain takes its routine from step to step, so its waits
/// stand still while the brain does.
/// </summary>
public abstract class ActorAction : Behaviour
{
    internal ActorState[] preconditions = [];

    /// <summary>What the planner expects of the action. The action itself has to make it so.</summary>
    internal ActorState[] effects = [];
    internal ActionsTaskGroups actionsTaskGroup;

    private bool _isStarted;
    private bool _initialized;

    /// <summary>Seconds for which it has been under way, without those in which the actor was held.</summary>
    protected float Elapsed => Routine.SteppedTime;

    private Routine Routine => field ??= new Routine(Time);

    [Uncalled]
    public virtual string Description => "Some instance of ActorAction";

    public ReadOnlySpan<ActorState> Preconditions => preconditions;

    public ReadOnlySpan<ActorState> Effects => effects;

    public ActionsTaskGroups ActionsTaskGroup => actionsTaskGroup;

    /// <summary>Replaced by the priority of the action's task group, if its set has one for it.</summary>
    public int Priority { get; set; } = 1;

    public ActionStatus Status { get; set; }

    /// <summary>What it is in the middle of, innermost first.</summary>
    public IEnumerable<IEnumerator<Wait>> Sequences => Routine.Sequences;

    public void InitializeAction()
    {
        if (_initialized)
            return;

        _initialized = true;
        OnActionInitialized();
    }

    /// <summary>False when the action was under way already.</summary>
    public bool TryBeginAction()
    {
        Status = ActionStatus.Running;
        if (_isStarted)
            return false;

        Routine.Stop();
        OnActionBegin();
        Routine.Run(OnPerformAction());
        _isStarted = true;
        return true;
    }

    /// <summary>Takes one step. False when the action's work is done.</summary>
    public bool PerformAction() => Routine.Step();

    public void CompleteAction(bool success)
    {
        _isStarted = false;
        Status = ActionStatus.Completed;
        OnCompleteAction(success);
    }

    public void InterruptAction()
    {
        _isStarted = false;
        Routine.Stop();
        OnInterruptAction();
        CompleteAction(success: false);
        Status = ActionStatus.Interrupted;
    }

    public virtual void ResetAction()
    {
        Status = ActionStatus.Idle;
        _isStarted = false;
    }

    [Uncalled]
    public virtual bool CanEnterAction(ActorInitializer initializer) => true;

    protected virtual void OnActionInitialized() { }

    protected virtual void OnActionBegin() { }

    protected abstract IEnumerator<Wait> OnPerformAction();

    protected virtual void OnInterruptAction() { }

    /// <summary>Also after an interruption, with false.</summary>
    protected virtual void OnCompleteAction(bool success) { }
}
