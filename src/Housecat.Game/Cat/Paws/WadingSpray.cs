using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Cat.Paws;

/// <summary>Drops fly up where a wading cat puts its front paws down.</summary>
public sealed class WadingSpray : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float StepTime = 0.16f;

    /// <summary>Metres from the middle of its body, where the player sees them.</summary>
    private static readonly Vector3 Paw = new(0.09f, 0.4f, 0.38f);

    private const int Drops = 4;

    internal ParticleSystem _drops;

    private PlayerMovement _cat;
    private float _nextStep;
    private bool _isLeft;

    public void Construct(PlayerMovement cat) => _cat = cat;

    protected override void OnFrame()
    {
        if (!_cat.IsMoving || !_cat.IsGrounded || Time.Now < _nextStep)
            return;

        (_nextStep, _isLeft) = (Time.Now + StepTime, !_isLeft);
        var above = _cat.Transform.TransformPoint(_isLeft ? Paw with { X = -Paw.X } : Paw);
        if (
            Physics.Raycast(
                above,
                Vector3.Down,
                out var water,
                Paw.Y,
                LayerMask.Of(GameLayers.Water),
                QueryTriggers.Ignore
            )
        )
            _drops.Emit(Drops, water.Point);
    }
}
