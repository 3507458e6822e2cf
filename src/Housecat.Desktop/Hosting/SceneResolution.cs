namespace Housecat.Desktop.Hosting;

/// <summary>
/// Draws the scene at a lower resolution before pictures come late, and sharpens it again when there is time. It goes
/// in small steps, which the eye doesn't catch.
/// </summary>
internal sealed class SceneResolution(double secondsForPicture)
{
    private const int PicturesToJudge = 12;

    /// <summary>Judgements in a row. Looking about, one passes easy views all the time.</summary>
    private const int CalmToSharpen = 2;

    /// <summary>
    /// The same where pictures came late again right after they were sharpened, or that would go on for ever.
    /// </summary>
    private const int MostCalmToSharpen = 64;

    /// <summary>
    /// Of a picture's time. Shapes, smoothing, the interface and the game take the rest at any resolution.
    /// </summary>
    private const double ShareOfPixels = 0.25;

    private static readonly float[] Scales = [1f, 0.92f, 0.85f, 0.78f, 0.72f, 0.66f];

    /// <summary>The first step down.</summary>
    public static float Softer => Scales[1];

    private int _step;
    private int _pictures;
    private double _seconds;
    private double _longest;
    private int _calm;
    private int _calmToSharpen = CalmToSharpen;

    /// <summary>Judgements until the last sharpening counts as a success.</summary>
    private int _trial;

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
            if (_trial > 0)
                _calmToSharpen = Math.Min(_calmToSharpen * 2, MostCalmToSharpen);
            (_trial, _calm) = (0, 0);
            _step = Math.Min(_step + 1, Scales.Length - 1);
            return;
        }

        if (_trial > 0 && --_trial == 0)
            _calmToSharpen = CalmToSharpen;
        if (_step > 0 && TimeIfSharper(average) < secondsForPicture)
            _calm++;
        else
            _calm = 0;
        if (_calm < _calmToSharpen)
            return;

        _step--;
        (_trial, _calm) = (_calmToSharpen, 0);
    }

    private double TimeIfSharper(double average)
    {
        var sharper = Scales[_step - 1] / Scale;
        return average * (1 + (sharper * sharper - 1) * ShareOfPixels);
    }
}
