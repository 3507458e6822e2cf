/*
 * Mirrors the carousel's centred page in the menu's buttons. Waking collects the pages among the
 * children and applies the starting one; after that each PageCentred event selects a page by
 * index, and the play button passes its click to the page chosen last.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Services;

namespace Housecat.Game.Hud.Menus;

/// <summary>Keeps the main menu's buttons in step with the page in the middle of its carousel.</summary>
public sealed class MainMenuTargetRoomLogic : Component
{
    internal Carousel _carousel;
    internal Button playButton;
    internal Image playButtonImage;
    internal SceneObject defaultButtonContent;
    internal SceneObject tryButtonContent;
    internal Button leftButton;
    internal Button rightButton;

    private IMainMenuTargetRoomPanel[] _mainMenuTargetRoomPanels = [];
    private IMainMenuTargetRoomPanel? _chosen;

    /// <summary>
    /// The id indexes the pages in the order GetAllInChildren returned them, so that order has to
    /// match the carousel's, and an id outside it throws.
    /// </summary>
    public void ActivatePanel(int id)
    {
        _chosen = _mainMenuTargetRoomPanels[id];
        // The arrows stop at the ends: of three pages, 0 disables left and 2 disables right. A
        // single page disables both.
        leftButton.Interactable = id != 0;
        rightButton.Interactable = id + 1 != _mainMenuTargetRoomPanels.Length;
        playButton.Interactable = !_chosen.IsLocked;
        playButtonImage.Sprite = _chosen.ButtonSprite;

        // Only a page that opens a link gets the try content, and each time it is chosen a
        // promotion view is reported.
        var link = _chosen as MainMenuTargetURLPanel;
        tryButtonContent.SetActive(link is not null);
        defaultButtonContent.SetActive(link is null);
        if (link is not null)
            Analytics.CrossPromoShow(link.AnalText);
    }

    protected override void OnWake()
    {
        _mainMenuTargetRoomPanels = GetAllInChildren<IMainMenuTargetRoomPanel>();
        // Without pages nothing is chosen, and Play does nothing.
        if (_mainMenuTargetRoomPanels.Length > 0)
            ActivatePanel(_carousel.StartingPage);
    }

    protected override void OnEnable()
    {
        _carousel.PageCentred += FollowCarousel;
        playButton.Clicked += Play;
    }

    protected override void OnDisable()
    {
        _carousel.PageCentred -= FollowCarousel;
        playButton.Clicked -= Play;
    }

    private void FollowCarousel(int centred, int previous) => ActivatePanel(centred);

    private void Play() => _chosen?.Play();
}
