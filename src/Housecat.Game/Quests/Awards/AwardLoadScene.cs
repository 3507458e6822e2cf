/*
 * Leaves for the scene of type _sceneType through the scene controller's fade, not by loading it
 * directly.
 */
using Housecat.Game.Core.SceneControllers;
using Housecat.Game.Core.SceneLoading;

namespace Housecat.Game.Quests.Awards;

public sealed class AwardLoadScene : SceneObjectAward<SceneController>
{
    internal SceneType _sceneType;

    protected override void Grant(SceneController controller) => controller.FadeToLoadScene(_sceneType);
}
