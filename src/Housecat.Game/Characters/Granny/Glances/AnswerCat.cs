using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.Granny.Glances;

/// <summary>Turns her head to the cat that calls her, with a kind word, for as long as the call is in her ears.</summary>
public sealed class AnswerCat : CharacterAction
{
    protected override void OnActionBegin()
    {
        Say(Voice.GreetingSound);
        Feel(Emotions.Happy);
        // On the sofa the cat is right beside her, where she'd look only out of the corner of her eye.
        Look.IgnoreLookDirection = true;
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        while (true)
        {
            Look.SetLookAtTarget(CatHead);
            RestoreIK();
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        StopFeeling(Emotions.Happy);
        Look.IgnoreLookDirection = false;
        Look.FreeLookAtTarget();
    }
}
