/*
 * Disables the first invisible wall found in the scene whose WallIndex equals _wallIndex;
 * FindTarget returns null if none matches.
 */
using Housecat.Game.World.Areas;

namespace Housecat.Game.Quests.Awards;

public sealed class AwardDisableWall : SceneObjectAward<InvisibleWall>
{
    internal int _wallIndex;

    protected override InvisibleWall? FindTarget() =>
        Array.Find(Scene.FindAll<InvisibleWall>(), wall => wall.WallIndex == _wallIndex);

    protected override void Grant(InvisibleWall wall) => wall.DisableWall();
}
