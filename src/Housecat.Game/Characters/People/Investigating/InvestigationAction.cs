using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Navigation;

namespace Housecat.Game.Characters.People.Investigating;

/// <summary>Attention that takes her to the scene of the crime.</summary>
public abstract class InvestigationAction : AttentionAction
{
    /// <summary>Metres.</summary>
    private const float CatRadius = 0.35f;

    /// <summary>Metres.</summary>
    internal float visionDistance = 4f;

    /// <summary>Ends on arrival, at the sight of the cat, or when there is no way there.</summary>
    protected IEnumerator<Wait> RunTo(Vector3 point, float radius)
    {
        Mover.SetMovementSpeed(isRunning: true);
        Locator.SetTargetPosition(point, radius);
        StartSearch(CatRadius, visionDistance);
        while (!CatWasSeen && !Mover.IsArrived() && Locator.LocatorPathState != LocatorPathState.Failed)
        {
            if (!Locator.IsPathPending())
                Mover.MoveByPath();
            yield return Wait.PhysicsStep;
        }
        Mover.StopMoving();
    }

    protected override void OnCompleteAction(bool success)
    {
        base.OnCompleteAction(success);
        Locator.TryToCompletePath();
        if (CatWasSeen && success)
            return;

        Mover.SetMovementSpeed(isRunning: false);
        Look.FreeLookAtTarget();
    }
}
