using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Engine.Logging;
using Housecat.Engine.Scenes;

namespace Housecat.Testing;

/// <summary>A runtime stepped by hand, in which an exception that the engine would only log fails the test.</summary>
public class TestRuntime : IDisposable
{
    private readonly List<LogEntry> _entries = [];
    private readonly Queue<LogEntry> _failures = [];

    public TestRuntime(RuntimeOptions? options = null)
    {
        Runtime = new Runtime((options ?? new RuntimeOptions()) with { LogSink = new Recorder(this) });
    }

    /// <summary>Takes over a runtime that somebody else made, such as one with a window.</summary>
    protected TestRuntime(Runtime runtime)
    {
        Runtime = runtime;
        runtime.Log.OnEntry += new Recorder(this).Write;
    }

    public Runtime Runtime { get; }

    /// <summary>The keys, mouse and touch screen that the runtime reads.</summary>
    public ScriptedInput Input => (ScriptedInput)Runtime.Input.Source;

    public Scene Scene => Runtime.Scene;

    public IReadOnlyList<LogEntry> Entries => _entries;

    /// <summary>The text of everything logged so far.</summary>
    public IReadOnlyList<string> Messages => [.. _entries.ToArray().Select(entry => entry.Text)];

    public SceneObject Spawn(SceneObject root)
    {
        using (Runtime.Enter())
            Scene.Spawn(root);
        ThrowIfFailed();
        return root;
    }

    public T Spawn<T>()
        where T : Component, new() => Spawn(new T());

    /// <summary>Spawns the component on an object of its own.</summary>
    public T Spawn<T>(T component, Vector3 at = default)
        where T : Component
    {
        using var _ = Runtime.Enter();
        var holder = new SceneObject(typeof(T).Name);
        holder.Transform.Position = at;
        holder.Add(component);
        Spawn(holder);
        return component;
    }

    public void RunFrames(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            RunFrame();
            ThrowIfFailed();
        }
    }

    public void RunSeconds(float seconds) => RunFrames((int)MathF.Round(seconds * Runtime.Time.TargetFrameRate));

    /// <summary>Runs until the condition holds, and returns the seconds that took.</summary>
    public float RunUntil(
        Func<bool> condition,
        float withinSeconds,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string description = ""
    )
    {
        var start = Runtime.Time.RealTime;
        while (!condition())
        {
            if (Runtime.Time.RealTime - start > withinSeconds)
                throw new TimeoutException($"Still false after {withinSeconds} s: {description}");
            RunFrames();
        }

        return Runtime.Time.RealTime - start;
    }

    /// <summary>Bytes that this thread allocates in that many frames, after as many to warm up.</summary>
    public long AllocatedIn(int frames)
    {
        RunFrames(frames);
        return Allocation.Of(() => RunFrames(frames));
    }

    public void Dispose()
    {
        Runtime.Dispose();
        GC.SuppressFinalize(this);
        ThrowIfFailed();
    }

    protected virtual void RunFrame() => Runtime.RunFrame(1f / Runtime.Time.TargetFrameRate);

    private void ThrowIfFailed()
    {
        if (!_failures.TryDequeue(out var first))
            return;

        _failures.Clear();
        throw new InvalidOperationException($"An exception was logged. {first.Text}", first.Exception);
    }

    private sealed class Recorder(TestRuntime test) : ILogSink
    {
        public void Write(LogEntry entry)
        {
            test._entries.Add(entry);
            if (entry.Exception is not null)
                test._failures.Enqueue(entry);
        }
    }
}
