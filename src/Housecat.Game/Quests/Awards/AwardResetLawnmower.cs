using Housecat.Game.Props.Mowers;

namespace Housecat.Game.Quests.Awards;

/// <summary>Takes the cat off the mower and parks it, a moment later.</summary>
public sealed class AwardResetLawnmower : SceneObjectAward<LawnmowerResetter>
{
    private const float Delay = 0.25f;

    protected override void Grant(LawnmowerResetter target) => After(Delay, target.ResetLawnmower);
}
