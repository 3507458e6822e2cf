/*
 * Builds the task card of the watch: headings, three task lines and a button that folds the card.
 * The pieces are shared out between the watch, which gets the texts and task panels, TaskScreen,
 * which gets the card's parts and its two heights, and a FoldingLine on each line. The constants
 * describe both the open and the folded layout, so the sizes given to these components agree only
 * as long as they are derived from the same values.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Hud.TaskScreens;
using Housecat.Game.Hud.Watch;

namespace Housecat.Content.Hud.Watch;

/// <summary>The card of tasks under the open watch.</summary>
internal static class TaskList
{
    /// <summary>
    /// The number of slots made; both card heights follow from it.
    /// </summary>
    private const int Lines = 3;
    private const float Width = 312;
    private const float Padding = 6;
    private const float HeaderHeight = 46;
    private const float LineHeight = 62;
    private const float TextLeft = 52;
    /// <summary>
    /// 62 + 6 = 68 from the top of one open line to the top of the next.
    /// </summary>
    private const float LinePitch = LineHeight + Padding;
    /// <summary>
    /// 46 + 3 = 49: the header and the strip that the page leaves free at the card's bottom.
    /// </summary>
    private const float BorderHeight = HeaderHeight + Padding / 2;
    private const float FoldedLineHeight = 20;
    private const float FoldedGap = 2;

    /// <summary>Of the line under the chapter's name, which makes way for the tasks.</summary>
    private const float AdviceHeight = 20;

    /// <summary>Without the advice there is room for one open line and two folded ones.</summary>
    private const float FoldedHeight =
        BorderHeight - AdviceHeight + LinePitch + (Lines - 1) * (FoldedLineHeight + FoldedGap);

    public static void Add(Canvas screen, CatWatchPC watch)
    {
        // TaskScreen and the task panels belong to the holder, while the watch is given the menu
        // below it. Turning the menu off therefore hides the card but leaves them active.
        var holder = screen.AddPanel("Task screen").Stretched().Grouped();
        var menu = holder.AddPanel("Task menu").Stretched();
        var card = menu.AddCard(Theme.Night, 20)
            .Sized(Width, HeightFor(Lines))
            .At(Anchor.TopLeft, Theme.Margin / 2, -110)
            .Shadowed();
        // The mask cuts off what sticks out when the page moves or the card is folded.
        var page = card.AddPanel("Page").Stretched(0, 0, 0, Padding / 2).Masked();
        watch.mainCanvas = menu.SceneObject;

        // Keeps the full height and hangs from the top, so that folding the card does not stretch
        // or shift what is on it.
        var moving = page.AddPanel("Moving page").Sized(Width, HeightFor(Lines)).At(Anchor.Top);
        var advice = AddHeadings(moving, watch);
        // Belongs to the page and not to the moving part, so it stays in its corner.
        var expand = page.AddPanel("Expand").Sized(40).At(Anchor.TopRight, -4, -3);
        var arrow = watch._expandButtonImage = expand.AddImage(Glyphs.Chevron, Theme.FaintPaper).Sized(26);
        var lines = moving.AddPanel("Lines").Stretched(0, HeaderHeight, 0, 0);
        watch._taskPanels = [.. Enumerable.Range(0, Lines).Select(slot => AddLine(lines, slot, holder, watch))];
        // Folded, the card keeps its width and its place, which is read after the card has been
        // positioned; only the height changes, from 253 to 49 - 20 + 68 + 2 * 22 = 141.
        watch._taskScreen = holder.SceneObject.Add(
            new TaskScreen
            {
                _catWatch = watch,
                expandButton = expand.SceneObject.Add(new Button { TargetGraphic = arrow }),
                expandButtonImage = arrow,
                taskBackgroundRT = card.Panel,
                _page = moving,
                _lineList = lines,
                _advice = advice.Require<UiGroup>(),
                _adviceHeight = AdviceHeight,
                _borderHeight = BorderHeight,
                hidedTaskBackgroundSizeDelta = new(Width, FoldedHeight),
                hidedTaskBackgroundAnchorPos = card.Panel.AnchoredPosition,
            }
        );
    }

    /// <summary>
    /// For three lines, 49 + 3 * 68 = 253.
    /// </summary>
    private static float HeightFor(int lines) => BorderHeight + lines * LinePitch;

    /// <summary>Returns the advice.</summary>
    private static Panel AddHeadings(Panel page, CatWatchPC watch)
    {
        // The two headings lie on the same spot, so only one of them should be shown at a time.
        watch._phaseNameText = Heading("");
        watch._finishPhaseNameText = Heading("All done!").Hidden();
        // Has a group of its own so that it can fade without the headings.
        var advice = page.AddPanel("Advice").Stretched().Grouped();
        watch._tasksTitleText = advice
            .AddLine("Tasks. For a hint, hold Ctrl and click a bulb.", 12, Theme.FaintPaper, 262, Anchor.Left)
            .At(Anchor.TopLeft, 14, -26);
        watch._finishLocationTasksText = Closing(
            "The big jobs are done here.\nThere is mischief to be made elsewhere!"
        );
        watch._finishAllTasksText = Closing(
            "Well done, you magnificent menace!\nFound every blue fish? Done the dares\nup in the tree house?"
        );
        return advice;

        Label Heading(string text) => page.AddLine(text, 18, Theme.Accent, 250, Anchor.Left).At(Anchor.TopLeft, 14, -3);

        Label Closing(string text)
        {
            var label = page.AddParagraph(text, 17, Theme.Paper, Width - 32, LineHeight, Anchor.Left)
                .CentredAt(Anchor.Top, 0, -HeaderHeight - LineHeight / 2 + Padding)
                .Hidden();
            // Hidden and shrunk to nothing: to be seen, the label must be both shown and scaled
            // up.
            label.Transform.LocalScale = Vector3.Zero;
            return label;
        }
    }

    private static TaskPanel AddLine(Panel lines, int slot, Panel holder, CatWatchPC watch)
    {
        // The slots hang from the top, so that a line's local position does not depend on the card's height.
        var place = lines.AddPanel("Slot").Sized(0).At(Anchor.Top);
        // Slot 1 is centred at -68 - 31 = -99 and so covers 68 to 130 below the top of the list.
        // The mask trims the content when the line is folded to 20.
        var card = place
            .AddCard(Theme.Dusk, 14)
            .Sized(Width - 2 * Padding, LineHeight)
            .CentredAt(Anchor.Centre, 0, -slot * LinePitch - LineHeight / 2)
            .Masked()
            .Named("Task line");

        var line = card.AddPanel("Content").Stretched().Grouped();
        // A sibling of the content, not a child, so the ring keeps its strength when the content's
        // group fades.
        var hintLine = card.AddCard(Theme.Accent, 14).Stretched().Named("Hint line").Hidden();
        hintLine.RingWidth = 3;
        // Pivoted at the top, it shrinks towards its upper edge; at the folded scale of 0.5 its 38
        // become 19, which fits a folded line of 20.
        var tile = line.AddCard(Palette.Cream, 9).Sized(38).At(Anchor.TopLeft, 26, -6).Pivoted(Anchor.Top);
        var hint = line.AddDisc(Theme.Accent, 22).CentredAt(Anchor.TopRight, -15.5f, -14).Named("Hint");
        hint.AddImage(Glyphs.Bulb, Theme.Ink).Sized(15);
        line.AddImage(Glyphs.Money).Sized(16).At(Anchor.TopLeft, 28, -45);
        card.With(
            new FoldingLine
            {
                _place = place,
                _card = card,
                _content = line,
                _pictures = [tile.Transform, hint.Transform],
                _foldedHeight = FoldedLineHeight,
                _foldedRise = 5,
                _foldedPictureScale = 0.5f,
                _foldedAlpha = 0.75f,
                _gap = Padding,
                _foldedGap = FoldedGap,
            }
        );

        // Names count from 1 while slots count from 0. The icon is created before the tick, so the
        // tick covers it.
        return new SceneObject($"Task panel {slot + 1}", holder.SceneObject).Add(
            new TaskPanel
            {
                _catWatch = watch,
                TaskPanelTransform = card.Panel,
                HintTaskLineInfo = hintLine.SceneObject.Add(new HintTaskLineInfo { image = hintLine }),
                _icon = tile.AddImage(TaskIcons.Paw).Sized(34),
                _tick = AddTick(tile),
                _taskNameText = line.AddLine("", 16, Palette.Butter, 176, Anchor.Left).At(Anchor.TopLeft, TextLeft, -4),
                _taskDescriptionText = line.AddParagraph("", 14, Theme.Paper, 244, 36, Anchor.TopLeft)
                    .At(Anchor.TopLeft, TextLeft, -25),
                _subTaskCountText = line.AddLine("", 15, Theme.Paper, 38, Anchor.Right)
                    .CentredAt(Anchor.TopRight, -53, -16),
                _moneyAwardText = line.AddLine("", 12, Theme.Paper, 22, Anchor.Right).At(Anchor.TopLeft, 5, -44),
                _hintButton = hint.AsButton(),
                _hintRewardImage = hint.AddImage(Glyphs.Gift).Sized(14).CentredAt(Anchor.TopRight).Hidden(),
            }
        );
    }

    /// <summary>
    /// A child of the tile, so it shrinks along with it when the line folds. At 36 on a tile of 38
    /// it hides nearly the whole picture.
    /// </summary>
    private static Image AddTick(Image tile)
    {
        var disc = tile.AddDisc(Palette.Leaf, 36).Named("Tick").Hidden();
        disc.AddImage(Glyphs.Tick, Theme.Paper).Sized(28);
        return disc;
    }
}
