using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Props.Dynamite;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Characters.People.Recoveries;

/// <summary>Throws the actor to the ground when a stick of dynamite goes off in his mouth.</summary>
public sealed class ActorMouthDynamiteHandler : Component
{
    /// <summary>Metres a second.</summary>
    private const float BlastSpeed = 10f;

    internal TriggerEnterListener _eaterTrigger;
    internal ActorRagdoll _actorRagdoll;

    /// <summary>A stick may have several colliders, and is in the mouth while any of them is.</summary>
    private readonly Dictionary<DynamiteLogic, (HashSet<Collider> Inside, Action Listener)> _sticks = [];

    protected override void OnWake()
    {
        _eaterTrigger.TriggerEntered += OnEnter;
        _eaterTrigger.TriggerExited += OnExit;
    }

    protected override void OnDestroy()
    {
        _eaterTrigger.TriggerEntered -= OnEnter;
        _eaterTrigger.TriggerExited -= OnExit;
        foreach (var stick in _sticks.Keys.ToArray())
            Forget(stick);
    }

    private void OnEnter(Collider collider)
    {
        if (collider.GetInParent<DynamiteLogic>() is not { } stick)
            return;

        if (_sticks.TryAdd(stick, ([], () => OnDynamiteExplode(stick))))
            stick.Exploded += _sticks[stick].Listener;
        _sticks[stick].Inside.Add(collider);
    }

    private void OnExit(Collider collider)
    {
        if (collider.GetInParent<DynamiteLogic>() is not { } stick || !_sticks.TryGetValue(stick, out var known))
            return;

        known.Inside.Remove(collider);
        if (known.Inside.Count == 0)
            Forget(stick);
    }

    private void Forget(DynamiteLogic stick)
    {
        if (_sticks.Remove(stick, out var known))
            stick.Exploded -= known.Listener;
    }

    private void OnDynamiteExplode(DynamiteLogic stick)
    {
        // A spent stick vanishes without leaving the trigger, and comes back in its crate.
        Forget(stick);

        var mouth = _eaterTrigger.Transform.Position;
        if (!_actorRagdoll.IsFallen)
            _actorRagdoll.ForceFall(mouth, Vector3.Up * BlastSpeed);
        _actorRagdoll.Explosion(-BlastSpeed, mouth, ForceMode.VelocityChange);
    }
}
