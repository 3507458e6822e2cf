namespace Housecat.Game.Quests.Awards;

public sealed class AwardEnableScreen : SceneObjectAward<TutorialVideoController>
{
    internal int _screenIndex;

    protected override void Grant(TutorialVideoController screens) => screens.SetActiveScreen(_screenIndex);
}
