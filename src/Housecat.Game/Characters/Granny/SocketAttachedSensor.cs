/*
 * Trips one sensor from two sources, the socket collector and, where there is one, the dentures
 * breaker's OnConnect event. Construct must run before OnStart, which uses the collector without a
 * null check.
 */
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Props.Pranks.Mouths;
using Housecat.Game.Props.Sockets;

namespace Housecat.Game.Characters.Granny;

/// <summary>Something has been put on the actor, or her dentures are back in.</summary>
public sealed class SocketAttachedSensor : BaseSensorWithTimeout
{
    internal ActorDenturesBreaker? _actorDenturesBreaker;

    private SocketCollector _socketCollector;

    public void Construct(SocketCollector socketCollector) => _socketCollector = socketCollector;

    protected override void OnStart()
    {
        _socketCollector.AddListener(ActivateSensor);
        _actorDenturesBreaker?.OnConnect += ActivateSensor;
    }

    protected override void OnDestroy()
    {
        // The same two handlers come off, so that neither source calls a destroyed sensor.
        _socketCollector.RemoveListener(ActivateSensor);
        _actorDenturesBreaker?.OnConnect -= ActivateSensor;
    }
}
