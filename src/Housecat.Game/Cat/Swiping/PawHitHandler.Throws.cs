using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Interaction.Hitting;

namespace Housecat.Game.Cat.Swiping;

// Throwing what the paw holds at whatever is in the centre of the view.
public sealed partial class PawHitHandler
{
    /// <summary>Metres.</summary>
    private const float AimRange = 100f;

    /// <summary>What a throw can be aimed at. A throw at nothing has no speed.</summary>
    internal LayerMask throwSurfaceLayer;

    /// <summary>Metres a second for each unit of power.</summary>
    internal float maxThrowObjectForce = 10f;

    /// <summary>Spin impulse for each unit of power.</summary>
    [SetByContent]
    internal float maxThrowObjectTorque = 10f;

    /// <summary>Seconds from the start of the animation until the prop leaves the paw.</summary>
    [SetByContent]
    internal float delayToThrow = 0.2f;

    private readonly List<RaycastHit> _aimHits = [];

    private void OnThrowPressed(float power)
    {
        if (Held is not { } held)
        {
            SimpleHit(power + 1f);
            return;
        }

        if (held.Get<IHitHandable>() is { } tool && tool.OnThrow())
            return;

        _playerAnimator.ThrowAnimation();
        _audioEventSystem.PlayOnObject(_audioEventSystem.PawSwipe, SceneObject);
        After(delayToThrow, () => Throw(power));
    }

    private void Throw(float power)
    {
        if (Held is not { } thrown)
            return;

        GrabInteractor?.EmptyInteract();
        if (thrown.SurfaceMarker.Bodies is not [{ IsDestroyed: false } body, ..])
            return;

        body.Velocity = Aim(thrown.Transform) * maxThrowObjectForce * power;
        if (body is Rigidbody)
            body.AddTorque(Transform.Right * maxThrowObjectTorque * power, ForceMode.Impulse);
        else
            Log.Info($"{SceneObject.Name} Throw");
    }

    /// <summary>From the thrown prop to what is behind it in the centre of the view.</summary>
    private Vector3 Aim(Transform thrown)
    {
        if (Graphics.MainCamera?.Gaze is not { } gaze)
            return Vector3.Zero;

        Physics.RaycastAll(gaze.Origin, gaze.Direction, _aimHits, AimRange, throwSurfaceLayer, QueryTriggers.Ignore);
        foreach (var hit in _aimHits)
            if (!hit.Collider.Transform.IsWithin(thrown))
                return (hit.Point - thrown.Position).Normalized;
        return Vector3.Zero;
    }
}
