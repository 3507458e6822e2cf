/*
 * Fades to the granny's house when its handler is called.
 */
namespace Housecat.Game.Application.Scenes;

public sealed class TutorialSceneController : SceneController
{
    [Uncalled]
    public void LoadSceneHandler() => FadeToLoadScene(SceneType.GrannyHouseScene);
}
