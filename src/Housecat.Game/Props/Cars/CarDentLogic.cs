/*
 * Counts the hammer blows that are hard and close enough, and eases the dent's blend shape on body
 * and bumper down by one share for each. HammerLogic passes collisions to HandleHammerHit, whose
 * last counted blow calls HandleCarDentFixed; that method can also be called directly to mend the
 * dent at once. Apart from this, the grab, release and area events decide when the hologram shows,
 * once ActivateHologram has allowed it. SetDepth writes to _bumperMat, which is only there after
 * OnStart, so no blow or repair may come earlier.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Cars;

/// <summary>A dent that a few good blows of the hammer knock out. It sits beside the collider that is struck.</summary>
public sealed class CarDentLogic : Behaviour
{
    private const int DentShape = 0;
    private const float PopSeconds = 0.25f;

    private static readonly ShaderProperty BumperAlpha = "_AlphaMultiplier";

    /// <summary>The first blend shape of both is the dent.</summary>
    internal SkinnedMeshRenderer _carBody;
    internal SkinnedMeshRenderer _bumperBody;

    /// <summary>Only blows within this sphere count.</summary>
    internal Transform _targetArea;
    internal float _targetAreaRadius;
    internal SurfaceMarker _hammerSurfaceMarker;
    internal DistanceCheckAgent _hammerDCAgent;

    /// <summary>The hammer's ghost is hidden while the hammer is in here.</summary>
    internal DistanceCheckArea _activeArea;
    internal Transform _hologram;

    /// <summary>Newton seconds.</summary>
    internal float _hitForceThreshold = 1f;
    internal int _numOfHits = 3;

    /// <summary>The scuffs, which fade with the dent.</summary>
    private Material _bumperMat;

    private int _hits;
    private bool _isHologramCanBeEnabled;
    private bool _isHammerInArea;
    private Tween? _fixingAnim;

    public event Action? OnCarDentFixed;

    public bool IsFixed { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Mended => IsFixed ? 1f : _hits / (float)_numOfHits;

    /// <summary>
    /// Shows nothing by itself: a later grab, or the hammer leaving the active area, does that. On
    /// a mended dent the flag stays false.
    /// </summary>
    public void ActivateHologram() => _isHologramCanBeEnabled = !IsFixed;

    public void HandleHammerHit(Vector3 position, Vector3 impulse)
    {
        // A blow of exactly the threshold impulse, or exactly on the sphere's edge, still counts.
        if (
            IsFixed
            || impulse.Length() < _hitForceThreshold
            || Vector3.Distance(position, _targetArea.Position) > _targetAreaRadius
        )
            return;
        if (++_hits >= _numOfHits)
        {
            HandleCarDentFixed();
            return;
        }

        // With 3 hits needed, the first blow leaves two thirds of the full weight and the second
        // one third; the third never gets here.
        var depth = (1f - Mended) * BlendShape.FullWeight;
        // A blow may land while the last pop still runs. Killing that tween keeps two of them from
        // writing the same weight, and the new one sets out from wherever the shape is now.
        _fixingAnim?.Kill();
        _fixingAnim = Tweens
            .Value(_carBody.GetBlendShapeWeight(DentShape), depth, PopSeconds, SetDepth)
            .Eased(Ease.OutBack)
            .For(this);
    }

    public void HandleCarDentFixed()
    {
        if (IsFixed)
            return;
        _fixingAnim?.Kill();
        // Set before the event, so that handlers already see a mended dent and a nested call
        // returns at once. The shape itself is only flattened after they have run.
        IsFixed = true;
        OnCarDentFixed?.Invoke();
        SetDepth(0f);
        _isHologramCanBeEnabled = false;
        ShowHologram(false);
    }

    protected override void OnWake()
    {
        ShowHologram(false);
        _hammerDCAgent.OnAgentInArea += OnHammerEntered;
        _hammerDCAgent.OnAgentLeaveArea += OnHammerLeft;
        _hammerSurfaceMarker.OnSurfaceGrab += OnGrabbed;
        _hammerSurfaceMarker.OnSurfaceMouthGrab += OnGrabbed;
        _hammerSurfaceMarker.OnSurfaceRelease += OnReleased;
        _hammerSurfaceMarker.OnSurfaceMouthRelease += OnReleased;
    }

    // Not before: a panel that takes paint makes itself a new material as it wakes.
    protected override void OnStart() => _bumperMat = _carBody.SharedMaterial;

    /// <summary>
    /// The events belong to the hammer's components, which would otherwise keep calling a destroyed
    /// dent.
    /// </summary>
    protected override void OnDestroy()
    {
        _hammerDCAgent.OnAgentInArea -= OnHammerEntered;
        _hammerDCAgent.OnAgentLeaveArea -= OnHammerLeft;
        _hammerSurfaceMarker.OnSurfaceGrab -= OnGrabbed;
        _hammerSurfaceMarker.OnSurfaceMouthGrab -= OnGrabbed;
        _hammerSurfaceMarker.OnSurfaceRelease -= OnReleased;
        _hammerSurfaceMarker.OnSurfaceMouthRelease -= OnReleased;
    }

    private void SetDepth(float weight)
    {
        _carBody.SetBlendShapeWeight(DentShape, weight);
        _bumperBody.SetBlendShapeWeight(DentShape, weight);
        // The weight becomes a fraction here, so half of the full weight gives an alpha multiplier
        // of 0.5.
        _bumperMat.SetFloat(BumperAlpha, weight / BlendShape.FullWeight);
    }

    private void ShowHologram(bool isShown) => _hologram.SceneObject.SetActive(isShown);

    private void OnGrabbed(Component holder, SurfaceMarker hammer)
    {
        if (_isHologramCanBeEnabled && !_isHammerInArea)
            ShowHologram(true);
    }

    private void OnReleased(Component holder, SurfaceMarker hammer)
    {
        // Hand and mouth can hold the hammer together, so letting go with one leaves the hologram
        // as it is.
        if (!hammer.IsGrabbed && !hammer.IsMouthGrabbed)
            ShowHologram(false);
    }

    private void OnHammerEntered(DistanceCheckArea area) => FollowHammer(area, isInside: true);

    private void OnHammerLeft(DistanceCheckArea area) => FollowHammer(area, isInside: false);

    private void FollowHammer(DistanceCheckArea area, bool isInside)
    {
        if (area != _activeArea || !_isHologramCanBeEnabled)
            return;
        _isHammerInArea = isInside;
        ShowHologram(!isInside);
    }
}
