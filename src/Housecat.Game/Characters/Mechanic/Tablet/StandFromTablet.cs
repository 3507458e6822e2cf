using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Walking;

namespace Housecat.Game.Characters.Mechanic.Tablet;

/// <summary>Gets up from his seat at the tablet.</summary>
public class StandFromTablet : CharacterAction
{
    /// <summary>The flag that says he is sitting; it is lowered.</summary>
    internal int blackboardState;
    internal float standUpDuration;

    protected override IEnumerator<Wait> OnPerformAction()
    {
        Mover.StopMoving();
        Play(MechanicAnimatons.SitToStay);
        yield return Pause(standUpDuration);
    }

    protected override void OnCompleteAction(bool success)
    {
        Mover.SetMode(ActorMotionMode.Controlled);
        Blackboard.SetValue(blackboardState, false);
        Mover.CanMove = true;
    }
}
