using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Rendering;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Sound;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Aquariums;

/// <summary>The aquarium's water: it tints what is in it, splashes, throws the cat out and calls the fish.</summary>
public sealed partial class AquariumWater : AreaListener, IHitInteractable
{
    public const string TintFeatureName = "WaterTint";

    private const float FocusDelay = 0.2f;
    private const float FocusSeconds = 15f;
    private const float FeedingDepth = 0.1f;
    private const float SplashPerSpeed = 0.5f;

    /// <summary>Metres a second at which a paw breaks the surface.</summary>
    private const float GentlestSplash = 0.4f;

    // Degrees by which the surface leans away from a blow, to and fro, and the seconds for each.
    private static readonly float[] Sway = [5f, -4f, 2.5f, -1.5f, 0f];
    private const float SwayTime = 0.22f;
    private const int SpiltDrops = 8;

    // Metres a second given to the cat: enough to clear the rim, the way it looks.
    private const float CatLift = 3.5f;
    private const float CatPush = 1.4f;

    /// <summary>Metres.</summary>
    private const float Toes = 0.05f;

    // Seconds that the fish keep to the far side from a cat, and that she drips afterwards.
    private const float FrightSeconds = 2f;
    private const float DrippingSeconds = 5f;
    private const float DripInterval = 0.11f;

    /// <summary>A child, which the fish swim to when they are called.</summary>
    internal Transform _fishFocusPoint;
    internal WaterTop _waterTop;
    internal ParticleSystem _waterSplash;

    /// <summary>Single drops, which fall from a wet cat.</summary>
    internal ParticleSystem _drips;

    /// <summary>Where the fish wander: lower than the surface by the height of a fin.</summary>
    internal BoxCollider _swimmingRoom;

    /// <summary>What is seen of the surface. It sways when the tank is struck.</summary>
    internal Transform _ripples;
    internal Material waterTintMaterial;

    /// <summary>Rendering layers.</summary>
    internal uint layerInWater;
    internal uint layerInAir;

    private AquariumPawsBridge[] _paws = [];
    private readonly HashSet<AquariumPawsBridge> _wetPaws = [];
    private Collider _volume;

    private AudioEventSystem _audioEventSystem;
    private GlobalRenderingManager _globalRenderingManager;
    private Routine? _changeFocusPointCoroutine;
    private Routine? _dripping;
    private Locomotion? _cat;
    private float _calmAt;

    public event Action? OnFoodFish;
    public event Action? OnCatInWater;
    public event Action? OnWaterTouched;

    /// <summary>Raised both when an unheld thing touches the water and when it enters the aquarium's zone.</summary>
    public event Action<SurfaceMarker>? OnDropSomethingInWater;

    public void Construct(
        AudioEventSystem audioEventSystem,
        GlobalRenderingManager globalRenderingManager,
        Locomotion? cat
    ) => (_audioEventSystem, _globalRenderingManager, _cat) = (audioEventSystem, globalRenderingManager, cat);

    /// <summary>Calls the fish to a point in the world.</summary>
    public void FoodFish(Vector3 position)
    {
        var place = Transform.InverseTransformPoint(position);
        _changeFocusPointCoroutine?.Stop();
        _changeFocusPointCoroutine = After(FocusDelay, () => FocusOn(place, FocusSeconds));
    }

    /// <summary>A swipe at the glass brings the fish to the paw, which collides only with its claws out.</summary>
    public void OnHitInteract()
    {
        if (_cat is null)
            return;
        FoodFish(_cat.Rig.RightSurfaceDetector.Transform.Position);
        Slosh(Transform.InverseTransformPoint(_cat.Rig.Head.Position).WithY(0f).Normalized);
    }

    protected override void OnStart()
    {
        _paws = Scene.FindAll<AquariumPawsBridge>();
        _volume = GetAll<Collider>().First(collider => collider.IsTrigger);
        foreach (var feature in _globalRenderingManager.GetRenderFeatures<OverrideMaterialFeature>() ?? [])
            if (feature.Name.Contains(TintFeatureName))
                (feature.OverrideMaterial, feature.IsActive) = (waterTintMaterial, true);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _waterTop.OnWaterTopTouched += PlayWaterTouch;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _waterTop.OnWaterTopTouched -= PlayWaterTouch;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.GetInParent<SurfaceMarker>() is { } marker && IsLoose(marker))
        {
            OnDropSomethingInWater?.Invoke(marker);
            SetWet(marker, isWet: true, tellsElements: true);
        }

