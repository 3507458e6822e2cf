using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.StreetPeople;

/// <summary>A small pleasure, over which a passer-by forgets his anger and stops looking about.</summary>
public abstract class TeacupPastime : TeacupChore
{
    /// <summary>Seconds.</summary>
    internal float _duration = 5f;

    /// <summary>The state that he goes back to.</summary>
    protected abstract int RestingState { get; }

    protected sealed override void Prepare()
    {
        base.Prepare();
        StopFeeling(Emotions.Angry);
        IK.SetGlobalWeight(0f);
    }

    protected sealed override IEnumerator<Wait> Work()
    {
        yield return Pause(_duration);
    }

    protected sealed override void TidyUp() => Play(RestingState);
}
