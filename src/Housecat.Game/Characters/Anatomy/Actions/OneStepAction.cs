using Housecat.Engine.Routines;

namespace Housecat.Game.Characters.Anatomy.Actions;

/// <summary>An action that lasts one step: its meaning lies in its hooks, or only in its place in a plan.</summary>
public abstract class OneStepAction : CharacterAction
{
    protected sealed override IEnumerator<Wait> OnPerformAction()
    {
        yield return Wait.PhysicsStep;
    }
}
