using Housecat.Engine.Audio;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.People.Glances;

/// <summary>
/// Turns her head to the cat that calls her, with a kind word, for as long as the call is in her ears.
/// </summary>
public class AnswerCat : OutcryAction
{
    protected override int Emotion => Emotions.Happy;

    protected override SoundEvent Cry => Voice.GreetingSound;

    protected override void OnActionBegin()
    {
        base.OnActionBegin();
        // On the sofa the cat is right beside her, where she'd look only out of the corner of her eye.
        Look.IgnoreLookDirection = true;
    }

    protected override void LookThere()
    {
        Look.SetLookAtTarget(CatHead);
        RestoreIK();
    }

    protected override void OnCompleteAction(bool success)
    {
        Look.IgnoreLookDirection = false;
        base.OnCompleteAction(success);
    }
}
