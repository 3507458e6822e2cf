using Housecat.Engine.Audio;
using Housecat.Engine.Injection;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Breaking;

/// <summary>Plays a sound when the breakable beside it breaks.</summary>
public abstract class BreakableSound : Component
{
    /// <summary>Where the sound plays; the breakable itself if there is none.</summary>
    internal SceneObject? soundObject;

    [Inject]
    protected AudioEventSystem _audioEventSystem;

    private Breakable breakable;

    protected abstract SoundEvent BreakSound { get; }

    protected override void OnWake() => breakable = Require<Breakable>();

    protected override void OnEnable() => breakable.OnBreak += Play;

    protected override void OnDisable() => breakable.OnBreak -= Play;

    private void Play(Breakable broken, Rigidbody[] parts) =>
        _audioEventSystem.PlayOnObject(BreakSound, soundObject ?? SceneObject);
}
