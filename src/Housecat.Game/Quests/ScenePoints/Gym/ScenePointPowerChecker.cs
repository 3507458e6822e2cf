/*
 * Finds the machine in Init and, in state 1, sets its CanBeCompleted flag; no state clears the
 * flag here, and a missing machine is skipped.
 */
using Housecat.Game.Props.Gym;

namespace Housecat.Game.Quests.ScenePoints.Gym;

/// <summary>Lets a hard punch wreck the strength machine.</summary>
public sealed class ScenePointPowerChecker : ScenePoint
{
    private PowerCheckerLogic? _powerCheckerLogic;

    public override void Init() => _powerCheckerLogic = Scene.Find<PowerCheckerLogic>();

    public override void RealizeState()
    {
        if (StateIndex == 1)
            _powerCheckerLogic?.CanBeCompleted = true;
    }
}
