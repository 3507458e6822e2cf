using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>Fells an actor who touches a trap, and a moment later throws the two apart.</summary>
public abstract class ActorAffector<TTrap> : ActorModule
    where TTrap : CharacterToucher<TTrap>
{
    /// <summary>Seconds.</summary>
    private const float ThrowDelay = 0.1f;
    private const float PassThroughTime = 0.05f;

    private const float TrapSpin = 15;

    /// <summary>Metres below the touched body.</summary>
    private const float BlastDepth = 0.2f;

    internal ActorRagdoll _actorRagdoll;

    /// <summary>Metres a second, for the whole ragdoll.</summary>
    [SetByContent]
    internal float _bodyImpulse = 20;

    /// <summary>For the touched body, applied as <see cref="forceMode"/> says.</summary>
    [SetByContent]
    internal float _actorCollideRbImpulse = 20;
    internal ForceMode forceMode;

    /// <summary>The bodies that count; when empty, all of the actor's do.</summary>
    internal Rigidbody[] collideRigidbodys = [];

    protected abstract TTrap[] Traps { get; }

    /// <summary>Flings the trap away. Null for one that stays where it is.</summary>
    protected virtual float? TrapImpulse => null;

    protected virtual bool SparesTheFallen => true;

    protected virtual void OnTripped(TTrap trap) { }

    protected override void OnEnable()
    {
        foreach (var trap in Traps)
            trap.OnCharacterTouched += Trip;
    }

    protected override void OnDisable()
    {
        foreach (var trap in Traps)
            trap.OnCharacterTouched -= Trip;
    }

    private void Trip(TTrap trap, Rigidbody touched)
    {
        if (!Counts(touched) || (SparesTheFallen && _actorRagdoll.IsFallen))
            return;

        OnTripped(trap);
        _actorRagdoll.ForceFall(touched.Position, Vector3.Up);
        StartRoutine(DelayedForce(touched, TrapImpulse is null ? null : trap.Rigidbody, TrapImpulse ?? 0));
    }

    // A trap tells every actor of whoever touched it.
    private bool Counts(Rigidbody touched) =>
        collideRigidbodys.Length > 0
            ? collideRigidbodys.Contains(touched)
            : touched.GetInParent<ActorRagdoll>() == _actorRagdoll;

    private IEnumerator<Wait> DelayedForce(Rigidbody touched, Rigidbody? trap, float trapImpulse)
    {
        yield return Wait.Seconds(ThrowDelay);
        var upwards = touched.Transform.Up + Vector3.Up;
        touched.DetectsCollisions = false;
        if (trap is { IsDestroyed: false })
        {
            trap.DetectsCollisions = false;
            trap.AddForce(upwards * trapImpulse, ForceMode.Impulse);
            trap.AddTorque(touched.Transform.Right * TrapSpin, ForceMode.Impulse);
        }
        touched.AddForce(upwards * _actorCollideRbImpulse, forceMode);
        _actorRagdoll.Explosion(_bodyImpulse, touched.Position + Vector3.Down * BlastDepth, ForceMode.VelocityChange);

        yield return Wait.Seconds(PassThroughTime);
        touched.DetectsCollisions = true;
        if (trap is { IsDestroyed: false })
            trap.DetectsCollisions = true;
    }
}
