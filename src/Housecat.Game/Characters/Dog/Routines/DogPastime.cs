/*
 * Fixes the order of a simple pastime, which is sound, animation, then a timed wait, and leaves
 * subclasses to supply the clip and the sound.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Characters.Dog.Routines;

/// <summary>Something the dog does on the spot for a while, heeding nothing else.</summary>
public abstract class DogPastime : AbsorbingChore
{
    internal int _doingBlackboardState;
    internal int _didBlackboardState;

    /// <summary>Seconds.</summary>
    [SetByContent]
    internal float _duration = 10f;

    protected sealed override int DoingState => _doingBlackboardState;
    protected sealed override int DoneState => _didBlackboardState;
    protected abstract int Animation { get; }
    protected abstract SoundEvent Sound { get; }

    protected sealed override IEnumerator<Wait> Work()
    {
        // Neither call is waited on, so _duration alone sets how long the work lasts.
        Say(Sound);
        Play(Animation);
        yield return Pause(_duration);
    }
}
