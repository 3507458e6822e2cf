/*
 * Waits a hundredth of a second and then fades to the scene it is given. Calling the method only
 * creates the routine, and nothing happens until it is run.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Core.SceneLoading;

namespace Housecat.Game.Core.SceneControllers;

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
