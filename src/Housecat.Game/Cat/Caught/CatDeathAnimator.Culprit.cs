using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Cat.Caught;

// Shows the cat who it was that hit it.
public sealed partial class CatDeathAnimator
{
    /// <summary>The share of the way to the face that the view turns in a second.</summary>
    private const float TurnRate = 14f;

    /// <summary>Metres beyond which one would only see somebody small. The view then closes up on him.</summary>
    private const float Afar = 2f;

    /// <summary>Metres that fill the height of a close-up.</summary>
    private const float CloseUp = 1.1f;

    /// <summary>The share of the way to that close-up in a second.</summary>
    private const float ZoomRate = 8f;

    private static readonly LayerMask InTheWay = GameLayers.SceneryAndProps;

    private Transform? _culpritsHead;
    private float _fieldOfView;
    private bool _isFromAfar;

    /// <summary>As a sentence begins: "The dog". Null for a cat that was hit by nobody in particular.</summary>
    public string? Culprit { get; private set; }

    /// <summary>From the eyes, which sink with the cat.</summary>
    protected override void OnFrame()
    {
        if (_culpritsHead is not { SceneObject.IsDestroyed: false } head)
            return;

        _playerMovement.View.LookAlong(
            head.Position - inputTracker._head.Position,
            MathF.Min(1f, TurnRate * Time.DeltaTime)
        );
        var field =
            _isFromAfar && Sees(head)
                ? 2f * MathF.Atan2(CloseUp / 2f, DistanceTo(head)) * Scalar.RadToDeg
                : _fieldOfView;
        _camera.FieldOfView += (field - _camera.FieldOfView) * MathF.Min(1f, ZoomRate * Time.DeltaTime);
    }

    /// <summary>False if a table leg or the like would fill the close-up.</summary>
    private bool Sees(Transform head) =>
        !Physics.Linecast(_camera.Transform.Position, head.Position, InTheWay, QueryTriggers.Ignore);

    private float DistanceTo(Transform head) => Vector3.Distance(head.Position, _camera.Transform.Position);
}
