/*
 * Builds three cards on one canvas: a strip that reports a finished task, a popup with its reward
 * and an offer to double it, and a request for a rating. Each builder returns the component that
 * runs its card, and Add passes these to controllers on the canvas, which stay active while the
 * popups' holders are hidden. The two popups share their entrance, through PopIn, and their
 * handling of the keyboard, through ClosedByEnter.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Hud.TaskScreens;

namespace Housecat.Content.Hud.TaskScreens;

/// <summary>The cards that may follow a finished task.</summary>
internal static class OfferPopups
{
    /// <summary>
    /// Five stars of 32 with four gaps of 4 take 176 of the row's 190.
    /// </summary>
    private const int Stars = 5;

    /// <summary>
    /// Twelve rays stand 30 degrees apart, and each is about 15 wide, so rays and gaps look equal.
    /// They are white so that the image can tint them.
    /// </summary>
    private static readonly Sprite Rays = Icon.Plain(
        page => page.Around(50, 50, 12, ray => ray.Path("M0 0 L-6.5 -48 Q0 -51 6.5 -48 Z", Colour.White)),
        size: 150
    );

    public static void Add(SceneObject root, CardStage stage)
    {
        var screen = Canvas.OnScreen("Popups", CanvasOrder.Popups, root);
        // Made before the chain below because the canvas and FinishedTaskNews must get the same
        // instance.
        var cards = new TaskCompleteOfferLogic
        {
            popup = AddTaskComplete(screen, stage),
            rewardKey = "task_double_reward",
        };
        screen
            .With(cards)
            .With(
                new FinishedTaskNews
                {
                    _stage = stage,
                    _panel = AddTaskDone(screen),
                    _cards = cards,
                }
            );
        screen.With(new RateUSMobileController { _rateUsPopup = AddRateUs(screen, stage) });
    }

    /// <summary>
    /// Unlike the popups, this card is not hidden but starts at alpha 0, so its object is active
    /// from the beginning.
    /// </summary>
    private static TaskInfoPanel AddTaskDone(Canvas screen)
    {
        var card = screen
            .AddCard(Theme.Night, 20)
            .Sized(340, CardPlaces.TopHeight)
            .AtTop()
            .Shadowed()
            .Grouped(0)
            .Named("Task done");
        var tile = card.AddCard(Palette.Cream, 13).Sized(50).At(Anchor.Left, 7);
        // The fish is a child of the amount, so the two move and hide together. On the 340-wide
        // card the amount ends at 296 and the fish spans 300 to 326.
        var award = card.AddLine("", 18, Theme.Paper, 40, Anchor.Right).At(Anchor.Right, -44);
        award.AddImage(Glyphs.Money).Sized(26).CentredAt(Anchor.Right, 17);
        return card.SceneObject.Add(
            new TaskInfoPanel
            {
                iconImage = tile.AddImage(TaskIcons.Paw).Sized(44),
                titleLabel = card.AddLine("", 19, Palette.Butter, 190, Anchor.Left).At(Anchor.TopLeft, 68, -8),
                descriptionLabel = card.AddLine("", 16, Theme.Paper, 190, Anchor.Left).At(Anchor.BottomLeft, 68, 8),
                awardFishLabel = award,
            }
        );
    }

    private static TaskCompletePopup AddTaskComplete(Canvas screen, CardStage stage)
    {
        // The holder, not the card, is hidden and carries the animator and the popup; the card
        // below it is what scales and fades.
        var holder = screen.AddPanel("Task complete").Stretched().Hidden();
        // No larger than it must be: behind it is what it celebrates.
        var card = holder.AddPaper(324, 208).AtSide().Blocking();
        var ribbon = card.AddCard(Theme.Accent, Image.Round).Sized(200, 38).CentredAt(Anchor.Top).Shadowed();
        ribbon.AddLine("Task complete!", 21, Theme.Ink, 180);
        // Shares its centre with the task's picture, which is added later and so lies on top: 62
        // on 90 leaves 14 of rays showing on each side.
        card.AddImage(Rays, Palette.Butter).Sized(90).CentredAt(Anchor.TopLeft, 58, -66);

        var prize = card.AddCard(Theme.Night, Image.Round).Sized(84, 30).CentredAt(Anchor.TopLeft, 58, -124);
        prize.AddImage(Glyphs.Money).Sized(24).At(Anchor.Right, -8);
        // Exactly two buttons of 148 and the gap of 8.
        var buttons = card.AddPanel("Buttons").Sized(304, 42).At(Anchor.Bottom, 0, 17).AsRow(8);

        PopIn.Animate(holder, card, isLate: true);
        var popup = holder.SceneObject.Add(
            new TaskCompletePopup
            {
                _stage = stage,
                questImage = card.AddImage(TaskIcons.Paw).Sized(62).CentredAt(Anchor.TopLeft, 58, -66),
                _questText = card.AddParagraph("", 17, Theme.Ink, 196, 108).At(Anchor.TopLeft, 114, -30),
                _moneyRewardText = prize.AddLine("", 17, Theme.Paper, 44).At(Anchor.Left, 8),
                rewardButton = buttons.AddQuietButton("Watch ad: x2", 148, 42),
                closeButton = buttons.AddMainButton("Purrfect!", 148, 42),
            }
        );
        // While the cat is in play the pointer is captured.
        popup.rewardButton.AddKey("Ctrl", 17).CentredAt(Anchor.Bottom, -11, -5);
        // The key is about 37 wide around -11 and the mouse 20 wide around 20, so together they
        // span roughly -29 to 30 and look centred.
        popup.rewardButton.AddImage(Glyphs.LeftClick).Sized(20).CentredAt(Anchor.Bottom, 20, -5);
        return popup.ClosedByEnter();
    }

    private static RateUsPopup AddRateUs(Canvas screen, CardStage stage)
    {
        var holder = screen.AddPanel("Rate us").Stretched().Hidden();
        var card = holder.AddPaper(236, 138).AtSide().Blocking();
        card.AddLine("Like the game?", 20, Theme.Ink, 210).At(Anchor.Top, 0, -10);
        card.AddLine("Hold Ctrl, and click its stars.", 13, Theme.FaintInk, 210).At(Anchor.Top, 0, -36);
        var stars = card.AddPanel("Stars").Sized(190, 32).At(Anchor.Top, 0, -56).AsRow(4);

        PopIn.Animate(holder, card);
        // The spread runs the query once, so each star is created once and the array follows the
        // row from left to right.
        var popup = holder.SceneObject.Add(
            new RateUsPopup
            {
                _stage = stage,
                rateButtons =
                [
                    .. Enumerable.Range(0, Stars).Select(_ => stars.AddImage(TaskIcons.Star).Sized(32).AsButton()),
                ],
                closeButton = card.AddQuietButton("No, thanks", 130, 30).At(Anchor.Bottom, 0, 14),
                _thanks = "Thank you! That was worth a purr.",
            }
        );
        return popup.ClosedByEnter();
    }

    /// <summary>
    /// Call it only once closeButton is set, since it is read here at once. Being generic, it hands
    /// back the popup's own type, so a builder can end with it.
    /// </summary>
    private static TPopup ClosedByEnter<TPopup>(this TPopup popup)
        where TPopup : Popup
    {
        // First and Close are the same button, so the keyboard can only dismiss the card; the
        // reward and the stars are left to the pointer.
        popup.SceneObject.Add(
            new MenuKeys
            {
                First = popup.closeButton,
                Close = popup.closeButton,
                IsOverPlay = true,
                EnterSign = popup.closeButton.AddKey("Enter", 17).CentredAt(Anchor.Bottom, 0, -5).SceneObject,
            }
        );
        return popup;
    }
}
