/*
 * Builds the main menu in code: a title, a paper card with a carousel of rooms, a Play button and
 * two arrows, a quit button, and publisher links where they are set. Build adds the pages first,
 * through AddRoom and AddPage, and each page carries a panel that says where it leads. The
 * carousel and the card's buttons then go to one MainMenuTargetRoomLogic, and its arrows go on to
 * MenuKeys. Locks are read from the quest system once, during the build, and reach the pages as
 * plain flags.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Quests.ScenePoints.Locks;
using Housecat.Game.Quests.Story;
using Housecat.Publisher.Storage;

namespace Housecat.Content.Hud.Menus;

/// <summary>The carousel of rooms, its buttons, and the publisher's links where it has any.</summary>
internal static class MainMenuScreen
{
    private const float PageWidth = 360;
    private const float PageHeight = 330;
    private const float PictureWidth = 300;
    private const float PictureHeight = 240;

    public static SceneObject Build(QuestSystem quests)
    {
        var screen = Canvas.OnScreen("Main menu", CanvasOrder.Splash);
        screen.AddLine("Housecat", 92, Theme.Paper, 520).Legible().CentredAt(Anchor.TopLeft, 310, -100);

        var card = screen.AddPaper(560, 560).At(Anchor.Right, -70);
        card.AddLine("Pick a room to ruin", 34, Theme.Ink, 500).At(Anchor.Top, 0, -22);
        // The carousel is 400 wide in a card of 560, which leaves 80 on each side for the arrows.
        var carousel = card.AddCarousel(PageWidth + 40).Sized(PageWidth + 40, PageHeight).At(Anchor.Top, 0, -88);
        AddRoom(carousel, "Kitten school", Landmarks.School, SceneType.TutorialScene);
        AddRoom(carousel, "Granny's house", Landmarks.House, SceneType.GrannyHouseScene);
        AddRoom(carousel, "The secret room", Landmarks.Den, SceneType.SecretRoomScene);
        // The tag type picks the map points to ask about. One matching point in state 0 is enough
        // to lock the room; if no point carries the tag, Any returns false and the room counts as
        // open. Rooms added without this argument are open by default.
        AddRoom(
            carousel,
            "The garage",
            Landmarks.Garage,
            SceneType.GrannyGarageScene,
            IsLocked<MapPointGarageTag>(quests)
        );
        AddRoom(carousel, "The street", Landmarks.Street, SceneType.OutsideScene, IsLocked<MapPointStreetTag>(quests));
        AddRoom(
            carousel,
            "The butcher's",
            Landmarks.Butcher,
            SceneType.ButcherShopScene,
            IsLocked<MapPointButcherTag>(quests)
        );
        // This goes by the order in which pages were added, so a room inserted at the front
        // changes where the carousel opens.
        carousel.StartingPage = 1;

        // An empty link leaves its page or button out altogether. Both strings must be non-null,
        // because their Length is read. The promotion page is added after the rooms, so it comes
        // last.
        var links = PublisherSettings.Current;
        if (links.crossPromoLink.Length > 0)
            AddPage(carousel, "More games", Landmarks.Rocket)
                .With(new MainMenuTargetURLPanel { url = links.crossPromoLink });
        if (links.communityLink.Length > 0)
            AddCommunityButton(screen);

        // The button's own caption is blank because it gets two separate ones just below, which
        // the logic receives as its default and try contents.
        var play = card.AddMainButton("", 280, 76).At(Anchor.Bottom, 0, 34).Named("Play");
        var logic = new MainMenuTargetRoomLogic
        {
            _carousel = carousel,
            playButton = play,
            playButtonImage = play.Require<Image>(),
            defaultButtonContent = play.AddLine("Play", 38, Theme.Ink, 240).SceneObject,
            tryButtonContent = play.AddLine("Try it", 38, Theme.Ink, 240).SceneObject,
            leftButton = AddArrow(card, "Previous", side: -1, carousel.GoToPrevious),
            rightButton = AddArrow(card, "Next", side: 1, carousel.GoToNext),
        };
        var quit = screen.AddQuietButton("Quit the game", 200).At(Anchor.TopRight, -Theme.Margin, -Theme.Margin);
        quit.Clicked += Runtime.Current.Application.Quit;
        card.With(logic);
        screen.With(new MenuKeys { First = play, Pages = (logic.leftButton, logic.rightButton) });
        return screen.SceneObject;
    }

    /// <summary>A place is open here when it is open on the secret room's map.</summary>
    private static bool IsLocked<TMapPoint>(QuestSystem quests) =>
        quests
            .GetAllInChildren<ScenePointChangeMapPointState>()
            .Any(point => point._objectTags.Contains(typeof(TMapPoint)) && point.StateIndex == 0);

    /// <summary>
    /// Adds a page whose panel knows the scene and the lock. The veil is made for open rooms too
    /// and handed over as blockObject. It is added after the picture and repeats its size and its
    /// offset of -20, so a change to one must be made to both.
    /// </summary>
    private static void AddRoom(
        Carousel carousel,
        string name,
        Action<Sketch> draw,
        SceneType scene,
        bool isLocked = false
    )
    {
        var page = AddPage(carousel, name, draw);
        var veil = page.AddBox(Theme.Sand.WithAlpha(0.55f)).Sized(PictureWidth, PictureHeight).At(Anchor.Top, 0, -20);
        veil.AddCard(Theme.Dusk, 18).Sized(170, 58).AddLine("Locked", 32, Theme.Paper, 150);
        page.With(
            new MainMenuTargetRoomPanel
            {
                sceneType = scene,
                isLocked = isLocked,
                blockObject = veil.SceneObject,
            }
        );
    }

    /// <summary>
    /// Returns the page itself, not the picture, so that the caller can attach the panel that gives
    /// it a target. The picture ends 20 + 240 = 260 below the top, which leaves 70 of the 330 for
    /// the name.
    /// </summary>
    private static Image AddPage(Carousel carousel, string name, Action<Sketch> draw)
    {
        var page = carousel.AddCard(Theme.Sand, 24).Sized(PageWidth, PageHeight).Named(name);
        page.AddImage(Sprite.From(Landmarks.Painting(name, draw)))
            .Sized(PictureWidth, PictureHeight)
            .At(Anchor.Top, 0, -20);
        page.AddLine(name, 34, Theme.Ink, PageWidth - 30).At(Anchor.Bottom, 0, 20);
        return page;
    }

    /// <summary>
    /// The side is -1 or 1 and sets both the place and the turn of the one chevron glyph. At 234
    /// from the middle, a disc 60 across covers 204 to 264, between the carousel's edge at 200 and
    /// the card's at 280. Vertically it is centred on the carousel, which starts at -88.
    /// </summary>
    private static Button AddArrow(Image card, string name, float side, Action turn)
    {
        var button = card.AddDisc(Theme.Accent, 60)
            .CentredAt(Anchor.Top, side * 234, -88 - PageHeight / 2)
            .Named(name)
            .AsButton();
        button.AddImage(Glyphs.Chevron, Theme.Ink).Sized(44).Transform.LocalRotation = Quaternion.Euler(
            0,
            0,
            side * 90
        );
        button.Clicked += turn;
        return button;
    }

    /// <summary>
    /// Two looks fill the same panel, and the plain one starts hidden. The button sits on the
    /// panel, not on a look, so one button serves both, and the listener gets both looks.
    /// </summary>
    private static void AddCommunityButton(Canvas screen)
    {
        var place = screen
            .AddPanel("Community")
            .Sized(260, 54)
            .At(Anchor.BottomLeft, Theme.Margin * 2, Theme.Margin * 2);
        var plain = Look(Theme.Sand, "Meet other cats");
        var paying = Look(Theme.Accent, "Meet other cats: +100 fish");
        plain.Hidden();
        place.SceneObject.Add(new Button { TargetGraphic = paying });
        place.With(new DiscordButtonListener { defaultButtonVisual = plain, moneyButtonVisual = paying });

        Image Look(Colour colour, string caption)
        {
            var look = place.AddCard(colour, 18).Stretched();
            look.AddLine(caption, 22, Theme.Ink, 240);
            return look;
        }
    }
}
