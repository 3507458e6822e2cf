/*
 * Raises OnBallTouchNet on every collision, whatever touched it; RingAudioPlayer turns that into
 * sound.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Basketballs;

public sealed class NetTouchBallChecker : Behaviour
{
    public event Action? OnBallTouchNet;

    protected override void OnCollisionEnter(Collision collision) => OnBallTouchNet?.Invoke();
}
