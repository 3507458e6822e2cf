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
    private const int Lines = 3;
    private const float Width = 380;
    private const float Padding = 8;
    private const float HeaderHeight = 56;
    private const float LineHeight = 72;
    private const float LinePitch = LineHeight + Padding;

    public static void Add(Canvas screen, CatWatchPC watch)
    {
        var holder = screen.AddPanel("Task screen").Stretched().Grouped();
        var menu = holder.AddPanel("Task menu").Stretched();
        var card = menu.AddCard(Theme.Night, 20)
            .Sized(Width, HeightFor(Lines))
            .At(Anchor.TopLeft, Theme.Margin, -112)
            .Shadowed();
        var page = card.AddPanel("Page").Stretched(0, 0, 0, Padding / 2).Masked();
        watch.mainCanvas = menu.SceneObject;

        AddHeadings(page, watch);
        var expand = page.AddPanel("Expand").Sized(44).At(Anchor.TopRight, -8, -6);
        var arrow = watch._expandButtonImage = expand.AddImage(Glyphs.Chevron, Theme.FaintPaper).Sized(26);
        // Masked below the headings, since the folded list moves the line in progress up to the first place.
        var lines = page.AddPanel("Lines")
            .Stretched(0, HeaderHeight, 0, 0)
            .Masked()
            .AddPanel("Moving lines")
            .Stretched();
        watch._taskPanels = [.. Enumerable.Range(0, Lines).Select(slot => AddLine(lines, slot, holder, watch))];
        watch._taskScreen = holder.SceneObject.Add(
            new TaskScreen
            {
                _catWatch = watch,
                expandButton = expand.SceneObject.Add(new Button { TargetGraphic = arrow }),
                expandButtonImage = arrow,
                taskBackgroundRT = card.Panel,
                _lines = lines,
                hidedTaskBackgroundSizeDelta = new(Width, HeightFor(1)),
                hidedTaskBackgroundAnchorPos = card.Panel.AnchoredPosition,
            }
        );
    }

    private static float HeightFor(int lines) => HeaderHeight + lines * LinePitch;

    private static void AddHeadings(Panel page, CatWatchPC watch)
    {
        watch._phaseNameText = Heading("");
        watch._finishPhaseNameText = Heading("All done!").Hidden();
        watch._tasksTitleText = page.AddLine(
                "Tasks. For a hint, hold Ctrl and click a bulb.",
                13,
                Theme.FaintPaper,
                300,
                Anchor.Left
            )
            .At(Anchor.TopLeft, 16, -33);
        watch._finishLocationTasksText = Closing(
            "The big jobs are done here.\nThere is mischief to be made elsewhere!"
        );
        watch._finishAllTasksText = Closing(
            "Well done, you magnificent menace!\nFound every blue fish? Done the dares\nup in the tree house?"
        );

        Label Heading(string text) => page.AddLine(text, 20, Theme.Accent, 310, Anchor.Left).At(Anchor.TopLeft, 16, -7);

        Label Closing(string text)
        {
            var label = page.AddParagraph(text, 17, Theme.Paper, Width - 32, LineHeight, Anchor.Left)
                .CentredAt(Anchor.Top, 0, -HeaderHeight - LineHeight / 2 + Padding)
                .Hidden();
            label.Transform.LocalScale = Vector3.Zero;
            return label;
        }
    }

    private static TaskPanel AddLine(Panel lines, int slot, Panel holder, CatWatchPC watch)
    {
        // The slots hang from the top, so that a line's local position does not depend on the card's height.
        var slots = lines.AddPanel("Slot").Sized(0).At(Anchor.Top);
        var line = slots
            .AddCard(Theme.Dusk, 14)
            .Sized(Width - 2 * Padding, LineHeight)
            .CentredAt(Anchor.Centre, 0, -slot * LinePitch - LineHeight / 2)
            .Named("Task line");

        var hintLine = line.AddCard(Theme.Accent, 14).Stretched().Named("Hint line").Hidden();
        hintLine.RingWidth = 3;
        var tile = line.AddCard(Palette.Cream, 11).Sized(56).At(Anchor.Left, 8);
        var hint = line.AddDisc(Theme.Accent, 30).At(Anchor.TopRight, -8, -8).Named("Hint");
        hint.AddImage(Glyphs.Bulb, Theme.Ink).Sized(20);
        line.AddImage(Glyphs.Money).Sized(20).At(Anchor.BottomRight, -6, 7);

        return new SceneObject($"Task panel {slot + 1}", holder.SceneObject).Add(
            new TaskPanel
            {
                _catWatch = watch,
                TaskPanelTransform = line.Panel,
                HintTaskLineInfo = hintLine.SceneObject.Add(new HintTaskLineInfo { image = hintLine }),
                _icon = tile.AddImage(TaskIcons.Paw).Sized(50),
                _taskNameText = line.AddLine("", 17, Palette.Butter, 204, Anchor.Left).At(Anchor.TopLeft, 73, -5),
                _taskDescriptionText = line.AddParagraph("", 14, Theme.Paper, 232, 38, Anchor.TopLeft)
                    .At(Anchor.TopLeft, 73, -29),
                _subTaskCountText = line.AddLine("", 16, Theme.Paper, 44, Anchor.Right)
                    .CentredAt(Anchor.TopRight, -66, -17),
                _moneyAwardText = line.AddLine("", 14, Theme.Paper, 28, Anchor.Right).At(Anchor.BottomRight, -28, 7),
                _hintButton = hint.AsButton(),
                _hintRewardImage = hint.AddImage(Glyphs.Gift).Sized(14).CentredAt(Anchor.TopRight).Hidden(),
            }
        );
    }
}
