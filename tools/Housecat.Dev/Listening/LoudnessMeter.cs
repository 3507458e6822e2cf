namespace Housecat.Dev.Listening;

/// <summary>Loudness as broadcasters measure it (ITU-R BS.1770), in LUFS.</summary>
internal sealed class LoudnessMeter
{
    public const double Silence = -70;

    private const int Rate = 48_000;
    private const int StepFrames = Rate / 10;

    /// <summary>Steps that a moment of 0.4 s lasts.</summary>
    private const int StepsInMoment = 4;

    public const int FramesInMoment = StepFrames * StepsInMoment;

    /// <summary>How far below the average a moment may lie and still count towards it.</summary>
    private const double Gate = 10;

    private readonly Weighting _left = new(),
        _right = new();
    private readonly List<double> _steps = [];
    private double _energy;
    private int _frames;

    /// <summary>Of the loudest moment.</summary>
    public double Peak => ToLufs(Moments().DefaultIfEmpty().Max());

    /// <summary>Over all moments that aren't silent or far below the others.</summary>
    public double Average
    {
        get
        {
            var heard = Moments().Where(energy => ToLufs(energy) > Silence).ToList();
            if (heard.Count == 0)
                return Silence;
            var floor = ToLufs(heard.Average()) - Gate;
            return ToLufs(heard.Where(energy => ToLufs(energy) > floor).Average());
        }
    }

    public void Measure(ReadOnlySpan<Vector2> stereo)
    {
        foreach (var frame in stereo)
        {
            var (left, right) = (_left.Pass(frame.X), _right.Pass(frame.Y));
            _energy += left * left + right * right;
            if (++_frames < StepFrames)
                continue;

            _steps.Add(_energy / StepFrames);
            (_energy, _frames) = (0, 0);
        }
    }

    private static double ToLufs(double energy) => Math.Max(Silence, -0.691 + 10 * Math.Log10(energy + 1e-12));

    private IEnumerable<double> Moments()
    {
        for (var i = StepsInMoment; i <= _steps.Count; i++)
            yield return (_steps[i - 4] + _steps[i - 3] + _steps[i - 2] + _steps[i - 1]) / StepsInMoment;
    }

    /// <summary>The standard's two filters: the head's own boost of the treble, then less bass.</summary>
    private sealed class Weighting
    {
        private double _a1,
            _a2,
            _b1,
            _b2;

        public double Pass(double input)
        {
            var head = 1.53512485958697 * input + _a1;
            _a1 = -2.69169618940638 * input + 1.69065929318241 * head + _a2;
            _a2 = 1.19839281085285 * input - 0.73248077421585 * head;

            var output = head + _b1;
            _b1 = -2 * head + 1.99004745483398 * output + _b2;
            _b2 = head - 0.99007225036621 * output;
            return output;
        }
    }
}
