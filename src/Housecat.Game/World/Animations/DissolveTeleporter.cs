using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Toon;

namespace Housecat.Game.World.Animations;

/// <summary>
/// Moves a prop, or takes it out of play. A copy of its picture dissolves where it was, while it takes shape where it
/// is.
/// </summary>
public sealed class DissolveTeleporter : Behaviour
{
    private static readonly Vector3 OutOfTheWorld = new(0f, -100f, 0f);

    /// <summary>Carries the prop's renderer.</summary>
    internal SceneObject _visual;
    internal Collider[] _colliders = [];

    /// <summary>For crumbs and the like.</summary>
    public Colour DissolveColor = Colour.White;

    /// <summary>Lends its noise texture.</summary>
    internal Material _dissolveMaterial;

    /// <summary>Dissolves a second.</summary>
    [SetByContent]
    internal float _dissolveSpeed = 1f;

    [SetByContent]
    internal float _dissolveScale = 10f;

    private Rigidbody? _rigidbody;
    private SurfaceMarker? _surfaceMarker;
    private int _running;

    /// <summary>What it looked like before it began to dissolve.</summary>
    public Material[] OriginalMaterials { get; private set; } = [];

    /// <summary>The picture that it left behind last, for as long as that dissolves.</summary>
    public MeshRenderer? Phantom { get; private set; }

    [Uncalled]
    public bool IsTeleporting => _running > 0;

    public void Teleport(Transform target) => StartRoutine(Move(target.Position, target.Rotation, staysInPlay: true));

    public void Dissolve() => StartRoutine(Move(OutOfTheWorld, Quaternion.Identity, staysInPlay: false));

    protected override void OnWake()
    {
        _rigidbody = GetInParent<Rigidbody>();
        _surfaceMarker = GetInParent<SurfaceMarker>();
    }

    private IEnumerator<Wait> Move(Vector3 position, Quaternion rotation, bool staysInPlay)
    {
        var renderer = _visual.Require<Renderer>();

        // A dissolve that interrupts another must not take the half-dissolved material for the real one.
        if (_running++ == 0)
            OriginalMaterials = [.. renderer.SharedMaterials];
        var (vanishing, appearing) = (Dissolving(amount: 0f), Dissolving(amount: 1f));
        var phantom = LeavePhantom(Sources(vanishing));
        renderer.SharedMaterials = Sources(appearing);

        SetInPlay(staysInPlay);
        (_rigidbody?.Transform ?? Transform).SetPose(position, rotation);

        for (var progress = 0f; progress < 1f; )
        {
            progress += Time.DeltaTime * _dissolveSpeed;
            for (var i = 0; i < vanishing.Length; i++)
                (vanishing[i].DissolveAmount, appearing[i].DissolveAmount) = (progress, 1f - progress);
            yield return Wait.Frame;
        }

        phantom.SceneObject.Destroy();
        if (--_running == 0)
            renderer.SharedMaterials = OriginalMaterials;
    }

    private void SetInPlay(bool isInPlay)
    {
        _rigidbody?.UsesGravity = isInPlay;
        foreach (var collider in _colliders)
            collider.Enabled = isInPlay;
        if (isInPlay)
            return;

        // Without its weight it would drift back up into the world.
        _rigidbody?.Velocity = Vector3.Zero;
        _surfaceMarker?.SurfaceType = SurfaceType.None;
    }

    private MeshRenderer LeavePhantom(Material[] materials)
    {
        var phantom = new SceneObject($"{_visual.Name} phantom") { Layer = _visual.Layer };
        var look = phantom.Add(new MeshRenderer(_visual.Require<MeshRenderer>().Mesh!, materials));
        look.SetPropertyBlock(_visual.Require<MeshRenderer>().Properties);

        // It would stay whole to the end.
        look.CastsShadows = false;
        phantom.Transform.LocalScale = _visual.Transform.LossyScale;
        Scene.Spawn(phantom, _visual.Transform.Position, _visual.Transform.Rotation);
        return Phantom = look;
    }

    private static Material[] Sources(CelvaneMaterial[] materials) =>
        Array.ConvertAll(materials, material => material.SourceMaterial);

    private CelvaneMaterial[] Dissolving(float amount) =>
        Array.ConvertAll(OriginalMaterials, original => Dissolving(original, amount));

    private CelvaneMaterial Dissolving(Material original, float amount)
    {
        var material = original.Clone();
        material.Shader = BuiltInShaders.Toon;
        return new CelvaneMaterial(material)
        {
            DissolveMap = new CelvaneMaterial(_dissolveMaterial).DissolveMap,
            DissolveThreshold = 0f,
            DissolveScale = _dissolveScale / 10f,
            DissolveAmount = amount,
            EnableDissolve = true,
            EnableTriplannarDissolve = true,
        };
    }
}
