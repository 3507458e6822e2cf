/*
 * Builds the fader with its full-screen covers, shared out between two canvases: one under the
 * interface and one over it, where only the black cover lies. The covers start hidden, and the
 * fader holds them. The two dark-edged pictures are painted once, into static fields, and get
 * their colour from the cover that shows them.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using SkiaSharp;

namespace Housecat.Content.Hud;

/// <summary>The pictures that can cover the whole screen.</summary>
public static class ScreenOverlays
{
    private static readonly Sprite Vignette = DarkEdges(clearUpTo: 0.4f, solidFrom: 1f);
    private static readonly Sprite Tunnel = DarkEdges(clearUpTo: 0.25f, solidFrom: 0.6f);

    /// <summary>The scene's fader, on a new root. The cat takes its stars over to the camera.</summary>
    public static Fader CreateFader()
    {
        var root = new SceneObject("Fader");
        var underInterface = Canvas.OnScreen("Overlays", CanvasOrder.Overlays, root);
        var overInterface = Canvas.OnScreen("Fade", CanvasOrder.Fade, root);
        // Vignette, tunnel and pause veil also start at alpha 0, so switching one on shows nothing
        // until its alpha is raised.
        var fader = root.Add(
            new Fader
            {
                _viewScopeRenderer = Cover(underInterface, "View scope", Colour.White),
                _vignetteRenderer = Cover(underInterface, "Vignette", Theme.Night.WithAlpha(0), Vignette),
                _tunnelViewRenderer = Cover(underInterface, "Tunnel", Colour.Black.WithAlpha(0), Tunnel),
                _pauseScreenRenderer = Cover(underInterface, "Pause veil", Theme.Night.WithAlpha(0)),
                _blackScreenRenderer = Cover(overInterface, "Black", Colour.Black),
                _bangEffect = StarBursts.Bang(root.Transform),
            }
        );
        DarkSigns.Add(root, fader);
        return fader;
    }

    /// <summary>
    /// Without a sprite the cover is one flat colour.
    /// </summary>
    private static Image Cover(Canvas canvas, string name, Colour colour, Sprite? sprite = null)
    {
        var cover = canvas.AddBox(colour).Stretched().Named(name).Hidden();
        cover.Sprite = sprite;
        return cover;
    }

    /// <summary>Both limits are shares of the way from the middle to a corner.</summary>
    private static Sprite DarkEdges(float clearUpTo, float solidFrom)
    {
        const float Size = 128;
        return Sprite.Paint(
            Size,
            Size,
            canvas =>
            {
                // The radius is half the diagonal, 128 / √2 or about 90.5, so 1 is a corner and
                // the middle of an edge lies at 64 / 90.5, about 0.71. There the tunnel, solid
                // from 0.6, is already opaque, while the vignette is (0.71 - 0.4) / 0.6, about
                // half. White lets the cover's colour tint it.
                using var blend = SKShader.CreateRadialGradient(
                    new(Size / 2, Size / 2),
                    Size / MathF.Sqrt(2),
                    [SKColors.White.WithAlpha(0), SKColors.White],
                    [clearUpTo, solidFrom],
                    SKShaderTileMode.Clamp
                );
                using var paint = new SKPaint { Shader = blend };
                canvas.DrawPaint(paint);
            }
        );
    }
}
