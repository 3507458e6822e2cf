/*
 * Plays the crate clip and a one-shot sound placed at his body for a set time, once GarageChore
 * has stopped and turned him to the point.
 */
using Housecat.Engine.Routines;

namespace Housecat.Game.Characters.Mechanic.Routines;

/// <summary>Rummages in a crate.</summary>
public sealed class LookingAtCrate : GarageChore
{
    internal int _lookingAtCrateState;
    internal int _lookedAtCrateState;
    internal float _duration;

    protected override int DoingState => _lookingAtCrateState;
    protected override int DoneState => _lookedAtCrateState;

    protected override IEnumerator<Wait> WorkAtPoint()
    {
        Play(MechanicAnimatons.LookAtCrate);
        Voice.PlayOneShotCharacterSound(Voice.SixthActionSound, Body);
        yield return Pause(_duration);
    }
}
