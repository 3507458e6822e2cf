/*
 * Plays a sound on this object whenever a collision begins, unless the other side carries a
 * SurfaceDetector.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Toasters;

/// <summary>The bottom of a slot, which twangs when bread drops on it.</summary>
public sealed class ToasterSpring : Behaviour
{
    private AudioEventSystem _audioEventSystem;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnCollisionEnter(Collision collision)
    {
        // The test names what stays silent, not what sounds: anything else that lands here twangs,
        // bread or not.
        if (collision.SceneObject.Get<SurfaceDetector>() is null)
            _audioEventSystem.PlayOnObject(_audioEventSystem.ToasterPutBread, SceneObject);
    }
}
