/*
 * Runs a search for the cat beside the main routine of a derived action, which starts it with
 * StartSearch and polls CatWasSeen. Completion stops the search and the anger.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.People.Investigating;

/// <summary>Looks into some mischief, keeping an eye out for the cat. Seeing it is what brings the can out.</summary>
public abstract class AttentionAction : CharacterAction, ICatSuspicion
{
    private Routine? _search;

    /// <summary>
    /// CatWasSeen outlives the action, so the status is asked as well.
    /// </summary>
    public virtual bool IsCatBlamed => CatWasSeen && Status == ActionStatus.Running;

    protected bool CatWasSeen { get; private set; }

    protected override void OnActionBegin()
    {
        // Else a sighting from the last run would count in this one.
        CatWasSeen = false;
        Feel(Emotions.Angry);
    }

    protected override void OnCompleteAction(bool success)
    {
        StopSearch();
        StopFeeling(Emotions.Angry);
    }

    protected void StartSearch(float catRadius, float distance) =>
        _search = StartRoutine(SearchCat(catRadius, distance));

    /// <summary>
    /// Null when the action ends before any search began.
    /// </summary>
    protected void StopSearch() => _search?.Stop();

    protected IEnumerator<Wait> StopAndFace(Vector3 point)
    {
        Mover.StopMoving();
        Look.SetLookAtTarget(point);
        yield return TurnTo(point);
    }

    private IEnumerator<Wait> SearchCat(float catRadius, float distance)
    {
        // During a truce the search only waits, and goes on looking afterwards.
        while (Runtime.IsTruce || !Vision.IsInFovOrNear(CatHead.Position, catRadius, distance, useRaycast: true))
            yield return Wait.Frame;
        CatWasSeen = true;
        Face.Startle();
    }
}
