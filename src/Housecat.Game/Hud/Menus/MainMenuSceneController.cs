/*
 * Delays a fade to another scene by a moment; as an iterator, the routine does nothing until a
 * caller such as StartRoutine runs it.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Hud.Menus;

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
