/*
 * Collects the colliders, bodies, renderers, buttons and other parts of a marked object, so that
 * they needn't be searched for at each use. OnWake gathers them all and ends with RefreshBodies,
 * which can be called again when the bodies change and renews their arrays, weight, speed limits
 * and centre of mass together. The other arrays stay as they were on waking, so they may come to
 * hold destroyed parts. SetPartsSleeping passes sleep and waking on to the parts.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound.Contacts;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Speed;

namespace Housecat.Game.World.Surfaces;

// The object's physical parts, gathered once when it wakes.
public sealed partial class SurfaceMarker
{
    /// <summary>Metres a second, and radians a second.</summary>
    private const float SpeedLimit = 10f;

    /// <summary>
    /// Given to the breakables both on falling asleep and on waking.
    /// </summary>
    private const float UnbreakableSeconds = 1f;

    private Vector3 _centerOfMassLocal;

    /// <summary>Kilograms, without the bodies that have a marker of their own.</summary>
    public float SummaryWeight { get; private set; }

    /// <summary>Inactive ones too.</summary>
    public Collider[] SurfaceColliders { get; private set; } = [];

    public Rigidbody[] SurfaceRigidbodies { get; private set; } = [];

    public ArticulationBody[] SurfaceArticulationbodies { get; private set; } = [];

    /// <summary>The rigid bodies, then the articulated ones.</summary>
    public PhysicsBody[] Bodies { get; private set; } = [];

    public Breakable[] SurfaceBreakables { get; private set; } = [];

    public ButtonLinear[] LinearButtons { get; private set; } = [];

    public ButtonAngular[] AngularButtons { get; private set; } = [];

    public Renderer[] SurfaceRenderers { get; private set; } = [];

    public AudioPlayerDynamic? AudioPlayerDynamic { get; private set; }

    public Speedometer? SurfaceSpeedometer { get; private set; }

    public ObjectActivityController? ObjectActivityController { get; private set; }

    /// <summary>In the world.</summary>
    public Vector3 GetCenterOfMass() => Transform.TransformPoint(_centerOfMassLocal);

    [Uncalled]
    public void DeactivateRuntimeLogic(bool isFirstRun) => SetPartsSleeping(true);

    [Uncalled]
    public void ActivateRuntimeLogic() => SetPartsSleeping(false);

    protected override void OnWake()
    {
        SurfaceColliders = GetAllInChildren<Collider>(includeInactive: true);
        SurfaceRenderers = [.. GetAllInChildren<Renderer>().Where(renderer => renderer is not ParticleRenderer)];
        SurfaceBreakables = GetAllInChildren<Breakable>();
        LinearButtons = GetAllInChildren<ButtonLinear>();
        AngularButtons = GetAllInChildren<ButtonAngular>();
        // These three are looked for on the object itself, not in its children, and may be null.
        SurfaceSpeedometer = Get<Speedometer>();
        AudioPlayerDynamic = Get<AudioPlayerDynamic>();
        ObjectActivityController = Get<ObjectActivityController>();
        RefreshBodies();
    }

    /// <summary>For a prop that has lost or gained a body since it woke.</summary>
    internal void RefreshBodies()
    {
        // A body with the tag stays out of Bodies, and so gets no speed limit here and adds no
        // weight.
        SurfaceRigidbodies = [.. GetAllInChildren<Rigidbody>().Where(body => body.Get<SeparateRigidbodyTag>() is null)];
        SurfaceArticulationbodies = GetAllInChildren<ArticulationBody>();
        Bodies = [.. SurfaceRigidbodies, .. SurfaceArticulationbodies];
        // A body without a marker counts as this object's own. With bodies of 2 and 1 kilograms
        // the sum is 3, but 2 if the lighter one has its own marker; that one still stays in
        // Bodies.
        SummaryWeight = Bodies.Where(body => (body.Get<SurfaceMarker>() ?? this) == this).Sum(body => body.Mass);
        // Done at each refresh, so that a body gained later is limited too.
        foreach (var body in Bodies)
            body.MaxVelocity = body.MaxAngularVelocity = SpeedLimit;

        // The first body speaks for the whole object, a rigid one before an articulated one;
        // without any, the object's origin serves.
        _centerOfMassLocal = Bodies is [var first, ..] ? first.CentreOfMass : Vector3.Zero;
    }

    private void SetPartsSleeping(bool isSleeping)
    {
        foreach (var breakable in SurfaceBreakables)
            breakable.SetTemporarilyUnbreakable(UnbreakableSeconds);
        AudioPlayerDynamic?.SetSleeping(isSleeping);
        // The arrays date from waking, so a button may have been destroyed since. SpringButton is
        // named as the type under which both kinds can be joined.
        foreach (var button in LinearButtons.Concat<SpringButton>(AngularButtons).Where(button => !button.IsDestroyed))
            button.SetSleeping(isSleeping);
    }
}
