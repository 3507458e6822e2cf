using Housecat.Engine.Routines;
using Housecat.Game.Characters.People.Investigating;

namespace Housecat.Game.Characters.Mechanic.Reactions;

/// <summary>
/// A reaction in which the mechanic keeps an eye out for the cat, and may end up with the wrench in his hand.
/// </summary>
public abstract class CulpritSearch : AttentionAction
{
    /// <summary>Seconds.</summary>
    private const float Glare = 0.5f;

    // Metres.
    private const float CatRadius = 0.35f;
    private const float VisionDistance = 4f;

    protected void SearchCat() => StartSearch(CatRadius, VisionDistance);

    protected IEnumerator<Wait> DrawWrench()
    {
        yield return Wait.For(StopAndFace(CatHead.Position));
        yield return Pause(Glare);
        BlameTheCat();
    }

    protected void LetItGo()
    {
        Mover.SetMovementSpeed(isRunning: false);
        Look.FreeLookAtTarget();
    }
}
