using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Props.Cranes;

/// <summary>Lets a moving platform lift a cat that is on it, and pass one that is under it.</summary>
public sealed class OneWayPlatform : Behaviour
{
    /// <summary>
    /// Metres below the deck's top at which a cat still comes to stand on it: also one on whose toes it has come down.
    /// </summary>
    private const float Give = 0.08f;

    private static readonly LayerMask Cat = LayerMask.Of(GameLayers.Player, GameLayers.LocomotionBody);

    private PlayerMovement? _playerMovement;
    private Collider _deck;
    private float _lastTop = float.PositiveInfinity;

    public void Construct(PlayerMovement? playerMovement) => _playerMovement = playerMovement;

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
        _lastTop = deck.Max.Y;

        var excluded = isInLine && feet.Y < deck.Min.Y ? Cat : default;
        if (body.ExcludedLayers != excluded)
            body.ExcludedLayers = excluded;
    }
}
