/*
 * Turns her to a set direction, plays the idle animation and holds it for a random time, while the
 * two state ids tell the base chore what to mark as doing and done.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.StreetPeople.Girl;

/// <summary>Stands and waits.</summary>
public sealed class StreetGirlIdleAction : Chore
{
    internal int _stayingState;
    internal int _stayedState;

    /// <summary>Seconds.</summary>
    [SetByContent]
    internal Vector2 _durationRange = new(5f, 15f);

    /// <summary>The way she faces.</summary>
    internal Vector3 _direction;

    protected override int DoingState => _stayingState;
    protected override int DoneState => _stayedState;

    protected override IEnumerator<Wait> Work()
    {
        yield return TurnAlong(_direction);
        Play(SharedAnimations.Idle);
        // Drawn anew on each run, by default between 5 and 15 seconds, so her waits do not fall
        // into a fixed rhythm.
        yield return Pause(_durationRange.RandomBetween());
    }
}
