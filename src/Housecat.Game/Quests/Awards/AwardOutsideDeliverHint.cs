using Housecat.Game.Props.Neighbours;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Awards;

/// <summary>Has the neighbour ask for his mail, or for catnip, when its task begins.</summary>
public sealed class AwardOutsideDeliverHint : SceneObjectAward<HarbeckDoor>
{
    internal bool _isMail;

    public override void OnTaskActivated(QuestTask task)
    {
        if (_isMail)
            Target?.ShowMailHint();
        else
            Target?.ShowCatnipHint();
    }

    protected override void Grant(HarbeckDoor target) { }
}
