using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Playback;

/// <summary>Plays clips on the objects under it. The pose they have when it wakes is their rest pose.</summary>
public abstract class PoseSource : Component
{
    private readonly Dictionary<string, Transform?> _bones = [];
    private readonly List<string> _events = new(8);
    private PoseBlender? _blender;
    private Renderer[]? _renderers;

    /// <summary>A clip has passed one of its events. Raised after the pose is written.</summary>
    public event Action<string>? OnClipEvent;

    public AnimationUpdate UpdateMode { get; set; }

    /// <summary>Multiplies the speed of everything it plays.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Stops altogether, root motion and events included, while none of its renderers can be seen.</summary>
    public bool IsCulledWhenUnseen { get; set; }

    /// <summary>What its clips key and this object lacks, for finding misspelt names.</summary>
    public IReadOnlyCollection<string> MissingTargets => Blender.MissingTargets;

    private protected Dictionary<int, float> Parameters { get; } = [];
    private protected PoseBlender Blender => _blender ??= new PoseBlender(SceneObject, Parameters);

    public Transform? FindBone(string name)
    {
        if (!_bones.TryGetValue(name, out var bone))
            _bones[name] = bone = SceneObject.FindNamed(name)?.Transform;
        return bone;
    }

    public Transform Bone(string name) =>
        FindBone(name) ?? throw new ArgumentException($"{this} has no bone \"{name}\".");

    /// <summary>Moves on by some seconds and poses the figure now, whether or not it is enabled.</summary>
    public void Evaluate(float seconds)
    {
        Advance(seconds * Speed, _events);
        Blender.Begin();
        Blend(Blender);
        Blender.Write();
        OnPosed(Blender.RootMotion);

        // Taken off one by one, so that a listener that throws or evaluates again repeats nothing.
        while (_events.Count > 0)
        {
            var name = _events[0];
            _events.RemoveAt(0);
            OnClipEvent?.Invoke(name);
        }
    }

    internal void Tick()
    {
        if (!IsCulledWhenUnseen || IsSeen())
            Evaluate(UpdateMode == AnimationUpdate.UnscaledTime ? Time.UnscaledDeltaTime : Time.DeltaTime);
    }

    protected override void OnEnable() => Runtime.Animation.Sources.Add(this);

    protected override void OnDisable() => Runtime.Animation.Sources.Remove(this);

    protected internal override void OnClonedFrom(Component original, Cloner cloner) =>
        ((PoseSource)original)._blender?.RestoreRestOn(cloner);

    private protected abstract void Advance(float seconds, List<string> events);

    private protected abstract void Blend(PoseBlender blender);

    private protected virtual void OnPosed(RootStep rootMotion) { }

    private bool IsSeen()
    {
        foreach (var renderer in _renderers ??= GetAllInChildren<Renderer>(includeInactive: true))
        {
            if (renderer.IsVisible)
                return true;
        }
        return _renderers.Length == 0;
    }
}
