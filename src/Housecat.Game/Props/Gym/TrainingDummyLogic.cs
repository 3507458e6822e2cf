using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Gym;

/// <summary>A dummy that gives up a key once all its parts are knocked off.</summary>
public sealed class TrainingDummyLogic : Behaviour
{
    internal SceneObject _visual;

    /// <summary>What stands in its place in a save in which it was broken.</summary>
    internal SceneObject _visualLoaded;
    internal SceneObject _key;
    internal TrainingDummyDestructablePart[] _destructableParts = [];
    internal TrainingDummyDestructablePart[] _destructablePartsLoaded = [];
    internal ParticleSystem _destroyFX;

    private AudioEventSystem _audioEventSystem;
    private bool _canBeDestroyed;
    private int _destroyedPartsCount;

    public event Action? OnDummyDestroyed;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void AllowDummyDestroy()
    {
        _canBeDestroyed = true;
        foreach (var part in _destructableParts.Concat(_destructablePartsLoaded))
            part.AllowDestroy();
    }

    public void LoadDummyDestroyed()
    {
        _visual.SetActive(false);
        _visualLoaded.SetActive(true);
        _key.SetActive(true);
        AllowDummyDestroy();
    }

    protected override void OnWake()
    {
        _visualLoaded.SetActive(false);
        _key.SetActive(false);
    }

    protected override void OnEnable()
    {
        foreach (var part in _destructableParts)
            part.Destroyed += OnPartDestroyed;
    }

    protected override void OnDisable()
    {
        foreach (var part in _destructableParts)
            part.Destroyed -= OnPartDestroyed;
    }

    private void OnPartDestroyed()
    {
        if (!_canBeDestroyed || ++_destroyedPartsCount != _destructableParts.Length)
            return;

        _audioEventSystem.PlayOnObject(_audioEventSystem.BulkBoxFallStrong, SceneObject);
        OnDummyDestroyed?.Invoke();
        _visual.SetActive(false);
        _key.SetActive(true);
        _destroyFX.Play();
    }
}
