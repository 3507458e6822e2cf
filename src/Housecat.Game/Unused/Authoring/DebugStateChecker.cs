using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

/// <summary>Shows one of two markers, by whether a body is allowed to move.</summary>
public sealed class DebugStateChecker : Behaviour
{
    private const float PinnedSpeed = 0.01f;

    internal SceneObject _dynamicStateMarker;
    internal SceneObject _staticStateMarker;
    internal Rigidbody _rigidbody;

    public void ShowMaxVelocity() => Log.Info($"Max velocity: {_rigidbody.MaxVelocity}");

    protected override void OnFrame()
    {
        _dynamicStateMarker.SetActive(_rigidbody.MaxVelocity > PinnedSpeed);
        _staticStateMarker.SetActive(!_dynamicStateMarker.IsActiveSelf);
    }
}
