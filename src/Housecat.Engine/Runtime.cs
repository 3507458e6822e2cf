using Housecat.Engine.Animation;
using Housecat.Engine.Audio;
using Housecat.Engine.Graphics;
using Housecat.Engine.Injection;
using Housecat.Engine.Input;
using Housecat.Engine.Jobs;
using Housecat.Engine.Logging;
using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Storage;
using Housecat.Engine.Timing;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Engine;

/// <summary>Owns everything that runs. Runtimes share nothing, so many can run side by side, one to a thread.</summary>
public sealed class Runtime : IDisposable
{
    [ThreadStatic]
    private static Runtime? _current;

    private readonly Dictionary<Type, object> _states = [];
    private readonly List<IDisposable> _owned = [];
    private readonly MainThreadContext _context;
    private int _lastInstanceId;

    public Runtime(RuntimeOptions? options = null)
    {
        _current = this;
        MainThreadId = Environment.CurrentManagedThreadId;
        Options = options ?? new RuntimeOptions();
        Log = new Log(Options.LogSink);
        Time = new Clock();
        Random = new SeededRandom(Options.Seed);
        Container = new Container();
        Lifecycle = new Lifecycle(Log);
        Application = new Application(this);
        Scenes = new SceneDirector(this);
        Routines = new RoutineScheduler(this);
        _context = new MainThreadContext(Log);
        Loop = new FrameLoop(this, _context);
        Container.Bind(this);
        DataFolder = new DataFolder(Options.DataFolder);
        Settings = Own(new SettingsStore(DataFolder, text => Log.Warning(text, nameof(SettingsStore))));
        Graphics = Own(new GraphicsSystem(this));
        Interface = Own(new InterfaceSystem(this));
        Audio = Own(new AudioSystem(this, Options.SoundOutput));
        Jobs = Own(new JobSystem(this));
        Tweens = new TweenSystem(this);

        // Systems that share a phase of the frame run in the order they are made here.
        Physics = Own(new PhysicsWorld(this));
        Input = new InputSystem(this, Options.InputSource);
        Navigation = new PathFinder(this);
        Animation = new AnimationSystem(this);
    }

    /// <summary>The runtime that this thread last made or ran.</summary>
    public static Runtime Current =>
        _current ?? throw new InvalidOperationException("No runtime is running on this thread.");

    public RuntimeOptions Options { get; }

    public Log Log { get; }

    public Clock Time { get; }

    public SeededRandom Random { get; }

    /// <summary>The whole-run container, parent of every scene's.</summary>
    public Container Container { get; }

    public Application Application { get; }

    public GraphicsSystem Graphics { get; }

    public InterfaceSystem Interface { get; }

    public DataFolder DataFolder { get; }

    public AudioSystem Audio { get; }

    public SettingsStore Settings { get; }

    public JobSystem Jobs { get; }

    public TweenSystem Tweens { get; }

    public PathFinder Navigation { get; }

    public InputSystem Input { get; }

    public LayerNames Layers { get; } = new();

    public SceneDirector Scenes { get; }

    public Scene Scene => Scenes.Active;

    public FrameLoop Loop { get; }

    public PhysicsWorld Physics { get; }

    public bool IsDisposed { get; private set; }

    public bool IsMainThread => Environment.CurrentManagedThreadId == MainThreadId;

    internal AnimationSystem Animation { get; }

    internal Lifecycle Lifecycle { get; }

    internal RoutineScheduler Routines { get; }

    private int MainThreadId { get; set; }

    /// <summary>
    /// Runs the game for that long and draws once. A longer time than <see cref="Clock.FrameLength"/> is run in several
    /// frames, so that whatever moves a little each frame keeps its pace when fewer are drawn. A host that has fallen
    /// behind skips the drawing of all but the last.
    /// </summary>
    public void RunFrame(float realSeconds, bool draw = true)
    {
        _current = this;
        MainThreadId = Environment.CurrentManagedThreadId;
        using var _ = Enter();
        var frames = Math.Max(1, (int)MathF.Round(realSeconds / Clock.FrameLength));
        for (var frame = 1; frame <= frames; frame++)
            Loop.Run(realSeconds / frames, draw && frame == frames);
    }

    /// <summary>
    /// Makes this the thread's runtime until the scope ends; tasks awaited inside resume in its frames.
    /// </summary>
    public Scope Enter() => new(this);

    /// <summary>This runtime's one <typeparamref name="T"/>: where a static class keeps what changes.</summary>
    public T State<T>()
        where T : class, new()
    {
        if (_states.TryGetValue(typeof(T), out var known))
            return (T)known;

        var state = new T();
        _states.Add(typeof(T), state);
        if (state is IDisposable disposable)
            Own(disposable);
        return state;
    }

    /// <summary>Disposes <paramref name="system"/> with the runtime, after the scenes and in reverse order.</summary>
    public T Own<T>(T system)
        where T : IDisposable
    {
        _owned.Add(system);
        return system;
    }

    public void Dispose()
    {
        if (IsDisposed)
            return;

        IsDisposed = true;
        using (Enter())
        {
            Application.AnnounceQuit();
            Scenes.DestroyAll();
            for (var i = _owned.Count - 1; i >= 0; i--)
                Log.Guard(_owned[i].Dispose);
        }

        if (_current == this)
            _current = null;
    }

    /// <summary>Belongs wherever a load spends its time.</summary>
    internal void LetHostAnswer() => Options.WhileLoading?.Invoke();

    internal int NextInstanceId() => ++_lastInstanceId;

    public readonly struct Scope : IDisposable
    {
        private readonly Runtime? _outer = _current;
        private readonly SynchronizationContext? _outerContext = SynchronizationContext.Current;

        internal Scope(Runtime runtime)
        {
            _current = runtime;
            SynchronizationContext.SetSynchronizationContext(runtime._context);
        }

        public void Dispose()
        {
            _current = _outer;
            SynchronizationContext.SetSynchronizationContext(_outerContext);
        }
    }
}
