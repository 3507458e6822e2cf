using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Hud.Menus;

/// <summary>A page of the main menu that leads to a scene.</summary>
public sealed class MainMenuTargetRoomPanel : Behaviour, IMainMenuTargetRoomPanel
{
    internal bool isLocked;
    internal SceneType sceneType;
    internal Sprite? buttonSprite;

    /// <summary>Shown over a locked room.</summary>
    internal SceneObject blockObject;

    public bool IsLocked => isLocked;
    public Sprite? ButtonSprite => buttonSprite;

    public void Play() => StartRoutine(Scene.Require<MainMenuSceneController>().LoadNextSceneRoutine(sceneType));

    protected override void OnWake() => blockObject.SetActive(isLocked);
}
