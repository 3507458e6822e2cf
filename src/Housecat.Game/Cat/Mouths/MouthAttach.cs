using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Mouths;

/// <summary>
/// The spot by which the mouth carries a prop. It sits on a child of the prop, with a collider of its own.
/// </summary>
public sealed class MouthAttach : Behaviour
{
    /// <summary>
    /// Whether the prop swaps its colliders for <see cref="_mouthAttachCollider"/> while it is carried.
    /// </summary>
    public bool IsHaveMouthAttachCollider;

    /// <summary>Whether this transform is lined up exactly with the mouth's.</summary>
    public bool UseNewAttachSystem;

    /// <summary>Others that go into the mouth and out of it with this one.</summary>
    public List<MouthAttach> connectedMouthAttaches = [];

    /// <summary>The one of those by which the mouth holds them all, wherever it has bitten.</summary>
    internal MouthAttach? _middle;
    internal Collider? _mouthAttachCollider;
    internal Collider[] _surfaceColliders = [];

    private Mouth? _mouth;
    private Carrier? _carrier;
    private ArticulationJointType[] _jointTypes = [];

    public event Action<MouthAttach>? OnObjectMouthSet;
    public event Action<MouthAttach>? OnObjectMouthDrop;

    public Transform MouthAttachObject { get; private set; }

    public Rigidbody? Rigidbody { get; private set; }

    public ArticulationBody[] ArticulationBodies { get; private set; } = [];

    public SurfaceMarker SurfaceMarker { get; private set; }

    [Uncalled]
    public bool IsRigidbodyBased => Rigidbody is not null;

    public void SetInMouth(Mouth mouth)
    {
        _mouth = mouth;
        SetInMouthProcess(mouth.Carrier);
        foreach (var connected in connectedMouthAttaches)
            connected.SetInMouthProcess(mouth.Carrier);

        SurfaceMarker.RaiseMouthGrab(this);
        OnObjectMouthSet?.Invoke(this);
    }

    public void SetOutMouth()
    {
        _mouth = null;
        SetOutMouthProcess();
        foreach (var connected in connectedMouthAttaches)
            connected.SetOutMouthProcess();

        SurfaceMarker.RaiseMouthRelease(this);
        OnObjectMouthDrop?.Invoke(this);
    }

    public void ForceMouthRelease() => _mouth?.MouthRelease();

    public bool IsPawGrabbing()
    {
        foreach (var connected in connectedMouthAttaches)
        {
            if (connected.IsTouchedByBusyPaw())
                return true;
        }

        return IsTouchedByBusyPaw();
    }

    protected override void OnWake()
    {
        MouthAttachObject = Transform.Parent ?? Transform;
        Rigidbody = MouthAttachObject.SceneObject.Get<Rigidbody>();
        ArticulationBodies = MouthAttachObject.SceneObject.GetAllInChildren<ArticulationBody>();
        SurfaceMarker =
            GetInParent<SurfaceMarker>() ?? throw new InvalidOperationException($"{this} has no marker above it.");
    }

    private bool IsTouchedByBusyPaw() => SurfaceMarker.FirstTouchedSurfaceDetector?.Grabber is { IsGrabbing: true };

    private void SetInMouthProcess(Carrier carrier)
    {
        _carrier = carrier;
        carrier.Take(SurfaceMarker);
        SwapColliders(isInMouth: true);
        SurfaceMarker.FirstTouchedSurfaceDetector?.Grabber.Release();
        SurfaceMarker.ReleaseFromPaws();
        if (Rigidbody is not null)
        {
            Rigidbody.IsKinematic = true;
            return;
        }

        _jointTypes = [.. ArticulationBodies.Select(body => body.JointType)];
        foreach (var body in ArticulationBodies)
        {
            body.XDrive = body.XDrive with { Target = 0f };
            body.JointType = ArticulationJointType.Fixed;
            body.Enabled = false;
        }
    }

    private void SetOutMouthProcess()
    {
        _carrier?.LetGo(SurfaceMarker);
        _carrier = null;
        if (IsDestroyed)
            return;

        SwapColliders(isInMouth: false);

        // A paw that has just taken it out of the mouth keeps it still and out of all collisions.
        if (Rigidbody is not null && !SurfaceMarker.IsCarried)
            Rigidbody.IsKinematic = false;

        foreach (var (body, jointType) in ArticulationBodies.Zip(_jointTypes))
        {
            body.JointType = jointType;
            body.Enabled = true;
        }
    }

    private void SwapColliders(bool isInMouth)
    {
        if (!IsHaveMouthAttachCollider)
            return;

        _mouthAttachCollider?.Enabled = isInMouth;
        foreach (var collider in _surfaceColliders)
            collider.Enabled = !isInMouth;
    }
}
