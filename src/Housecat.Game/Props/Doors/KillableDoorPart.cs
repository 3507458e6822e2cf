using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Claws;

namespace Housecat.Game.Props.Doors;

/// <summary>A piece of a <see cref="KillableDoor"/>, whose fragments fly off hit by hit and shrink away.</summary>
public sealed class KillableDoorPart : Behaviour
{
    private const float SwitchOffMargin = 0.02f;
    private const int ChipsForEach = 4;

    /// <summary>
    /// The share of a fragment that collides: neighbours would otherwise wedge each other in the doorway.
    /// </summary>
    private static readonly Vector3 Slimness = new(0.6f, 0.6f, 0.9f);

    /// <summary>Radians a second at most, without which the fragments would fly as the door stood.</summary>
    private const float Tumble = 9f;

    internal MeshRenderer[] partRenderers = [];
    internal List<HitStep> hitProgress = [];

    /// <summary>Newtons, for one step.</summary>
    [SetByContent]
    internal float hitForce = 180f;

    internal float hitRadius = 15f;
    internal float hideDuration = 0.6f;
    internal float hideDelay = 0.5f;

    /// <summary>Metres along the door's forward axis to the point that fragments fly from.</summary>
    [SetByContent]
    internal float hitCenterOffset = -0.1f;

    /// <summary>Whether a flying fragment is given a box collider, rather than having its own.</summary>
    internal bool dynamicCollider = true;

    /// <summary>Whether the fragments are hidden until the first hit.</summary>
    internal bool disablePartsAtStart;

    /// <summary>What flies off with each fragment.</summary>
    internal ParticleSystem? _chips;

    private readonly HashSet<MeshRenderer> hidingProcess = [];
    private MeshRenderer? mainRenderer;
    private KillableDoor door;

    private ClawDrawLineObjectPool? Scratches => field ??= Scene.Find<ClawDrawLineObjectPool>();

    public void Hit(int hitStrength)
    {
        ShowFragments(true);
        foreach (var fragment in FragmentsGoneAt(hitStrength))
            if (hidingProcess.Add(fragment))
                SendFlying(fragment);
    }

    /// <summary>Shows the piece as it is when the door is down.</summary>
    public void ImmediateHide()
    {
        ShowFragments(true);
        foreach (var fragment in FragmentsGoneAt(int.MaxValue))
            fragment.SceneObject.SetActive(false);
    }

    protected override void OnWake()
    {
        mainRenderer = Get<MeshRenderer>();
        door = GetInParent<KillableDoor>()!;
        ShowFragments(false);
    }

    private List<MeshRenderer> FragmentsGoneAt(int step) =>
        hitProgress.Count == 0 ? [] : hitProgress[Math.Clamp(step, 0, hitProgress.Count - 1)].hittMeshRenderers;

    private void ShowFragments(bool areShown)
    {
        mainRenderer?.Enabled = !areShown;
        if (disablePartsAtStart)
            foreach (var fragment in partRenderers)
                fragment.Enabled = areShown;
    }

    private void SendFlying(MeshRenderer look)
    {
        Scratches?.EraseWithin(look.Bounds);
        var fragment = look.SceneObject;
        fragment.Transform.SetParent(null);
        var bounds = look.Mesh!.Bounds;
        var collider = dynamicCollider
            ? fragment.Add(new BoxCollider { Centre = bounds.Centre, Size = bounds.Size * Slimness })
            : fragment.Require<Collider>();
        foreach (var own in door.Colliders)
            Physics.IgnoreCollision(collider, own);

        var body = fragment.Add<Rigidbody>();
        body.AddExplosionForce(hitForce, door.Transform.Position + door.Transform.Forward * hitCenterOffset, hitRadius);
        body.AngularVelocity = Random.OnUnitSphere * Random.Range(0f, Tumble);
        _chips?.Emit(ChipsForEach, fragment.Transform.Position);
        fragment
            .Transform.TweenScale(0f, hideDuration)
            .Delayed(hideDelay)
            .OnStart(() => (body.IsKinematic, collider.Enabled) = (true, false));
        if (SceneObject.IsActiveInHierarchy)
            After(hideDelay + hideDuration + SwitchOffMargin, () => fragment.SetActive(false));
    }
}
