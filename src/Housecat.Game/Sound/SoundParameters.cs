namespace Housecat.Game.Sound;

/// <summary>The names of the parameters that the game's sounds understand.</summary>
public static class SoundParameters
{
    /// <summary>
    /// What is touched: 0 ordinary, 1 fabric, 2 hard (for a paw, metal). A paw also knows 3 tiles and 4 grass.
    /// </summary>
    public const string SurfaceType = "surface_type";

    /// <summary>0 as the claws slide out, 1 as they go back.</summary>
    public const string ClawsState = "Claws_state";

    /// <summary>1 while a picture swings.</summary>
    public const string PictureMove = "picture_move";

    /// <summary>The piano key, in semitones from middle C.</summary>
    public const string Piano = "piano";
}
