/*
 * Passes the point and impulse of each new contact with an unmended dent to CarDentLogic, which
 * judges whether it counts; the sound plays even for a blow that is then turned down.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Cars;

/// <summary>Turns the hammer's collisions with a dent into blows.</summary>
public sealed class HammerLogic : Behaviour, ITag
{
    private AudioEventSystem _audioEventSystem;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnCollisionEnter(Collision collision)
    {
        // The pattern also fails on null, so colliders without a dent are ignored.
        if (collision.Collider.Get<CarDentLogic>() is not { IsFixed: false } dent)
            return;
        _audioEventSystem.PlayOnObject(_audioEventSystem.AxeFall, SceneObject);
        dent.HandleHammerHit(collision.Point, collision.Impulse);
    }
}
