/*
 * Activates the sensor whenever the breaker raises OnDisconnect, listening from start to
 * destruction rather than only while enabled.
 */
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Props.Pranks.Mouths;

namespace Housecat.Game.Characters.Granny;

/// <summary>The actor's dentures have been knocked out.</summary>
public sealed class BrokenDenturesSensor : BaseSensorWithTimeout, IPunishReseter
{
    internal ActorDenturesBreaker _actorDenturesBreaker;

    protected override void OnStart() => _actorDenturesBreaker.OnDisconnect += ActivateSensor;

    protected override void OnDestroy() => _actorDenturesBreaker.OnDisconnect -= ActivateSensor;
}
