using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Menus;

/// <summary>A page of the main menu's carousel.</summary>
public interface IMainMenuTargetRoomPanel
{
    bool IsLocked { get; }

    /// <summary>The play button's picture while this page is in the middle.</summary>
    Sprite? ButtonSprite { get; }

    void Play();
}
