/*
 * Plays the poster clip for a set time after GarageChore has turned him to the point; the sound is
 * set for each chore and not taken from his voice.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Routines;

namespace Housecat.Game.Characters.Mechanic.Routines;

/// <summary>Admires his posters.</summary>
public sealed class LookingAtPosters : GarageChore
{
    internal int _lookingAtPosters;
    internal int _lookedAtPosters;
    internal float lookingDuration;
    internal SoundEvent _lookingAtPostersSound;

    protected override int DoingState => _lookingAtPosters;
    protected override int DoneState => _lookedAtPosters;

    protected override IEnumerator<Wait> WorkAtPoint()
    {
        Play(MechanicAnimatons.LookAtPosters);
        Say(_lookingAtPostersSound);
        yield return Pause(lookingDuration);
    }
}
