/*
 * Runs a plant through two stages: _progress, which is set from outside through Progress, and
 * _fruitsProgress, which rises by itself over GrowTime once the plant is full-grown.
 * InitializePlant puts a pooled fruit on each free plug and starts both stages from zero; OnStart
 * calls it unless that has been done already. OnFrame then redraws the growth and ripens the
 * fruits. A fruit pulled off its plug reaches OnFruitPlug, which drops it from _activeGrowFruits,
 * so that later ripening leaves it alone, and raises the harvest events.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Garden;

/// <summary>A plant that grows through its blend shapes, and then ripens a fruit on each of its plugs.</summary>
public sealed class PlantGrowController : Behaviour
{
    /// <summary>As far as counts for a full-grown one.</summary>
    internal const float Grown = 0.95f;

    /// <summary>
    /// Tiny but not zero, since a transform with a scale of zero cannot be inverted.
    /// </summary>
    private const float HiddenScale = 0.0001f;
    private const float RipeningVolume = 0.3f;

    internal SkinnedMeshRenderer PlantMesh;

    /// <summary>Each blend shape's weight, from 0 to 1, over the growth.</summary>
    internal Curve[] PlantBlendshapeCurves = [];
    internal Collider[] PlantColliders = [];

    /// <summary>Not a child: the plant is gone by the time the last fruit's effect plays.</summary>
    internal ParticleSystem HarvestFx;
    internal SpringPlug[] AttachPlugs = [];
    internal PlantGrowFruitPool FruitPool;

    /// <summary>A fruit's scale over its ripeness.</summary>
    internal Curve FruitAnimation;

    /// <summary>Seconds for the fruits to ripen.</summary>
    internal float GrowTime = 1f;

    private readonly LoopingSound audioLoop = new();

    /// <summary>Those still on their plugs.</summary>
    private readonly List<PlantGrowFruit> _activeGrowFruits = [];
    private AudioEventSystem _audioEventSystem;
    private float _progress;
    private float _fruitsProgress;
    private bool _isInitialized;

    /// <summary>Before the last fruit's <see cref="OnHarvested"/>.</summary>
    public event Action<PlantGrowController>? OnAllHarvested;
    public event Action<PlantGrowController>? OnHarvested;

    /// <summary>At every change of <see cref="Progress"/>.</summary>
    public event Action<PlantGrowController>? OnGrowComplete;

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        get => _progress;
        set
        {
            // Setting the same value again tells nobody. A new one is stored unclamped, so callers
            // keep it in range, and the mesh follows at the next ShowGrowth.
            if (_progress == value)
                return;
            _progress = value;
            OnGrowComplete?.Invoke(this);
        }
    }

    public bool IsGrown => _progress >= Grown;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>
    /// Sets _progress past the property, so OnGrowComplete is not raised. Plugs still in use are
    /// skipped, so a later call refills only the empty ones.
    /// </summary>
    public void InitializePlant()
    {
        (_isInitialized, _progress) = (true, 0f);
        foreach (var plug in AttachPlugs.Where(plug => !plug.IsPlugged))
        {
            var fruit = FruitPool.GetFruit();
            fruit.SceneObject.SetActive(true);
            // A fruit that has been out before may still be held, and must be let go before it
            // joins a plug.
            fruit.Get<SurfaceMarker>()?.ReleaseFromPaws();
            fruit.Socket.Plug(plug, teleportToTarget: true, teleportReverse: true);
            // OnFruitPlug ignores plugging in and unsubscribes at the first unplugging, so each
            // fruit handed out is harvested once.
            fruit.Socket.OnPlug += OnFruitPlug;
            _activeGrowFruits.Add(fruit);
        }
        Ripen(0f);
        ShowGrowth();
    }

    /// <summary>Full-grown and ripe at once.</summary>
    public void ShowGrown()
    {
        Progress = 1f;
        // With the fruits at 1 as well, OnFrame has no ripening left to do.
        Ripen(1f);
        ShowGrowth();
    }

    protected override void OnStart()
    {
        if (!_isInitialized)
            InitializePlant();
    }

    protected override void OnDisable() => audioLoop.FadeOut();

    protected override void OnFrame()
    {
        ShowGrowth();
        // Waits for a full 1, not just for IsGrown. With a GrowTime of 10, a frame of 0.02 seconds
        // adds 0.002.
        if (_progress >= 1f && _fruitsProgress < 1f)
        {
            audioLoop.Play(_audioEventSystem.IceHideLoop, Transform, RipeningVolume);
            Ripen(Scalar.Clamp01(_fruitsProgress + Time.DeltaTime / GrowTime));
        }
        else if (_progress < 1f && _fruitsProgress != 0f)
        {
            // The plant has been set back below full growth, so its fruits begin again from
            // nothing.
            Ripen(0f);
        }
    }

    /// <summary>
    /// Things pass through a trigger, so solid means that IsTrigger is false. Only colliders in the
    /// wrong state are written to, as this runs every frame.
    /// </summary>
    private static void SetSolid(Collider[] colliders, bool isSolid)
    {
        foreach (var collider in colliders)
            if (collider.IsTrigger == isSolid)
                collider.IsTrigger = !isSolid;
    }

    private void ShowGrowth()
    {
        PlantMesh.Enabled = _progress > 0f;
        // Curves and blend shapes are matched by index. A curve's value of 0.5 becomes half of the
        // full weight.
        for (var i = 0; i < PlantBlendshapeCurves.Length; i++)
            PlantMesh.SetBlendShapeWeight(i, PlantBlendshapeCurves[i].Evaluate(_progress) * BlendShape.FullWeight);
        SetSolid(PlantColliders, _progress >= 1f);
    }

    private void Ripen(float ripeness)
    {
        _fruitsProgress = ripeness;
        foreach (var fruit in _activeGrowFruits)
        {
            // Only the visual is hidden and scaled; the fruit itself stays active on its plug.
            fruit.Visual.SceneObject.SetActive(ripeness > 0f);
            fruit.Visual.LocalScale = new(ripeness > 0f ? FruitAnimation.Evaluate(ripeness) : HiddenScale);
            SetSolid(fruit.Colliders, ripeness >= 1f);
        }
    }

    private void OnFruitPlug(SpringSocket socket, SpringPlug plug, bool isPluggedIn)
    {
        if (isPluggedIn)
            return;
        socket.OnPlug -= OnFruitPlug;
        _activeGrowFruits.RemoveAll(fruit => fruit.Socket == socket);
        // The fruit has left the list by now, so the last one to go finds it empty.
        if (_activeGrowFruits.Count == 0)
            OnAllHarvested?.Invoke(this);
        HarvestFx.Transform.Position = plug.Transform.Position;
        HarvestFx.Play();
        OnHarvested?.Invoke(this);
        audioLoop.FadeOut();
    }
}
