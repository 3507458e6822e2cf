using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Movement;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Paws;

/// <summary>Drops fly up where a wading cat puts its front paws down.</summary>
public sealed class WadingSpray : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float StepTime = 0.16f;

    /// <summary>Metres from the middle of its body, where the player sees them.</summary>
    private static readonly Vector3 Paw = new(0.1f, 0.4f, 0.5f);

    /// <summary>Metres below its feet, as a thin layer of wet is enough.</summary>
    private const float Below = 0.03f;

    private const int Drops = 4;
    private const int LandingDrops = 12;

    private PlayerMovement _cat;
    private float _nextStep;
    private bool _isLeft;
    private bool _isInAir;

    public void Construct(PlayerMovement cat) => _cat = cat;

    protected override void OnFrame()
    {
        if (!_cat.IsGrounded)
        {
            _isInAir = true;
            return;
        }

        if (_isInAir)
        {
            _isInAir = false;
            Splash(LandingDrops);
            Splash(LandingDrops);
        }
        else if (_cat.IsMoving && Time.Now >= _nextStep)
        {
            Splash(Drops);
        }
    }

    /// <summary>Under either paw in turn.</summary>
    private void Splash(int drops)
    {
        (_nextStep, _isLeft) = (Time.Now + StepTime, !_isLeft);
        var above = _cat.Transform.TransformPoint(_isLeft ? Paw with { X = -Paw.X } : Paw);
        if (
            Physics.Raycast(
                above,
                Vector3.Down,
                out var water,
                Paw.Y + Below,
                LayerMask.Of(GameLayers.Water),
                QueryTriggers.Ignore
            )
        )
            water.Collider.GetInParent<WaterDrops>()?.Fly(drops, water.Point);
    }
}