        if (other.Get<Locomotion>() is { } cat)
            ThrowOut(cat);
        if (other.Get<AquariumFoodPiece>() is { } piece)
            Feed(piece);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.GetInParent<AquariumFish>()?.Get<SurfaceMarker>() is { } fish)
            SetWet(fish, isWet: false, tellsElements: false);
        else if (other.GetInParent<SurfaceMarker>() is { } marker)
            SetWet(marker, isWet: false, tellsElements: true);
    }

    protected override void OnCollisionEnter(Collision collision)
    {
        if (collision.SceneObject.Get<SurfaceDetector>() is { } paw)
            FoodFish(paw.Transform.Position);
    }

    /// <param name="side">The way to whoever struck it, in its own space.</param>
    private void Slosh(Vector3 side)
    {
        var axis = Vector3.Cross(Vector3.Up, side);
        _ripples.KillTweens();
        var swaying = Tweens.Sequence();
        foreach (var degrees in Sway)
            swaying.Append(_ripples.TweenLocalRotation(Quaternion.AngleAxis(degrees, axis), SwayTime));
        swaying.For(this);
        _waterSplash.Emit(SpiltDrops, _ripples.TransformPoint(side * _volume.Bounds.Extents.X));
    }

    private static bool IsLoose(SurfaceMarker marker) => marker.Get<GrabbableObject>() is { IsGrabbed: false };

    private void SetWet(SurfaceMarker marker, bool isWet, bool tellsElements)
    {
        if (marker.Get<AquariumTintIgnoreMarker>() is not null)
            return;
        Tint(marker.SurfaceRenderers, isWet);
        foreach (var element in tellsElements ? marker.GetAllInChildren<IWaterElement>() : [])
        {
            if (isWet)
                element.OnDropInWater();
            else
                element.OnGetFromWater();
        }
    }

    /// <summary>
    /// A paw touches nothing while its claws are in, so the water asks where it is. It dries only those that it wetted:
    /// another may be in the next aquarium.
    /// </summary>
    private void TintPaws()
    {
        foreach (var paw in _paws)
        {
            var isWet = _volume.Bounds.Contains(paw.Transform.Position) && IsOverRim(paw.Transform.Position);
            if (!(isWet ? _wetPaws.Add(paw) : _wetPaws.Remove(paw)))
                continue;
            Tint(paw.Renderers, isWet);
            if (paw.Get<Speedometer>() is { WorldLinearSpeed: > GentlestSplash and var speed })
                PlayWaterTouch(paw.Transform, speed);
        }
    }

    /// <summary>Whether the cat reaches there from above. Its paw is seen before the glass otherwise.</summary>
    private bool IsOverRim(Vector3 paw)
    {
        if (_cat is null || _volume.Bounds.Contains(_cat.Rig.Head.Position))
            return true;

        var (eye, surface) = (_cat.Rig.Head.Position, _volume.Bounds.Max.Y);
        return eye.Y > surface
            && _volume.Bounds.Contains(Vector3.Lerp(paw, eye, Scalar.InverseLerp(paw.Y, eye.Y, surface)).WithY(paw.Y));
    }

    private void Tint(Renderer[] renderers, bool isWet)
    {
        foreach (var renderer in renderers)
            renderer.RenderingLayers = isWet ? layerInWater : layerInAir;
    }

    private void ThrowOut(Locomotion cat)
    {
        var ahead = Graphics.MainCamera?.Transform.Forward.WithY(0).Normalized ?? Vector3.Zero;
        cat.Get<PlayerMovement>()?.Throw(Vector3.Up * CatLift + ahead * CatPush);
        Splash(cat.Transform.Position.WithY(WaterTopPosition.Y), size: 1f);
        OnCatInWater?.Invoke();
    }

    /// <summary>While it is in the water it stirs up the fish, and is dripping when it comes out.</summary>
    private void FeelCat()
    {
        if (_cat is null || Time.Now < _calmAt || !_volume.Bounds.Contains(_cat.Transform.Position + Vector3.Up * Toes))
            return;

        _calmAt = Time.Now + FrightSeconds / 2f;
        var away = -Transform.InverseTransformPoint(_cat.Transform.Position).WithY(0f).Normalized;
        _changeFocusPointCoroutine?.Stop();
        FocusOn(away * _swimmingRoom.Size.X * 0.4f + _swimmingRoom.Centre, FrightSeconds);
        _dripping?.Stop();
        _dripping = StartRoutine(Drip(_cat.Rig));
    }

    private IEnumerator<Wait> Drip(LocomotionRig cat)
    {
        for (var elapsed = 0f; elapsed < DrippingSeconds; elapsed += DripInterval)
        {
            yield return Wait.Seconds(DripInterval);
            var paw = Random.Value < 0.5f ? cat.LeftSurfaceDetector : cat.RightSurfaceDetector;
            if (Random.Value > elapsed / DrippingSeconds)
                _drips.Emit(1, paw.Transform.Position);
        }
    }

    private void Feed(AquariumFoodPiece piece)
    {
        piece.SetPieceInWater();
        FoodFish(piece.Transform.Position + Vector3.Down * FeedingDepth);
        OnFoodFish?.Invoke();
    }

    private void FocusOn(Vector3 localPlace, float seconds)
    {
        _fishFocusPoint.LocalPosition = localPlace;
        foreach (var fish in _fishes.Where(fish => !fish.IsDestroyed && fish.IsActiveAndEnabled))
        {
            fish.TargetTransform = _fishFocusPoint;
            fish.SetFocusOnTarget(seconds);
        }
    }

    private void PlayWaterTouch(Transform toucher, float speed)
    {
        Splash(toucher.Position, MathF.Min(SplashPerSpeed * speed, 1f));
        OnWaterTouched?.Invoke();
    }

    private void Splash(Vector3 position, float size)
    {
        _waterSplash.Transform.Position = position;
        _waterSplash.Transform.LocalScale = new(size);
        _waterSplash.Play();
        _audioEventSystem.PlayOnObject(_audioEventSystem.WaterSplash, _waterSplash.SceneObject);
    }
}
