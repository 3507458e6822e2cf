/*
 * Builds the strip of stats and the two components that keep it up to date. The strip goes to the
 * watch as its _screenOn, while StatsVisualizer and FishCounter live on the canvas and hold
 * references into the strip. Both hold the same money label, so a change to how it is written
 * concerns them both.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Watch;

namespace Housecat.Content.Hud.Watch;

/// <summary>Level, experience and money, beside the open watch.</summary>
internal static class StatsStrip
{
    public static void Add(Canvas screen, CatWatchPC watch, Transform eye)
    {
        // Along the 296 units lie the star from 5 to 51, the bar from 56 to 192, the fish from 200
        // to 232 and the money from 236 to 288.
        var strip = screen
            .AddCard(Theme.Night, Image.Round)
            .Sized(296, 48)
            .At(Anchor.TopLeft, 104, -34)
            .Shadowed()
            .Named("Stats");
        watch._screenOn = strip.Transform;

        var badge = strip.AddImage(Glyphs.Star, Palette.Mustard).Sized(46).CentredAt(Anchor.Left, 28, 1);
        var groove = strip.AddCard(Theme.Dusk, Image.Round).Sized(136, 10).At(Anchor.Left, 56, -9);
        var bar = groove.AddCard(Theme.Accent, Image.Round).Stretched();
        (bar.FillMode, bar.FillAmount) = (FillMode.Horizontal, 0);
        var money = strip.AddLine("0", 20, Theme.Paper, 52, Anchor.Left).At(Anchor.Left, 236);

        // At 312 it lies 16 beyond the strip's right end, yet as its child it still goes when the
        // strip goes.
        var beside = strip.AddPanel("Level news").Sized(130, 40).At(Anchor.Left, 312).Grouped(0);

        // On the canvas itself: the strip is off while the watch is shut, and these must go on listening.
        screen.With(
            new StatsVisualizer
            {
                _catWatch = watch,
                _levelText = badge.AddLine("1", 18, Theme.Ink, 22).CentredAt(Anchor.Centre, 0, -1),
                _levelNews = beside.AddLine("", 26, Palette.Lemon, 130, Anchor.Left).Legible(),
                _levelNewsGroup = beside.Require<UiGroup>(),
                _experienceText = strip.AddLine("", 14, Theme.Paper, 136).CentredAt(Anchor.Left, 124, 8),
                _expBar = bar,
                _moneyText = money,
                _fishIcon = strip.AddImage(Glyphs.Money).Sized(32).CentredAt(Anchor.Left, 216),
                _pff = StarBursts.LevelUp(eye),
            }
        );

        // It comes to rest above the total, which counts up meanwhile.
        var above = money.AddPanel("Above").Sized(70, 30).At(Anchor.Left, 0, 32);
        // The outer panel carries the offset from the total, so the gain's own resting place is
        // zero and its start of 10 is counted from there.
        var gain = above.AddPanel("Gain").Sized(70, 30).At(Anchor.Left).Grouped(0);
        screen.With(
            new FishCounter
            {
                incrementorGroup = gain.Require<UiGroup>(),
                incrementorLabel = gain.AddLine("", 20, Palette.Lemon, 70, Anchor.Left).Legible(),
                currentCountLabel = money,
                startIncrementOffsetedY = 10,
            }
        );
    }
}
