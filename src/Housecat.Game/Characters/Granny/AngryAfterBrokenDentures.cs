/*
 * Blames the cat and clears the dentures sensor once the action succeeds; a failure leaves the
 * sensor as it is.
 */
using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Characters.Granny;

public sealed class AngryAfterBrokenDentures : OneStepAction
{
    protected override void OnCompleteAction(bool success)
    {
        if (!success)
            return;

        BlameTheCat();
        Module<BrokenDenturesSensor>().ResetSensor();
    }
}
