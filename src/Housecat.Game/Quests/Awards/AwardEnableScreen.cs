using Housecat.Game.Props.Televisions;

namespace Housecat.Game.Quests.Awards;

/// <summary>Moves the tutorial on to another of its screens.</summary>
public sealed class AwardEnableScreen : SceneObjectAward<TutorialVideoController>
{
    internal int _screenIndex;

    protected override void Grant(TutorialVideoController target) => target.SetActiveScreen(_screenIndex);
}
