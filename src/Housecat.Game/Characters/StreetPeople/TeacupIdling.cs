using Housecat.Engine.Routines;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.StreetPeople;

/// <summary>Doing nothing for a while, which is when a passer-by may be put to sleep.</summary>
public abstract class TeacupIdling : TeacupChore
{
    /// <summary>Seconds, so that he is not frozen in the middle of a cross-fade.</summary>
    private const float SettlingTime = 1f;

    internal int _isCanBeDeactivated;

    /// <summary>Seconds.</summary>
    [SetByContent]
    internal Vector2 _durationRange = new(5f, 15f);

    protected sealed override IEnumerator<Wait> Work()
    {
        yield return Pause(SettlingTime);
        Blackboard.SetValue(_isCanBeDeactivated, true);
        yield return Pause(_durationRange.RandomBetween() - SettlingTime);
    }

    protected sealed override void TidyUp() => Blackboard.SetValue(_isCanBeDeactivated, false);
}
