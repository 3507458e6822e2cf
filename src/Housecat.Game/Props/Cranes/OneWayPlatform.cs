using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Cranes;

/// <summary>
/// Lets a moving platform lift a cat that is on it, and knock one out from under it rather than crush it.
/// </summary>
public sealed class OneWayPlatform : Behaviour
{
    /// <summary>Metres that a standing cat may have sunk into the deck.</summary>
    private const float Give = 0.03f;

    // Metres and seconds: how far beyond the front edge a cat is knocked, and how long it takes to get there.
    private const float Clearance = 0.25f;
    private const float Stumble = 0.3f;

    private static readonly LayerMask Cat = LayerMask.Of(GameLayers.Player, GameLayers.LocomotionBody);

    private PlayerMovement? _playerMovement;
    private Collider _deck;
    private float _lastTop = float.PositiveInfinity;
    private AudioEventSystem _audioEventSystem;
    private bool _hasBumped;

    public void Construct(PlayerMovement? playerMovement, AudioEventSystem audioEventSystem) =>
        (_playerMovement, _audioEventSystem) = (playerMovement, audioEventSystem);

    protected override void OnWake() => _deck = Require<Collider>();

    protected override void OnPhysicsStep()
    {
        if (_playerMovement is null || _deck.Body is not { } body)
            return;
        var (feet, deck) = (_playerMovement.Transform.Position, _deck.Bounds);
        var isInLine = deck.Contains(feet.WithY(deck.Centre.Y));

        // The deck is placed, not pushed, and would rise through its rider faster than a contact parts them.
        if (isInLine && feet.Y > _lastTop - Give && feet.Y < deck.Max.Y)
            _playerMovement.Rigidbody.Position = feet = feet.WithY(deck.Max.Y);
        var isSinking = deck.Max.Y < _lastTop;
        _lastTop = deck.Max.Y;

        var isUnder = isInLine && feet.Y < deck.Min.Y;
        if (!isUnder)
            _hasBumped = false;
        else if (isSinking && !_hasBumped && feet.Y + _playerMovement.bodyCollider.Height > deck.Min.Y)
            Bump(_playerMovement, feet);

        var excluded = isUnder ? Cat : default;
        if (body.ExcludedLayers != excluded)
            body.ExcludedLayers = excluded;
    }

    /// <summary>To the front, where neither mast nor lever is in its way.</summary>
    private void Bump(PlayerMovement cat, Vector3 feet)
    {
        _hasBumped = true;
        var front = -Transform.Forward;
        var left = Vector3.Dot(Transform.Position - feet, front) + _deck.Bounds.Extents.Z + Clearance;
        cat.Throw(front * (left / Stumble));
        _audioEventSystem.PlayOnHead(_audioEventSystem.MeowHit, volume: 1f);
        _audioEventSystem.PlayOnObject(_audioEventSystem.WoodSmallFallStrong, SceneObject);
        cat._playerAnimator?.Bump();
    }
}
