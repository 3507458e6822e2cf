namespace Housecat.Engine.Animation.StateMachines;

/// <summary>Code that hears when a state begins to fade in, and when it has faded out.</summary>
public abstract class StateBehaviour
{
    public virtual void OnStateEnter(Animator animator, StateInfo state, int layer) { }

    public virtual void OnStateExit(Animator animator, StateInfo state, int layer) { }
}
