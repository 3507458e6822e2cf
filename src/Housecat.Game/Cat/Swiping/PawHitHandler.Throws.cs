using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;

namespace Housecat.Game.Cat.Swiping;

// Throwing what the paw holds at whatever is in the centre of the view.
public sealed partial class PawHitHandler
{
    /// <summary>Metres.</summary>
    private const float AimRange = 100f;

    /// <summary>Degrees off the line of sight.</summary>
    private const float WidestThrow = 45f;

    /// <summary>
    /// Metres that a thing flies before it hits somebody, as far as there is room behind the cat: a blow counts by the
    /// speed that has been seen, and whoever stands right before the paw would else feel nothing.
    /// </summary>
    private const float RunUp = 0.75f;

    /// <summary>Metres below the eyes at which it comes from behind them, out of their sight.</summary>
    private const float Chin = 0.14f;

    /// <summary>How steep a throw must be to go down past an edge.</summary>
    private const float Downwards = -0.4f;

    // Metres: half of a big thing, from the eyes to the edge, and how far past the eyes the thing then starts.
    private const float Bulk = 0.14f;
    private const float EdgeRange = 0.5f;
    private const float EdgeWidth = 0.25f;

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
        if (Held is null)
        {
            SimpleHit(power + 1f);
            return;
        }

        if (IsFlungBySpring(Held))
        {
            GrabInteractor?.EmptyInteract();
            return;
        }

        _playerAnimator.ThrowAnimation();
        _audioEventSystem.PlayOnObject(_audioEventSystem.PawSwipe, SceneObject);
        After(delayToThrow, () => Throw(power));
    }

    private void Throw(float power)
    {
        if (Held is not { } thrown)
            return;

        WindUp(thrown.Transform);
        LiftOverEdge(thrown.Transform);
        GrabInteractor?.EmptyInteract();
        GetInParent<Carrier>()?.Throw(thrown.SurfaceMarker);
        if (thrown.SurfaceMarker.Bodies is not [{ IsDestroyed: false } body, ..])
            return;

        body.Velocity = Aim(thrown.Transform) * maxThrowObjectForce * power;
        if (body is Rigidbody)
            body.AddTorque(Transform.Right * maxThrowObjectTorque * power, ForceMode.Impulse);
        else
            Log.Info($"{SceneObject.Name} Throw");
        if (Graphics.MainCamera is { } camera)
            DropTarget.GuideThrow(thrown, camera.Transform);
    }

    /// <summary>The paw takes it back behind the cat, which it then passes through.</summary>
    private void WindUp(Transform thrown)
    {
        if (
            Graphics.MainCamera?.Gaze is { } gaze
            && Physics.Raycast(gaze, out var struck, RunUp, LayerMask.Of(GameLayers.Character), QueryTriggers.Ignore)
            && !struck.Collider.Transform.IsWithin(thrown)
        )
            thrown.Position = gaze.GetPoint(struck.Distance - RunUp) + Vector3.Down * Chin;
    }

    /// <summary>Down from a shelf, what leaves the paw beside the cat would bounce off the shelf's edge.</summary>
    private void LiftOverEdge(Transform thrown)
    {
        if (Graphics.MainCamera?.Gaze is not { Direction.Y: < Downwards } gaze)
            return;

        var beyond = gaze.Origin + gaze.Direction.WithY(0f).Normalized * EdgeWidth;
        if (
            Physics.SphereCast(
                gaze.Origin,
                Bulk,
                gaze.Direction,
                out _,
                EdgeRange,
                GameLayers.Scenery,
                QueryTriggers.Ignore
            )
            && !Physics.Raycast(gaze, out _, EdgeRange + Bulk, GameLayers.Scenery, QueryTriggers.Ignore)
            && !Physics.CheckSphere(beyond, Bulk, GameLayers.Scenery, QueryTriggers.Ignore)
        )
            thrown.Position = beyond;
    }

    /// <summary>A sling that is let go flies by itself; the paw's swing would only spoil the aim.</summary>
    private static bool IsFlungBySpring(GrabbableObject held) =>
        held.Get<SixAxisJoint>() is { IsActiveAndEnabled: true, ConnectedBody: null, LinearDrive.Spring: > 0f };

    /// <summary>
    /// From the thrown prop to what is behind it in the centre of the view. What is nearer than the paw reaches lies
    /// sideways or backwards from there, and is thrown at straight ahead.
    /// </summary>
    private Vector3 Aim(Transform thrown)
    {
        if (Graphics.MainCamera?.Gaze is not { } gaze)
            return Vector3.Zero;

        Physics.RaycastAll(gaze.Origin, gaze.Direction, _aimHits, AimRange, throwSurfaceLayer, QueryTriggers.Ignore);
        foreach (var hit in _aimHits)
        {
            if (hit.Collider.Transform.IsWithin(thrown))
                continue;
            var way = (hit.Point - thrown.Position).Normalized;
            return Vector3.Angle(way, gaze.Direction) > WidestThrow ? gaze.Direction : way;
        }
        return Vector3.Zero;
    }
}
