namespace Housecat.Engine.Animation.Clips;

/// <summary>
/// A finished animation. It holds offsets from the rest pose and finds its bones by name, so one clip serves any
/// number of figures. Times given as a phase count in clip lengths and run on past 1.
/// </summary>
public sealed class Clip : Motion
{
    private readonly Track? _root;
    private readonly ClipEvent[] _events;

    internal Clip(string name, float length, bool loops, Track[] tracks, Track? root, ClipEvent[] events) =>
        (Name, Length, Loops, Tracks, _root, _events) = (name, length, loops, tracks, root, events);

    public string Name { get; }

    /// <summary>Seconds.</summary>
    public float Length { get; }
    public bool Loops { get; }
    public bool HasRootMotion => _root is not null;

    internal Track[] Tracks { get; }
    internal override IEnumerable<Clip> Clips => [this];

    /// <summary>The same motion from its end to its start: sitting down becomes standing up.</summary>
    public Clip Reversed(string? name = null) =>
        new(
            name ?? Name,
            Length,
            Loops,
            Array.ConvertAll(Tracks, each => each.Reversed()),
            _root?.Reversed(),
            [.. Enumerable.Reverse(_events).Select(each => each with { Phase = 1 - each.Phase })]
        );

    /// <summary>How the root moves between two phases, through as many loops as lie between them.</summary>
    public RootStep RootMotion(double from, double to)
    {
        if (_root is null)
            return default;
        var step = default(RootStep);
        var start = RootAt(Wrap(from));
        var laps = Loops ? (int)(Math.Floor(to) - Math.Floor(from)) : 0;
        for (; laps != 0; laps -= Math.Sign(laps))
        {
            step = step.Then(start.To(RootAt(laps > 0 ? 1 : 0)));
            start = RootAt(laps > 0 ? 0 : 1);
        }
        return step.Then(start.To(RootAt(Wrap(to))));
    }

    internal float Wrap(double phase) => (float)(Loops ? phase - Math.Floor(phase) : Math.Clamp(phase, 0, 1));

    /// <summary>
    /// Adds the events after <paramref name="from"/> up to <paramref name="to"/>, in either direction.
    /// </summary>
    /// <param name="isFirstStep">Whether an event right at the start counts too.</param>
    internal void CollectEvents(double from, double to, bool isFirstStep, List<string> into)
    {
        foreach (var (name, phase) in _events)
        {
            var passes = Passes(from - phase, to - phase);
            if (isFirstStep && Wrap(from) == phase)
                passes++;
            for (; passes > 0; passes--)
                into.Add(name);
        }
    }

    internal override void Gather(Dictionary<int, float> parameters, float weight, List<WeightedClip> into) =>
        into.Add(new WeightedClip(this, weight));

    private int Passes(double from, double to)
    {
        if (to < from)
            (from, to) = (-from, -to);
        if (Loops)
            return (int)(Math.Floor(to) - Math.Floor(from));
        return from < 0 && to >= 0 ? 1 : 0;
    }

    private RootStep RootAt(float phase) => new(_root!.At(phase));
}
