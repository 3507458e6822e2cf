using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Pianos;

namespace Housecat.Game.Unused.Headset;

/// <summary>Sounds a piano key for as long as one of its colliders is inside this trigger.</summary>
public sealed class PianoKeyTrigger : Behaviour
{
    private const float Force = 100f;

    protected override void OnTriggerEnter(Collider other)
    {
        Log.Info("COLLIDE");
        if (KeyOf(other) is not { } key)
            return;
        key.PlayKeySound(Force);
        Log.Info("PLAY SOUND");
    }

    protected override void OnTriggerExit(Collider other) => KeyOf(other)?.StopKeySound();

    private static PianoKey? KeyOf(Collider collider) => collider.SceneObject.Parent?.Get<PianoKey>();
}
