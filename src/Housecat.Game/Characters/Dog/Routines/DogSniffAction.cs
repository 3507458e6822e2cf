/*
 * Gives DogPastime the sniffing animation and the fifth action sound to run for its duration.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Characters.Dog.Routines;

/// <summary>Sniffs the ground.</summary>
public sealed class DogSniffAction : DogPastime
{
    protected override int Animation => DogAnimations.Sniff;
    protected override SoundEvent Sound => Voice.FifthActionSound;
}
