using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Tweening;

namespace Housecat.Engine.Animation.Authoring;

/// <summary>
/// Writes a clip as poses in time, and ends in <see cref="Once"/> or <see cref="Loop"/>. Times are seconds.
/// </summary>
/// <example><c>new ClipBuilder("Nod").Key(0, Pose.Rest).Then(0.3f, bowed).Event("Nodded").Hold(0.1f).Loop(1)</c></example>
/// <param name="skeleton">Needed only for poses that reach.</param>
public sealed class ClipBuilder(string name, Skeleton? skeleton = null)
{
    private readonly List<(float Time, Pose Pose, Ease? Ease)> _keys = [];
    private readonly List<(float Time, string Name)> _events = [];
    private readonly List<Func<float, Pose>> _additions = [];
    private Pose _base = Pose.Rest;

    private float End => _keys.Count == 0 ? 0 : _keys[^1].Time;

    /// <summary>A loop that holds one pose.</summary>
    public static Clip Still(string name, Pose pose, Skeleton? skeleton = null) =>
        new ClipBuilder(name, skeleton).Key(0, pose).Loop(1);

    /// <summary>A pose that every key is added to, such as sitting.</summary>
    public ClipBuilder Over(Pose pose)
    {
        _base += pose;
        return this;
    }

    /// <summary>Keeps the feet where they rest whatever the hips do, except in keys that place them.</summary>
    public ClipBuilder PlantFeet()
    {
        var standing = skeleton ?? throw new InvalidOperationException($"The clip \"{name}\" has no skeleton.");
        _base = standing.Legs.Aggregate(Pose.Rest, (pose, leg) => pose.Reach(leg.End, standing[leg.End])) + _base;
        return this;
    }

    /// <param name="ease">Of the way to this key; without one the motion flows through the keys.</param>
    public ClipBuilder Key(float time, Pose pose, Ease? ease = null)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(time, End);
        _keys.Add((time, pose, ease));
        return this;
    }

    /// <summary>A key some seconds after the last.</summary>
    public ClipBuilder Then(float seconds, Pose pose, Ease? ease = null) => Key(End + seconds, pose, ease);

    public ClipBuilder Hold(float seconds) => Then(seconds, _keys[^1].Pose);

    /// <summary>
    /// Goes to one pose and then the other, so many times, taking <paramref name="seconds"/> each way.
    /// </summary>
    public ClipBuilder Alternate(int times, float seconds, Pose first, Pose second)
    {
        for (var i = 0; i < times; i++)
            Then(seconds, first).Then(seconds, second);
        return this;
    }

    /// <summary>An event at the last key.</summary>
    public ClipBuilder Event(string eventName) => Event(End, eventName);

    public ClipBuilder Event(float time, string eventName)
    {
        _events.Add((time, eventName));
        return this;
    }

    /// <summary>Adds a swing to the pose and its opposite, for breathing, trembling or wagging.</summary>
    /// <param name="cycles">Over the whole clip.</param>
    /// <param name="lag">In cycles.</param>
    public ClipBuilder Sway(Pose pose, float cycles = 1, float lag = 0) =>
        Add(phase => pose * MathF.Sin((phase * cycles - lag) * MathF.Tau));

    /// <summary>Adds a pose worked out from the phase, 0 to 1.</summary>
    public ClipBuilder Add(Func<float, Pose> pose)
    {
        _additions.Add(pose);
        return this;
    }

    /// <summary>A clip that stops on its last pose. By default it ends at the last key.</summary>
    public Clip Once(float? length = null) => Bake(length ?? End, loops: false);

    /// <summary>A clip that comes round to its first key again at <paramref name="length"/>.</summary>
    public Clip Loop(float? length = null) => Bake(length ?? End, loops: true);

    private Clip Bake(float length, bool loops)
    {
        if (length <= 0)
            throw new InvalidOperationException($"The clip \"{name}\" has no length.");
        var keys = _keys.ConvertAll(key => key with { Pose = _base + key.Pose });
        if (keys.Count == 0)
            keys.Add((0, _base, null));
        var curves = keys.SelectMany(key => key.Pose.Values.Keys)
            .Distinct()
            .ToDictionary(channel => channel, channel => CurveOf(channel, keys, length, loops));
        var events = _events
            .OrderBy(each => each.Time)
            .Select(each => new ClipEvent(each.Name, MathF.Min(each.Time / length, 1)));
        return ClipBaker.Bake(name, length, loops, skeleton, PoseAt, [.. events]);

        Pose PoseAt(float phase) =>
            _additions.Aggregate(
                new Pose(curves.ToDictionary(each => each.Key, each => each.Value.At(phase * length))),
                (pose, addition) => pose + addition(phase)
            );
    }

    private static KeyedCurve CurveOf(
        Channel channel,
        List<(float Time, Pose Pose, Ease? Ease)> poses,
        float length,
        bool loops
    )
    {
        // Travel is never undone by a key that leaves it out, nor by the loop.
        var isRoot = channel == Channel.Root;
        var keys = new List<KeyedCurve.Key>();
        foreach (var (time, pose, ease) in poses)
        {
            if (pose.Values.TryGetValue(channel, out var value) || channel.RestsAtZero)
            {
                var staysPut = isRoot && keys.Count > 0 && !pose.Values.ContainsKey(channel);
                keys.Add(new KeyedCurve.Key(time, staysPut ? keys[^1].Value : value, ease));
            }
        }
        if (loops && keys[^1].Time < length)
            keys.Add(keys[0] with { Time = length, Value = keys[isRoot ? ^1 : 0].Value });
        return new KeyedCurve([.. keys], loops);
    }
}
