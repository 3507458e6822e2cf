/*
 * Points the locator at a named place, walks the path there with MoveByPath, and settles path and
 * mover when the action ends.
 */
using Housecat.Engine.Routines;

namespace Housecat.Game.Characters.Anatomy.Actions;

/// <summary>Walks to one of the scene's named places.</summary>
public sealed class MoveToLocation : CharacterAction
{
    internal int targetLocation;
    /// <summary>
    /// If false, a finished walk leaves the mover going; an interrupted one is still stopped in
    /// OnCompleteAction.
    /// </summary>
    internal bool stopMovingAfterPathEnds = true;

    public override string Description => "Moves Actor to some location";

    protected override void OnActionBegin()
    {
        Mover.StopInPlaceMoving();
        Mover.StopMoving();
        Locator.SetTargetLocation(targetLocation);
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        yield return Wait.For(MoveByPath(stopMovingAfterPathEnds));
    }

    protected override void OnCompleteAction(bool success)
    {
        if (Mover.CanMove)
            Locator.TryToCompletePath();
        if (!success)
            Mover.StopMoving();
    }
}
