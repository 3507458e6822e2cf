using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Sound;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Cars;

/// <summary>Turns the hammer's collisions with a dent into blows, and so a swing at it.</summary>
public sealed class HammerLogic : Behaviour, ITag, IHitHandable
{
    /// <summary>Metres from the eyes.</summary>
    private const float SwingReach = 1f;

    /// <summary>Newton seconds.</summary>
    private const float SwingImpulse = 3f;

    private AudioEventSystem _audioEventSystem;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    // In a paw it touches nothing.
    public void OnHit()
    {
        if (
            Graphics.MainCamera?.Gaze is { } gaze
            && Physics.Raycast(gaze, out var seen, SwingReach, GameLayers.Scenery, QueryTriggers.Ignore)
        )
            Strike(seen.Collider, seen.Point, gaze.Direction * SwingImpulse);
    }

    protected override void OnCollisionEnter(Collision collision) =>
        Strike(collision.Collider, collision.Point, collision.Impulse);

    private void Strike(Collider struck, Vector3 point, Vector3 impulse)
    {
        if (struck.Get<CarDentLogic>() is not { IsFixed: false } dent)
            return;
        _audioEventSystem.PlayOnObject(_audioEventSystem.AxeFall, SceneObject);
        dent.HandleHammerHit(point, impulse);
    }
}
