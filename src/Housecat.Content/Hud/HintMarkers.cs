/*
 * Makes a fixed pool of hidden markers on one canvas and gives it to a HintTargeter, while a
 * TasksHintLogic gets the watch's task panels and the colours. Each marker has two faces on the
 * same point, a pin for a thing in view and an arrow for the screen's edge, each in a group of its
 * own so that they can be shown apart.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Hud;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Hud.Watch;

namespace Housecat.Content.Hud;

/// <summary>The pins that show where a task's things are.</summary>
internal static class HintMarkers
{
    /// <summary>A task takes one for each of its things, though it shows only the nearest.</summary>
    private const int PoolSize = 120;

    /// <summary>Colours that no floor, lawn, water or slime has.</summary>
    private static readonly Colour[] Colours = [Palette.Lemon, Colour.Hex(0xC49BFF), Palette.Pink];

    /// <summary>
    /// The watch must have its task screen by now, because its background is read from it at once;
    /// GameInterface therefore builds the watch's parts first.
    /// </summary>
    public static void Add(SceneObject root, CatWatchPC watch)
    {
        var layer = Canvas.OnScreen("Hint markers", CanvasOrder.Markers, root).Grouped();
        // The arrows' canvas hangs under this layer but has its own order, 6 against -5, so arrows
        // show above the controls and pins below them.
        layer
            .With(
                new HintTargeter
                {
                    _hintTargets = [.. Enumerable.Range(0, PoolSize).Select(_ => AddMarker(layer))],
                    _taskList = watch._taskScreen.taskBackgroundRT,
                    _edge = Canvas.OnScreen("Hint arrows", CanvasOrder.Arrows, layer.SceneObject),
                }
            )
            .With(new HintTargeterInstaller())
            .With(new TasksHintLogic { _taskPanels = watch._taskPanels, _hintColors = Colours });
    }

    private static HintTarget AddMarker(Canvas layer)
    {
        // Without a size, it is a mere point from which the pin and the arrow are laid out.
        var marker = layer.AddPanel("Marker").Sized(0).CentredAt(Anchor.BottomLeft).Grouped().Hidden();
        var inView = marker.AddPanel("In view").Sized(0).Grouped();
        var pin = inView.AddImage(Glyphs.Pin).Sized(56).At(Anchor.Bottom, 0, 4);
        // The pin's round head has its middle at 40 of 100 units, 10 above the centre of the
        // picture. At a size of 56 that makes 5.6, so the disc sits in the middle of the head.
        var window = pin.AddDisc(Palette.Cream, 29).At(Anchor.Centre, 0, 5.6f);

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
                outScreenArrowImage = atEdge.AddImage(Glyphs.Pointer).Sized(38),
                outOfScreenArrowRT = atEdge,
                outScreenCanvasGroup = atEdge.Require<UiGroup>(),
            }
        );
    }
}
