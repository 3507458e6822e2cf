using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Core;

namespace Housecat.Game.Machines.Hoists;

/// <summary>Lets a moving platform pass through a cat that is under it. Otherwise it would press the cat through the floor.</summary>
public sealed class OneWayPlatform : Behaviour
{
    private static readonly LayerMask Cat = LayerMask.Of(GameLayers.Player, GameLayers.LocomotionBody);

    private PlayerMovement? _playerMovement;
    private Collider _deck;

    public void Construct(PlayerMovement? playerMovement) => _playerMovement = playerMovement;

    protected override void OnWake() => _deck = Require<Collider>();

    protected override void OnPhysicsStep()
    {
        if (_playerMovement is null || _deck.Body is not { } body)
            return;
        var (feet, deck) = (_playerMovement.Transform.Position, _deck.Bounds);
        var excluded = feet.Y < deck.Min.Y && deck.Contains(feet.WithY(deck.Centre.Y)) ? Cat : default;
        if (body.ExcludedLayers != excluded)
            body.ExcludedLayers = excluded;
    }
}
