/*
 * Waits a hundredth of a second, then starts the inherited fade and load. Calling the routine only
 * creates it.
 */
using Housecat.Engine.Routines;

namespace Housecat.Game.Application.Scenes;

public sealed class MainMenuSceneController : LockedCatSceneController
{
    /// <summary>Seconds.</summary>
    private const float LoadDelay = 0.01f;

    public IEnumerator<Wait> LoadNextSceneRoutine(SceneType nextScene)
    {
        yield return Wait.Seconds(LoadDelay);
        FadeToLoadScene(nextScene);
    }
}
