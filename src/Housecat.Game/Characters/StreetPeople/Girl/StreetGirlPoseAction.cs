using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;

namespace Housecat.Game.Characters.StreetPeople.Girl;

/// <summary>Strikes a pose, in which she may be put to sleep.</summary>
public sealed class StreetGirlPoseAction : AbsorbingChore
{
    /// <summary>Seconds, so that she is not frozen on her way into the pose.</summary>
    private const float SettlingTime = 0.7f;

    internal int _isCanBeDeactivated;
    internal int _posingState;
    internal int _posedState;

    /// <summary>Seconds.</summary>
    [SetByContent]
    internal float _duration = 2f;

    /// <summary>The way she faces.</summary>
    internal Vector3 _direction;

    protected override int DoingState => _posingState;
    protected override int DoneState => _posedState;

    protected override IEnumerator<Wait> Work()
    {
        yield return TurnAlong(_direction);
        Play(StreetGirlAnimations.IdleToPose);
        yield return Pause(SettlingTime);
        Blackboard.SetValue(_isCanBeDeactivated, true);
        yield return Pause(_duration - SettlingTime);
    }

    protected override void TidyUp()
    {
        Play(SharedAnimations.Idle);
        Blackboard.SetValue(_isCanBeDeactivated, false);
        base.TidyUp();
    }
}
