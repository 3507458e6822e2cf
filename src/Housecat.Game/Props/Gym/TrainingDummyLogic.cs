/*
 * Listens to its parts: Struck rocks the post, and Destroyed advances a count that, on reaching
 * the number of _destructableParts, swaps the visual for the key. AllowDummyDestroy has to come
 * first, as it opens both this count and the parts themselves. LoadDummyDestroyed goes straight to
 * the broken state, whose own parts rock the post but don't count.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Gym;

/// <summary>A dummy that gives up a key once all its parts are knocked off.</summary>
public sealed class TrainingDummyLogic : Behaviour
{
    // Degrees and seconds for which its post rocks after a punch.
    private const float RockAngle = 14f;
    private const float RockTime = 0.9f;

    internal Transform _post;

    /// <summary>On the post, as are all its parts.</summary>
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
    private Tween? _rocking;

    public event Action? OnDummyDestroyed;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void AllowDummyDestroy()
    {
        _canBeDestroyed = true;
        foreach (var part in _destructableParts.Concat(_destructablePartsLoaded))
            part.AllowDestroy();
    }

    /// <summary>
    /// Restores the broken state quietly, with no event, sound or effect. It has to run after
    /// OnWake, which would hide the loaded visual and the key again.
    /// </summary>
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
        // The loaded parts are left out here, so breaking them can't advance the count or give the
        // key a second time.
        foreach (var part in _destructableParts)
            part.Destroyed += OnPartDestroyed;
        foreach (var part in _destructableParts.Concat(_destructablePartsLoaded))
            part.Struck += Rock;
    }

    protected override void OnDisable()
    {
        foreach (var part in _destructableParts)
            part.Destroyed -= OnPartDestroyed;
        foreach (var part in _destructableParts.Concat(_destructablePartsLoaded))
            part.Struck -= Rock;
    }

    private void Rock(Vector3 paw)
    {
        // A punch during a rock is ignored, so that swings don't pile up on one another.
        if (_rocking is { IsDone: false })
            return;

        // The direction from paw to post, in the post's own axes and laid flat. For a paw on the
        // -Z side it is +Z, and Up x +Z gives +X, the axis around which a positive turn leans the
        // top to +Z, away from the paw.
        var away = _post.InverseTransformDirection(_post.Position - paw).WithY(0f).Normalized;
        _rocking = _post.PunchRotation(Vector3.Cross(Vector3.Up, away) * RockAngle, RockTime, vibrato: 4).For(this);
    }

    private void OnPartDestroyed()
    {
        // The count moves on just when destruction is allowed, as the first test cuts the second
        // short. With 3 parts, the third one to break passes.
        if (!_canBeDestroyed || ++_destroyedPartsCount != _destructableParts.Length)
            return;

        _audioEventSystem.PlayOnObject(_audioEventSystem.BulkBoxFallStrong, SceneObject);
        OnDummyDestroyed?.Invoke();
        _visual.SetActive(false);
        _key.SetActive(true);
        _destroyFX.Play();
    }
}
