using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Services;

namespace Housecat.Game.Hud.Menus;

/// <summary>A page of the main menu that promotes another game.</summary>
public sealed class MainMenuTargetURLPanel : Component, IMainMenuTargetRoomPanel
{
    internal bool isLocked;
    internal string url = "";
    internal Sprite? buttonSprite;
    internal string analText = "brisholt";

    public bool IsLocked => isLocked;
    public Sprite? ButtonSprite => buttonSprite;

    /// <summary>The promoted game's name in analytics.</summary>
    public string AnalText => analText;

    public void Play()
    {
        Analytics.CrossPromoClick(analText);
        Application.OpenUrl(url);
    }
}
