/*
 * Sets each tagged control to state 1 once the base class's delay has passed, provided StateIndex
 * is 1 by then; no other value moves them.
 */
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Quests.ScenePoints.Devices;

/// <summary>Keeps controls of any kind in state 1.</summary>
public sealed class ScenePointUpdatePhysicController : TargetsScenePoint<PhysicController>
{
    internal Type[] _controllerTags = [];

    protected override IEnumerable<PhysicController?> FindTargets() =>
        SceneLookups.Tagged<PhysicController>(_controllerTags);

    protected override void Change(PhysicController target) => target.ChangeStateController(1);
}
