namespace Housecat.Content.Hud;

/// <summary>The screen's canvases, from the back to the front.</summary>
public static class CanvasOrder
{
    public const int Overlays = -10;

    /// <summary>It takes whatever nothing else is pressed by.</summary>
    public const int LookPad = -9;
    public const int TaskList = -7;

    /// <summary>Below all else that has to be read.</summary>
    public const int Markers = -5;
    public const int Controls = 0;
    public const int Watch = 5;

    /// <summary>Of the way to what a hint is about, which nobody sees under a button.</summary>
    public const int Arrows = 6;
    public const int Popups = 10;
    public const int Splash = 15;
    public const int Fade = 20;
    public const int OverFade = 25;

    /// <summary>A pause stops a fade where it is, however dark.</summary>
    public const int Pause = 30;
}
