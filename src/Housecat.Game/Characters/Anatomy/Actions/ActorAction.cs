using System.Collections;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Actions;

/// <summary>
/// Something an actor can do, spread over physics steps. Its sequence yields null to go on at the next step,
/// or another sequence to run that to its end first.
/// </summary>
public abstract class ActorAction : Behaviour
{
    internal ActorState[] preconditions = [];

    /// <summary>What the planner expects of the action. The action itself has to make it so.</summary>
    internal ActorState[] effects = [];
    internal ActionsTaskGroups actionsTaskGroup;

    private readonly Stack<IEnumerator> _nested = new();
    private bool _isStarted;
    private bool _initialized;

    public virtual string Description => "Some instance of ActorAction";

    public ReadOnlySpan<ActorState> Preconditions => preconditions;

    public ReadOnlySpan<ActorState> Effects => effects;

    public ActionsTaskGroups ActionsTaskGroup => actionsTaskGroup;

    /// <summary>Replaced by the priority of the action's task group, if its set has one for it.</summary>
    public int Priority { get; set; } = 1;

    public ActionStatus Status { get; set; }

    public IEnumerator? MainSequence { get; private set; }

    /// <summary>Innermost first.</summary>
    public IEnumerable<IEnumerator> NestedSequences => _nested;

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

        DropSequences();
        OnActionBegin();
        MainSequence = OnPerformAction();
        _isStarted = true;
        return true;
    }

    /// <summary>Takes one step. False when the action's work is done.</summary>
    public bool PerformAction()
    {
        if (MoveNested())
            return true;

        if (MainSequence is not { } main || !main.MoveNext())
            return false;

        if (main.Current is IEnumerator inner)
            _nested.Push(inner);
        return true;
    }

    public void CompleteAction(bool success)
    {
        _isStarted = false;
        Status = ActionStatus.Completed;
        OnCompleteAction(success);
    }

    public void InterruptAction()
    {
        _isStarted = false;
        DropSequences();
        OnInterruptAction();
        CompleteAction(success: false);
        Status = ActionStatus.Interrupted;
    }

    public virtual void ResetAction()
    {
        Status = ActionStatus.Idle;
        _isStarted = false;
    }

    public virtual bool CanEnterAction(ActorInitializer initializer) => true;

    protected virtual void OnActionInitialized() { }

    protected virtual void OnActionBegin() { }

    protected abstract IEnumerator OnPerformAction();

    protected virtual void OnInterruptAction() { }

    /// <summary>Also after an interruption, with false.</summary>
    protected virtual void OnCompleteAction(bool success) { }

    /// <summary>Advances until some nested sequence pauses. False once they have all ended.</summary>
    private bool MoveNested()
    {
        while (_nested.TryPeek(out var top))
        {
            if (!top.MoveNext())
                _nested.Pop();
            else if (top.Current is IEnumerator inner)
                _nested.Push(inner);
            else
                return true;
        }
        return false;
    }

    /// <summary>Disposing runs the <c>finally</c> blocks of sequences that were cut short.</summary>
    private void DropSequences()
    {
        while (_nested.TryPop(out var sequence))
            (sequence as IDisposable)?.Dispose();
        (MainSequence as IDisposable)?.Dispose();
    }
}
