/*
 * In state 1, sends each object found by tag to its own target, after the base class's delay.
 */
using Housecat.Game.World.Catchers;

namespace Housecat.Game.Quests.ScenePoints.Placing;

/// <summary>Puts tagged objects where a task had them taken.</summary>
public sealed class ScenePointObectPosition : TargetsScenePoint<ObjectTeleport>
{
    internal Type[] _objectTags = [];
    /// <summary>
    /// Read once, when Init runs FindTargets, so it must be set before then.
    /// </summary>
    internal bool findInludeInactive;

    protected override IEnumerable<ObjectTeleport?> FindTargets() =>
        SceneLookups.Tagged<ObjectTeleport>(_objectTags, findInludeInactive);

    protected override void Change(ObjectTeleport target) => target.TeleportToTarget();
}
