using Housecat.Engine.Routines;

namespace Housecat.Game.Characters.Anatomy.Actions;

/// <summary>
/// A part of the day, with one blackboard flag that is up while it lasts and one that goes up once it is done.
/// </summary>
public abstract class Chore : CharacterAction
{
    protected abstract int DoingState { get; }

    protected abstract int DoneState { get; }

    protected virtual void Prepare() { }

    protected abstract IEnumerator<Wait> Work();

    /// <summary>Whether the work was finished or interrupted.</summary>
    protected virtual void TidyUp() { }

    protected sealed override void OnActionBegin()
    {
        Blackboard.SetValue(DoingState, true);
        Prepare();
    }

    protected sealed override IEnumerator<Wait> OnPerformAction()
    {
        yield return Wait.For(Work());
        Blackboard.SetValue(DoneState, true);
    }

    protected sealed override void OnCompleteAction(bool success)
    {
        Blackboard.SetValue(DoingState, false);
        TidyUp();
    }
}
