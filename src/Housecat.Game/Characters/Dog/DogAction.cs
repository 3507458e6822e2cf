using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Navigation;
using Housecat.Game.Characters.Dog.Legs;

namespace Housecat.Game.Characters.Dog;

/// <summary>An action of the yard dog, whose walk grid is the reach of its chain.</summary>
public abstract class DogAction : CharacterAction
{
    /// <summary>Seconds that it stays cross after a chase or a soaking.</summary>
    protected const float SulkTime = 5f;

    private static readonly Vector3 JustBelow = new(0f, -0.05f, 0f);

    protected ProceduralLegsModule Legs => field ??= Module<ProceduralLegsModule>();

    protected void LookLowAt(Transform target) => Look.SetLookAtTarget(target, JustBelow);

    protected void BreakIntoRun()
    {
        Mover.StopInPlaceMoving();
        Mover.StopMoving();
        Mover.StartMoving();
        Mover.SetMovementSpeed(isRunning: true);
    }

    /// <summary>One step along the path to a point.</summary>
    protected void StepTowards(Vector3 point)
    {
        // A new request drops the one under way, so a target that never rests would never get its path.
        if (!Locator.IsPathPending())
            Locator.SetTargetPosition(point, offsetRadius: 0f);
        if (Locator.LocatorPathState == LocatorPathState.Failed)
            Locator.RegeneratePath();
        else
            Mover.MoveByPath();
    }

    /// <summary>Whether the dog is within that distance of the nearest it can get to a point.</summary>
    protected bool IsAtSafePoint(Vector3 point, float distance) =>
        Ground.Distance(Body.Position, Locator.GetClosestSafePoint(point)) < distance;
}
