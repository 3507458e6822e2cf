using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Hud;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Interaction.Prompts;

namespace Housecat.Content.Hud;

/// <summary>The pins that show where a task's things are.</summary>
internal static class HintMarkers
{
    /// <summary>A task takes one for each of its things, though it shows only the nearest.</summary>
    private const int PoolSize = 120;

    /// <summary>Colours that no floor, lawn, water or slime has.</summary>
    private static readonly Colour[] Colours = [Palette.Lemon, Colour.Hex(0xC49BFF), Palette.Pink];

    /// <param name="obstacles">What the arrows at the edge of the screen keep clear of, from the edge inwards.</param>
    public static void Add(SceneObject root, TaskPanel[] panels, Panel[] obstacles, PressButtonInfo[] signs)
    {
        var layer = Canvas.OnScreen("Hint markers", CanvasOrder.Markers, root).Grouped();
        layer
            .With(
                new HintTargeter
                {
                    _hintTargets = [.. Enumerable.Range(0, PoolSize).Select(_ => AddMarker(layer))],
                    _lookUp = AddAdvice(layer, "Look up"),
                    _lookDown = AddAdvice(layer, "Look down"),
                    _stepOut = AddAdvice(layer, "Step out, and hop up", width: 184),
                    _obstacles = obstacles,
                    _signs = signs,
                }
            )
            .With(new HintTargeterInstaller())
            .With(new TasksHintLogic { _taskPanels = panels, _hintColors = Colours });
    }

    /// <summary>On a card of its own: pale letters alone are lost on a white plate.</summary>
    private static UiGroup AddAdvice(Canvas layer, string text, float width = 96)
    {
        var card = layer.AddCard(Theme.Night, 10).Sized(width, 28).CentredAt(Anchor.BottomLeft).Grouped(0);
        card.AddLine(text, 17, Theme.Paper, width - 8).CentredAt(Anchor.Centre);
        return card.Require<UiGroup>();
    }

    private static HintTarget AddMarker(Canvas layer)
    {
        var marker = layer.AddPanel("Marker").Sized(0).CentredAt(Anchor.BottomLeft).Grouped().Hidden();
        var inView = marker.AddPanel("In view").Sized(0).Grouped();
        var pin = inView.AddImage(Glyphs.Pin).Sized(56).At(Anchor.Bottom, 0, 4);
        var window = pin.AddDisc(Palette.Cream, 29).At(Anchor.Centre, 0, 5.6f);

        // Its tip is on the pivot, which lies on the edge of the screen.
        var atEdge = marker.AddPanel("At the edge").Sized(0).Grouped(0);
        return marker.SceneObject.Add(
            new HintTarget
            {
                image = pin,
                _window = window,
                _waySprite = Glyphs.WayThrough,
                _taskIcon = window.AddImage(TaskIcons.Paw).Sized(25),
                distanceLabel = inView.AddLine("", 15, Theme.Paper, 70).Legible().At(Anchor.Bottom, 0, 59),
                mainCanvasGroup = inView.Require<UiGroup>(),
                outScreenArrowImage = atEdge.AddImage(Glyphs.Pointer).Sized(38).At(Anchor.Top, 0, -8),
                outOfScreenArrowRT = atEdge,
                outScreenCanvasGroup = atEdge.Require<UiGroup>(),
            }
        );
    }
}
