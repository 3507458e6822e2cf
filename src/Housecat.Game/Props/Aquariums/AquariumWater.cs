/*
 * Reacts to what touches the water or the glass. Trigger events tint loose things and tell their
 * water elements, throw the cat out and turn flakes into a call for the fish. Paws are tested by
 * position in TintPaws at each physics step instead. Every call goes through FoodFish, which waits
 * a moment and then has FocusOn move one shared point and send the fish in _fishes there. That
 * list is kept by the zone events, not by the trigger.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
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
    /// <summary>
    /// Share of a full splash for each metre a second, so 2 metres a second or more gives a full
    /// one.
    /// </summary>
    private const float SplashPerSpeed = 0.5f;

    /// <summary>Metres a second at which a paw breaks the surface.</summary>
    private const float GentlestSplash = 0.4f;

    // Newton seconds given to the cat, the second the way it looks.
    private const float CatLift = 5f;
    private const float CatPush = 2f;

    /// <summary>A child, which the fish swim to when they are called.</summary>
    internal Transform _fishFocusPoint;
    internal WaterTop _waterTop;
    internal ParticleSystem _waterSplash;
    internal Material waterTintMaterial;

    /// <summary>Rendering layers.</summary>
    internal uint layerInWater;
    internal uint layerInAir;

    private AquariumPawsBridge[] _paws = [];
    /// <summary>
    /// The paws that this water has tinted, kept so that it acts only when one goes in or out.
    /// </summary>
    private readonly HashSet<AquariumPawsBridge> _wetPaws = [];
    private Collider _volume;

    private AudioEventSystem _audioEventSystem;
    private GlobalRenderingManager _globalRenderingManager;
    private Routine? _changeFocusPointCoroutine;
    private Locomotion? _cat;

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
        // Kept in the water's own space, so the place stays right if the aquarium is moved during
        // the delay.
        var place = Transform.InverseTransformPoint(position);
        // A new call replaces one that still waits, so of several calls less than 0.2 seconds
        // apart only the last moves the fish.
        _changeFocusPointCoroutine?.Stop();
        _changeFocusPointCoroutine = After(FocusDelay, () => FocusOn(place));
    }

    /// <summary>A swipe at the glass brings the fish to the paw, which collides only with its claws out.</summary>
    public void OnHitInteract()
    {
        if (_cat is not null)
            FoodFish(_cat.Rig.RightSurfaceDetector.Transform.Position);
    }

    protected override void OnStart()
    {
        _paws = Scene.FindAll<AquariumPawsBridge>();
        // The first trigger collider stands for the body of water. First throws if there is none.
        _volume = GetAll<Collider>().First(collider => collider.IsTrigger);
        // Only features whose name contains the tint name are given this water's material and
        // switched on.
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

    /// <summary>
    /// A thing in the cat's grip is neither announced nor wetted here. The checks for the cat and
    /// for a flake don't depend on that one.
    /// </summary>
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

    /// <summary>
    /// Unlike entering, this doesn't ask whether the thing is held, so one that a paw lifts out is
    /// dried too. A fish is looked for first: its own marker is used whichever part left, and its
    /// elements are not told.
    /// </summary>
    protected override void OnTriggerExit(Collider other)
    {
        if (other.GetInParent<AquariumFish>()?.Get<SurfaceMarker>() is { } fish)
            SetWet(fish, isWet: false, tellsElements: false);
        else if (other.GetInParent<SurfaceMarker>() is { } marker)
            SetWet(marker, isWet: false, tellsElements: true);
    }

    protected override void OnCollisionEnter(Collision collision)
    {
        // A paw that bumps against the solid glass calls the fish, as a swipe does.
        if (collision.SceneObject.Get<SurfaceDetector>() is { } paw)
            FoodFish(paw.Transform.Position);
    }

    /// <summary>
    /// False also for a thing that can't be grabbed at all.
    /// </summary>
    private static bool IsLoose(SurfaceMarker marker) => marker.Get<GrabbableObject>() is { IsGrabbed: false };

    private void SetWet(SurfaceMarker marker, bool isWet, bool tellsElements)
    {
        // Leaves before the elements are told, so an ignored thing gets neither tint nor messages.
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
            // Add and Remove return true only if they changed the set, so a paw that stays in or
            // out is passed over. Tint and splash happen once for each crossing.
            if (!(isWet ? _wetPaws.Add(paw) : _wetPaws.Remove(paw)))
                continue;
            Tint(paw.Renderers, isWet);
            // A paw splashes on the way out as well as on the way in, if it is fast enough.
            if (paw.Get<Speedometer>() is { WorldLinearSpeed: > GentlestSplash and var speed })
                PlayWaterTouch(paw.Transform, speed);
        }
    }

    /// <summary>Whether the cat reaches there from above. Its paw is seen before the glass otherwise.</summary>
    private bool IsOverRim(Vector3 paw)
    {
        // Without a cat there is no line of sight to test, and a head that is in the water itself
        // sees the paw there.
        if (_cat is null || _volume.Bounds.Contains(_cat.Rig.Head.Position))
            return true;

        var (eye, surface) = (_cat.Rig.Head.Position, _volume.Bounds.Max.Y);
        // Finds where the line from paw to eye crosses the surface: with the paw at 0.8, the
        // surface at 1 and the eye at 1.4 that is a third of the way. The crossing must lie within
        // the sides of the box. It is put back to the paw's height, which the caller has found to
        // be inside, so that only the sideways place decides.
        return eye.Y > surface
            && _volume.Bounds.Contains(Vector3.Lerp(paw, eye, Scalar.InverseLerp(paw.Y, eye.Y, surface)).WithY(paw.Y));
    }

    private void Tint(Renderer[] renderers, bool isWet)
    {
        // Replaces the whole layer mask, so both values must include every layer that the renderer
        // needs.
        foreach (var renderer in renderers)
            renderer.RenderingLayers = isWet ? layerInWater : layerInAir;
    }

    private void ThrowOut(Locomotion cat)
    {
        var ahead = Graphics.MainCamera?.Transform.Forward ?? Vector3.Zero;
        // Dividing the impulse by the mass gives a velocity: a cat of 5 kilograms gets 1 metre a
        // second up and 0.4 ahead. Without a main camera it goes straight up.
        cat.Get<PlayerMovement>()?.Throw((Vector3.Up * CatLift + ahead * CatPush) / cat.Rigidbody.Mass);
        Splash(cat.Transform.Position.WithY(WaterTopPosition.Y), size: 1f);
        OnCatInWater?.Invoke();
    }

    private void Feed(AquariumFoodPiece piece)
    {
        piece.SetPieceInWater();
        // Calls the fish to a little below the flake. Each flake of a shower restarts the delay in
        // FoodFish, but the event below is raised for every one.
        FoodFish(piece.Transform.Position + Vector3.Down * FeedingDepth);
        OnFoodFish?.Invoke();
    }

    private void FocusOn(Vector3 localPlace)
    {
        // The fish share this one Transform and read its position only on entering MoveToTarget.
        // Moving it turns none of them by itself, so SetFocusOnTarget has to follow.
        _fishFocusPoint.LocalPosition = localPlace;
        foreach (var fish in _fishes.Where(fish => !fish.IsDestroyed && fish.IsActiveAndEnabled))
        {
            fish.TargetTransform = _fishFocusPoint;
            fish.SetFocusOnTarget(FocusSeconds);
        }
    }

    private void PlayWaterTouch(Transform toucher, float speed)
    {
        // The size follows the speed up to full: 0.4 metres a second gives 0.2, and 2 gives 1.
        Splash(toucher.Position, MathF.Min(SplashPerSpeed * speed, 1f));
        OnWaterTouched?.Invoke();
    }

    private void Splash(Vector3 position, float size)
    {
        // One particle system serves all splashes, so it is moved and scaled before it plays, and
        // the sound comes from its object.
        _waterSplash.Transform.Position = position;
        _waterSplash.Transform.LocalScale = new(size);
        _waterSplash.Play();
        _audioEventSystem.PlayOnObject(_audioEventSystem.WaterSplash, _waterSplash.SceneObject);
    }
}
