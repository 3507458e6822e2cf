/*
 * Tracks which sticks of dynamite touch the mouth trigger and listens to each for its explosion
 * only while it is there. Entering and leaving colliders update the dictionary, and a stick's
 * first and last collider decide when the handler is added and removed. An explosion then knocks
 * the ragdoll over.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Actors.Ragdolls;
using Housecat.Game.Core.Helpers;
using Housecat.Game.Mechanisms.Explosives;

namespace Housecat.Game.Characters.Mechanic.Reactions;

/// <summary>Throws the actor to the ground when a stick of dynamite goes off in his mouth.</summary>
public sealed class ActorMouthDynamiteHandler : Component
{
    /// <summary>Metres a second.</summary>
    private const float BlastSpeed = 10f;

    internal TriggerEnterListener _eaterTrigger;
    internal ActorRagdoll _actorRagdoll;

    /// <summary>By collider, since a stick may have several and still explodes only once.</summary>
    private readonly Dictionary<Collider, DynamiteLogic> _inMouth = [];

    protected override void OnWake()
    {
        _eaterTrigger.TriggerEntered += OnEnter;
        _eaterTrigger.TriggerExited += OnExit;
    }

    protected override void OnDestroy()
    {
        _eaterTrigger.TriggerEntered -= OnEnter;
        _eaterTrigger.TriggerExited -= OnExit;
        // A stick with two colliders comes up twice here; the second removal does nothing, because
        // it was subscribed only once.
        foreach (var stick in _inMouth.Values)
            stick.Exploded -= OnDynamiteExplode;
    }

    private void OnEnter(Collider collider)
    {
        if (collider.GetInParent<DynamiteLogic>() is not { } stick)
            return;

        // This check must come before the collider is stored, or the stick would find itself and
        // never be subscribed.
        if (!_inMouth.ContainsValue(stick))
            stick.Exploded += OnDynamiteExplode;
        _inMouth[collider] = stick;
    }

    private void OnExit(Collider collider)
    {
        // With two colliders inside, the first to leave finds the other still listed and keeps the
        // subscription; the second ends it.
        if (_inMouth.Remove(collider, out var stick) && !_inMouth.ContainsValue(stick))
            stick.Exploded -= OnDynamiteExplode;
    }

    private void OnDynamiteExplode()
    {
        var mouth = _eaterTrigger.Transform.Position;
        // An actor who is down already isn't made to fall again, but still gets the blast below.
        if (!_actorRagdoll.IsFallen)
            _actorRagdoll.ForceFall(mouth, Vector3.Up * BlastSpeed);
        _actorRagdoll.Explosion(-BlastSpeed, mouth, ForceMode.VelocityChange);
    }
}
