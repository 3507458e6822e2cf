/*
 * Fades from the tutorial to the granny's house when its handler is called.
 */
using Housecat.Game.Core.SceneLoading;

namespace Housecat.Game.Core.SceneControllers;

public sealed class TutorialSceneController : SceneController
{
    public void LoadSceneHandler() => FadeToLoadScene(SceneType.GrannyHouseScene);
}
