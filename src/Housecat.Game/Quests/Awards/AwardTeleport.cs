/*
 * Moves the player, with a fade, to the teleport point that carries the award's number. The base
 * class looks the point up at Init and calls Grant only while it still exists.
 */
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Quests.Awards;

public sealed class AwardTeleport : SceneObjectAward<TeleportPoint>
{
    /// <summary>Seconds.</summary>
    private const float FadeTime = 0.5f;

    internal int _teleportPointOrdinalNumber;

    /// <summary>
    /// The first match wins if points share a number; no match gives null, and the award does
    /// nothing.
    /// </summary>
    protected override TeleportPoint? FindTarget() =>
        Array.Find(Scene.FindAll<TeleportPoint>(), point => point.OrdinalNumber == _teleportPointOrdinalNumber);

    protected override void Grant(TeleportPoint point) =>
        Scene.Find<PlayerTransformManipulator>()?.TeleportTo(point.Transform, 0f, false, true, FadeTime);
}
