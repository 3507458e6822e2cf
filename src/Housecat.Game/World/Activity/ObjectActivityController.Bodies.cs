using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;

namespace Housecat.Game.World.Activity;

// A sleeping prop's rigid bodies are kinematic, and its articulated ones are switched off.
public sealed partial class ObjectActivityController
{
    /// <summary>A millimetre a second, squared.</summary>
    public const float MIN_SLEEP_THRESHOLD_SQR = 0.001f * 0.001f;

    /// <summary>Without it only the handlers are told.</summary>
    public bool NeedToManipulatePhysicsBody = true;

    /// <summary>Sleeps without waiting for the bodies to rest.</summary>
    internal bool canIgnorePhysicsActivityOnDisable;

    /// <summary>Otherwise the links' anchors are fixed where they are at the first sleep.</summary>
    internal bool forceUseMatchAnchors;

    /// <summary>The root link stays on, and neither it nor the first rigid body is waited for.</summary>
    internal bool doNotDisableRoot;

    /// <summary>The first rigid body and the first link are left alone altogether.</summary>
    internal bool skipRootPhysicsBody;

    private Rigidbody[] _rigidbodies = [];
    private ArticulationBody[] _articulationBodies = [];
    private ArticulationData?[] _articulationSettings = [];
    private bool[] _enabledBeforeReset = [];
    private bool _areBodiesAsleep;

    [Uncalled]
    public IReadOnlyList<Rigidbody> Rigidbodies => _rigidbodies;

    [Uncalled]
    public IReadOnlyList<ArticulationBody> ArticulationBodies => _articulationBodies;

    private int FirstManaged => skipRootPhysicsBody ? 1 : 0;

    private static bool IsAtRest(PhysicsBody body) =>
        !body.IsActiveAndEnabled || body.IsSleeping || body.Velocity.LengthSquared() <= MIN_SLEEP_THRESHOLD_SQR;

    private void GatherBodies()
    {
        _rigidbodies = [.. GetAllInChildren<Rigidbody>().Where(body => body.Get<IKeepsOwnBody>() is null)];
        _articulationBodies =
        [
            .. GetAllInChildren<ArticulationBody>()
                .Where(body => body.IsRoot == body.TryGet<ObjectActivityController>(out _)),
        ];
        _articulationSettings = new ArticulationData?[_articulationBodies.Length];
    }

    private bool AreBodiesAtRest()
    {
        if (canIgnorePhysicsActivityOnDisable)
            return true;

        var ignoresRoot = doNotDisableRoot || skipRootPhysicsBody;
        for (var i = ignoresRoot ? 1 : 0; i < _rigidbodies.Length; i++)
            if (!IsAtRest(_rigidbodies[i]))
                return false;
        return ignoresRoot || Array.TrueForAll(_articulationBodies, IsAtRest);
    }

    public void DeactivateBodies()
    {
        // Links that are off only for their reset would be taken for ones that are meant to stay off.
        FinishReset();
        foreach (var body in _rigidbodies.Skip(FirstManaged).Where(body => !body.IsDestroyed))
        {
            if (!body.IsKinematic)
                body.Velocity = body.AngularVelocity = Vector3.Zero;
            body.Sleep();
            body.IsKinematic = true;
        }

        // Links that are already off have no state to give, and would overwrite the one they had.
        if (!_areBodiesAsleep)
            SaveArticulationSettings();
        _areBodiesAsleep = true;

        for (var i = _articulationBodies.Length - 1; i >= FirstManaged; i--)
        {
            var keepsRoot = i == 0 && doNotDisableRoot && _articulationBodies[i].IsRoot;
            if (_articulationSettings[i] is { WasActive: true } && !keepsRoot)
                _articulationBodies[i].Enabled = false;
        }
    }

    private void SaveArticulationSettings()
    {
        foreach (var (i, body) in _articulationBodies.Index().Where(link => !link.Item.IsDestroyed))
        {
            if (_articulationSettings[i] is null && !forceUseMatchAnchors)
                body.MatchesAnchors = false;
            (_articulationSettings[i] ??= new ArticulationData(body)).Save();
        }
    }

    private void ActivateBodies()
    {
        foreach (var body in _rigidbodies.Skip(FirstManaged).Where(body => !body.IsDestroyed))
        {
            body.IsKinematic = false;
            body.WakeUp();
            body.Velocity = body.AngularVelocity = Vector3.Zero;
        }

        for (var i = FirstManaged; i < _articulationBodies.Length; i++)
            if (_articulationSettings[i] is not { WasActive: false })
                _articulationBodies[i].Enabled = true;

        // Waking a prop that is awake must not swing its door back to where it once slept.
        for (var i = 0; _areBodiesAsleep && i < _articulationBodies.Length; i++)
            if (!_articulationBodies[i].IsDestroyed)
                _articulationSettings[i]?.Restore();
        _areBodiesAsleep = false;
    }

    /// <summary>
    /// Switches the links off for a frame, so that they join up afresh once the whole scene is there.
    /// </summary>
    private IEnumerator<Wait> ResetArticulations()
    {
        if (_areBodiesAsleep)
            yield break;

        _enabledBeforeReset = Array.ConvertAll(_articulationBodies, body => body.Enabled);
        for (var i = _articulationBodies.Length - 1; i >= 0; i--)
            _articulationBodies[i].Enabled = false;

        yield return Wait.Frame;
        FinishReset();
    }

    private void FinishReset()
    {
        for (var i = 0; i < _enabledBeforeReset.Length; i++)
            _articulationBodies[i].Enabled = _enabledBeforeReset[i];
        _enabledBeforeReset = [];
    }
}
