/*
 * Builds three hidden signs on one canvas at the fade's depth and hands them to a DarkSign, along
 * with the fader. Add makes the empty groups first, since the DarkSign takes them, then fills each
 * through AddLights with prints, snores or stars. All three share the centre of the screen, so
 * they would overlap if shown together.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Notes;

namespace Housecat.Content.Hud;

/// <summary>
/// The pictures on the black screen between two scenes: a trail of paw prints, a cat that sleeps, and one that sees
/// stars.
/// </summary>
internal static class DarkSigns
{
    private const int Steps = 6;
    private const int Stars = 7;

    public static void Add(SceneObject root, Fader fader)
    {
        var screen = Canvas.OnScreen("Dark signs", CanvasOrder.Fade, root);
        var sign = screen.SceneObject.Add(
            new DarkSign
            {
                _fader = fader,
                _onItsWay = AddGroup(screen, "On its way"),
                _asleep = AddGroup(screen, "Asleep"),
                _seeingStars = AddGroup(screen, "Seeing stars"),
            }
        );

        var prints = AddLights(sign._onItsWay, cat: null);
        // The prints stand 52 apart about the centre, from -130 for step 0 to 130 for step 5, and
        // swap between -15 and 15 across the trail, as left and right paws do.
        for (var step = 0; step < Steps; step++)
            prints
                .AddImage(Glyphs.Paw, Theme.Accent)
                .Sized(40)
                .CentredAt(Anchor.Centre, (step - (Steps - 1) / 2f) * 52, step % 2 * 30 - 15)
                .Transform.LocalEulerAngles = new(0, 0, -90);

        var snores = AddLights(sign._asleep, Portraits.Sleeper);
        for (var z = 0; z < 3; z++)
            snores
                .AddLine("Z", 30 + z * 14, Theme.Paper, 80, Anchor.Centre)
                .CentredAt(Anchor.Centre, -10 + z * 34, 44 + z * 34);

        var stars = AddLights(sign._seeingStars, Portraits.Dazed);
        for (var star = 0; star < Stars; star++)
        {
            // A flat ellipse looks like a ring seen at a slant: the lower a star sits, the larger
            // it is. Star 2 is about 26 wide at height 73, star 5 about 42 at height 31.
            var (sin, cos) = MathF.SinCos(MathF.Tau * star / Stars);
            stars
                .AddImage(Glyphs.Star, Palette.Lemon)
                .Sized(34 - 8 * sin)
                .CentredAt(Anchor.Centre, cos * 92, 52 + sin * 22);
        }
    }

    private static UiGroup AddGroup(Canvas screen, string name) =>
        screen.AddPanel(name).Sized(260).CentredAt(Anchor.Centre).Grouped(0).Hidden().Require<UiGroup>();

    /// <summary>
    /// The cat goes in before the panel, so the lights lie over it. The trail of prints passes null
    /// and gets no cat.
    /// </summary>
    private static Panel AddLights(UiGroup sign, Sprite? cat)
    {
        if (cat is not null)
            sign.AddImage(cat).Sized(150).CentredAt(Anchor.Centre, 0, -30);
        return sign.AddPanel("Lights").Stretched();
    }
}
