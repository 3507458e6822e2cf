using Housecat.Game.World.Catchers;

namespace Housecat.Game.Quests.ScenePoints.Placing;

/// <summary>Moves the tagged bodies to the places prepared for them.</summary>
public sealed class ScenePointPhysicsTeleporter : TargetsScenePoint<PhysicsTeleporter>
{
    internal Type[] _teleporterTags = [];

    protected override IEnumerable<PhysicsTeleporter?> FindTargets() =>
        SceneLookups.Tagged<PhysicsTeleporter>(_teleporterTags);

    protected override void Change(PhysicsTeleporter target) => target.TeleportToTarget();
}
