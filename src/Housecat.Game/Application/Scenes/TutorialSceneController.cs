namespace Housecat.Game.Application.Scenes;

public sealed class TutorialSceneController : SceneController
{
    public void LoadSceneHandler() => FadeToLoadScene(SceneType.GrannyHouseScene);
}
