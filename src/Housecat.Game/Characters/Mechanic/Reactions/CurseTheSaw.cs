using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Mechanic.Senses;

namespace Housecat.Game.Characters.Mechanic.Reactions;

/// <summary>Glares and curses at whoever saws his car, without leaving what he is doing.</summary>
public sealed class CurseTheSaw : CharacterAction
{
    protected override void OnActionBegin()
    {
        Feel(Emotions.Angry);
        Say(Voice.AngryCatFindingSound);
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        while (true)
        {
            Look.SetLookAtTarget(Module<SawingSensor>().Cut);
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        Look.FreeLookAtTarget();
        StopFeeling(Emotions.Angry);
    }
}
