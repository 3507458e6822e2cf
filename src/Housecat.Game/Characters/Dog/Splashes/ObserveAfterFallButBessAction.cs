using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.Dog.Splashes;

/// <summary>Gets over a fall without a grudge: the bees come first.</summary>
public sealed class ObserveAfterFallButBessAction : OneStepAction
{
    protected override void OnActionBegin()
    {
        Mover.CanMove = true;
        Feel(DogEmotions.Pain);
    }

    protected override void OnCompleteAction(bool success)
    {
        if (success)
            Module<GrannyWasFallenSensor>().ResetSensor();
    }
}
