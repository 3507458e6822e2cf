/*
 * Granting the award tells the scene's SceneController to fade and load the configured scene type.
 */
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Awards;

namespace Housecat.Game.Unused.Spare;

public sealed class AwardLoadScene : SceneObjectAward<SceneController>
{
    internal SceneType _sceneType;

    protected override void Grant(SceneController controller) => controller.FadeToLoadScene(_sceneType);
}
