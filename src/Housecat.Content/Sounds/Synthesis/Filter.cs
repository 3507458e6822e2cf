namespace Housecat.Content.Sounds.Synthesis;

/// <summary>A two-pole state-variable filter, which stays stable while it is swept.</summary>
internal struct Filter
{
    /// <summary>The sharpness that gives no peak at the cut-off.</summary>
    public const double Flat = 0.707;

    /// <summary>Samples between two tunings of a swept filter.</summary>
    public const int TuningInterval = 32;

    private const double HighestHertz = 0.47 * Wave.Rate;

    private double _slope;
    private double _damping;
    private double _scale;
    private double _bandState;
    private double _lowState;

    public void Tune(double hertz, double sharpness)
    {
        _slope = Math.Tan(Math.PI * Math.Min(hertz, HighestHertz) / Wave.Rate);
        _damping = 1 / sharpness;
        _scale = 1 / (1 + _slope * (_slope + _damping));
    }

    public (double Low, double Band, double High) Pass(double input)
    {
        var band = _scale * (_bandState + _slope * (input - _lowState));
        var low = _lowState + _slope * band;
        _bandState = 2 * band - _bandState;
        _lowState = 2 * low - _lowState;
        return (low, _damping * band, input - _damping * band - low);
    }
}
