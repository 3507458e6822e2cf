using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// Moves the whole cat somewhere else. The yaw that the player has turned stays on top of the new rotation.
/// </summary>
public sealed class PlayerTransformManipulator : Behaviour
{
    internal PlayerMovement _playerMovement;
    internal Transform _playerCenter;

    /// <summary>The first is the one that the others are turned by.</summary>
    internal Transform[] _trackingSpaces;
    internal Rigidbody _playerBody;
    internal Fader _fader;

    private Request _request;

    public Transform PlayerCenter => _playerCenter;

    public IReadOnlyList<Transform> TrackingSpaces => _trackingSpaces;

    /// <param name="isFreeze">Leaves the body kinematic; it is for the caller to free it again.</param>
    public void TeleportTo(Transform target, float delay, bool isFreeze, bool isFade, float fadeDuration) =>
        StartRoutine(Teleport(new Request(target, isFreeze, isFade, fadeDuration), delay));

    public void ResetRotation() => AddRotation(_trackingSpaces[0].EulerAngles.Y - _playerCenter.EulerAngles.Y);

    [Uncalled]
    public void ResetPositionAndRotation() => ResetRotation();

    /// <summary>Turns the tracking spaces about the cat's centre, in degrees.</summary>
    public void AddRotation(float angle)
    {
        foreach (var space in _trackingSpaces)
            space.RotateAround(_playerCenter.Position, Vector3.Up, angle);
    }

    private IEnumerator<Wait> Teleport(Request request, float delay)
    {
        yield return Wait.Seconds(delay);
        if (request.IsFade)
        {
            _fader.FadeIn(request.FadeDuration, 1f);
            yield return Wait.Seconds(request.FadeDuration);
        }

        yield return Wait.Frame;
        _request = request;
        yield return Wait.EndOfFrame;

        // Of two teleports that end in one frame, the later holds.
        MoveTo(_request.Target.Position, _request.Target.Rotation);
        yield return Wait.Frame;

        if (_request.IsFreeze)
            _playerBody.IsKinematic = true;
        if (request.IsFade)
            _fader.FadeOut(request.FadeDuration, 0f);
    }

    private void MoveTo(Vector3 position, Quaternion rotation)
    {
        // The root goes first, or it would carry the spaces below it past the target.
        Transform.SetPose(position, rotation);
        foreach (var space in _trackingSpaces)
            space.SetPose(position, rotation);
        ResetRotation();
        Log.Info("TeleportTransformLogic");
        _playerMovement.StartRotationOffset = rotation;
    }

    private readonly record struct Request(Transform Target, bool IsFreeze, bool IsFade, float FadeDuration);
}
