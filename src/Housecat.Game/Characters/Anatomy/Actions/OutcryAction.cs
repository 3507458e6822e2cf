using Housecat.Engine.Audio;
using Housecat.Engine.Routines;

namespace Housecat.Game.Characters.Anatomy.Actions;

/// <summary>
/// Calls out at something, and looks at it with feeling until it is over, without leaving what he is doing.
/// </summary>
public abstract class OutcryAction : CharacterAction
{
    protected abstract int Emotion { get; }

    protected abstract SoundEvent Cry { get; }

    protected override void OnActionBegin()
    {
        Feel(Emotion);
        Say(Cry);
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        while (true)
        {
            LookThere();
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        Look.FreeLookAtTarget();
        StopFeeling(Emotion);
    }

    protected abstract void LookThere();
}
