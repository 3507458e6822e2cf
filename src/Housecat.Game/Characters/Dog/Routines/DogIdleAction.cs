/*
 * Supplies the idle animation and the panting sound that DogPastime runs for its duration, and
 * silences the voice when the action is tidied up.
 */
using Housecat.Engine.Audio;
using Housecat.Game.Characters.Anatomy.Animations;

namespace Housecat.Game.Characters.Dog.Routines;

/// <summary>Stands and pants.</summary>
public sealed class DogIdleAction : DogPastime
{
    protected override int Animation => SharedAnimations.Idle;
    protected override SoundEvent Sound => Voice.FirstActionSound;

    protected override void TidyUp()
    {
        Voice.StopCharacterSound();
        base.TidyUp();
    }
}
