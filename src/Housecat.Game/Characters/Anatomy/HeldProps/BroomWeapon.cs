using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Characters.Anatomy.HeldProps;

/// <summary>A broom, which takes along the shards that its bristles meet.</summary>
public sealed class BroomWeapon : BaseWeapon
{
    /// <summary>Metres.</summary>
    private const float Width = 0.17f;

    /// <summary>Kilograms: a shard, but no cup.</summary>
    private const float Heaviest = 0.35f;

    /// <summary>Metres a second. A slower broom is on its way back, and lifted.</summary>
    private const float SlowestStroke = 0.25f;

    /// <summary>Their lower end.</summary>
    internal Transform _bristles;

    private readonly List<Collider> _met = [];
    private Vector3 _lastAt;

    protected override void OnPhysicsStep()
    {
        var stroke = ((_bristles.Position - _lastAt) / Time.DeltaTime).WithY(0f);
        _lastAt = _bristles.Position;
        if (!IsShowed || stroke.Length() < SlowestStroke)
            return;

        Physics.OverlapSphere(_lastAt, Width, _met, LayerMask.Of(GameLayers.Dynamic), QueryTriggers.Ignore);
        foreach (var thing in _met)
            if (thing.Body is Rigidbody { IsKinematic: false, Mass: <= Heaviest } shard)
                shard.Velocity = stroke.WithY(shard.Velocity.Y);
    }
}
