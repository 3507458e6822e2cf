namespace Housecat.Desktop.Hosting;

/// <summary>
/// Draws the scene at a lower resolution before pictures come late, and sharpens it again when there is time. It goes in
/// small steps, which the eye doesn't catch.
/// </summary>
internal sealed class SceneResolution(double secondsForPicture)
{
    private const int PicturesToJudge = 12;

    /// <summary>Judgements in a row. Looking about, one passes easy views all the time.</summary>
    private const int CalmToSharpen = 4;

    private static readonly float[] Scales = [1f, 0.92f, 0.85f, 0.78f, 0.72f, 0.66f];

    private int _step;
    private int _pictures;
    private double _seconds;
    private double _longest;
    private int _calm;

    /// <summary>A share of the screen's resolution.</summary>
    public float Scale => Scales[_step];

    /// <param name="seconds">What a picture took, with the game's frames before it.</param>
    public void Count(double seconds)
    {
        _seconds += seconds;
        _longest = Math.Max(_longest, seconds);
        if (++_pictures < PicturesToJudge)
            return;

        // A hitch says nothing about the next picture.
        Judge((_seconds - _longest) / (_pictures - 1));
        (_pictures, _seconds, _longest) = (0, 0, 0);
    }

    private void Judge(double average)
    {
        if (average > secondsForPicture)
        {
            _step = Math.Min(_step + 1, Scales.Length - 1);
            _calm = 0;
            return;
        }

        var sharper = Scales[Math.Max(_step - 1, 0)] / Scale;
        _calm = average * sharper * sharper < secondsForPicture ? _calm + 1 : 0;
        if (_calm < CalmToSharpen)
            return;

        _step = Math.Max(_step - 1, 0);
        _calm = 0;
    }
}
