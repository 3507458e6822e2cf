/*
 * Keeps one sticker ready on the machine and replaces it once it is stuck. CreateSticker takes one
 * from the StickersPool, listens to it and shows it; from then on the sticker feels for surfaces
 * by itself, or is pressed by OnHit. OnStuck releases it through LetGo and loads the next.
 * OnLateFrame breaks a grip when the machine moves too far off, and a bite sends the sticker back
 * to the pool until the machine is released.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Stickers;

/// <summary>A price gun. It offers one sticker at a time, and loads the next when that has been pressed onto something.
/// A swipe presses it onto what the cat looks at.</summary>
public sealed class StickerMachine : Behaviour, IHitHandable
{
    private const float SecondsToFirstSticker = 3;

    /// <summary>Metres from the eyes.</summary>
    private const float Reach = 0.9f;

    /// <summary>The sticker's parent, and where it starts.</summary>
    internal Transform stickerPoint;
    internal Transform spawnPoint;

    /// <summary>Metres from a gripped surface at which the sticker lets go.</summary>
    internal float unjointStickerProjection = 0.3f;

    /// <summary>Only for show.</summary>
    internal int cost = 3;

    private AudioEventSystem _audioEventSystem;
    private Collider[] _colliders = [];
    private StickersPool _pool;
    private Sticker? activeSticker;

    public event Action<RaycastHit>? OnStickerSticked;

    public int Cost => cost;

    public SurfaceMarker SurfaceMarker => field ??= Require<SurfaceMarker>();

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void OnHit()
    {
        // Characters are in the mask although they are refused afterwards: one standing in front
        // stops the ray, so the sticker is not pressed onto the thing behind.
        if (
            Graphics.MainCamera?.Gaze is { } gaze
            && Physics.Raycast(
                gaze,
                out var seen,
                Reach,
                GameLayers.SceneryAndProps | GameLayers.Characters,
                QueryTriggers.Ignore
            )
            && !GameLayers.Characters.Contains(seen.Collider.SceneObject.Layer)
        )
            activeSticker?.Press(seen);
    }

    /// <summary>Does nothing while it has one, or is in the mouth.</summary>
    public void CreateSticker()
    {
        // The pool is asked last because GetSticker already takes a sticker out, perhaps one stuck
        // elsewhere. A call refused by the first two checks costs nothing.
        if (activeSticker.IsAlive() || SurfaceMarker.IsMouthGrabbed || _pool.GetSticker() is not { } sticker)
            return;

        activeSticker = sticker;
        sticker.Transform.SetParent(stickerPoint);
        sticker.Transform.SetPose(spawnPoint.Position, stickerPoint.Rotation);
        sticker.OnStickered += OnStuck;
        sticker.OnJointed += OnGripped;

        var link = sticker.ArticulationBody;
        // With all else locked, the sticker can only slide along X, the axis that Show and
        // SetSlide drive.
        link.TwistMotion = link.SwingYMotion = link.SwingZMotion = link.YMotion = link.ZMotion = AxisMotion.Locked;
        link.XMotion = AxisMotion.Limited;
        IgnoreStickerColliders(sticker, true);
        sticker.Show(this);
    }

    public void IgnoreStickerColliders(Sticker sticker, bool ignore) =>
        Physics.IgnoreCollisions(_colliders, sticker.Colliders, ignore);

    protected override void OnWake() =>
        (_colliders, _pool) = (GetAllInChildren<Collider>(), Scene.Require<StickersPool>());

    /// <summary>
    /// If the machine is in the mouth at that moment, CreateSticker refuses, and OnSpatOut loads
    /// the first sticker instead.
    /// </summary>
    protected override void OnStart() => After(SecondsToFirstSticker, CreateSticker);

    protected override void OnEnable()
    {
        SurfaceMarker.OnSurfaceMouthGrab += OnBitten;
        SurfaceMarker.OnSurfaceMouthRelease += OnSpatOut;
    }

    protected override void OnDisable()
    {
        SurfaceMarker.OnSurfaceMouthGrab -= OnBitten;
        SurfaceMarker.OnSurfaceMouthRelease -= OnSpatOut;
    }

    protected override void OnLateFrame()
    {
        if (activeSticker is not { IsJointed: true, ConnectJoint: { } grip } sticker)
            return;

        // The joint can be destroyed along with the surface, so that is tested before its
        // transform is read. The distance counts only along the holder's forward, which is the
        // machine's facing at the moment of the grip: 0.35 m straight back lets go, 0.35 m
        // sideways measures 0 and does not.
        if (
            grip.IsDestroyed
            || MathF.Abs(Vector3.Dot(Transform.Position - grip.Transform.Position, grip.Transform.Forward))
                > unjointStickerProjection
        )
            sticker.UnJoint();
    }

    private void OnBitten(MouthAttach mouth, SurfaceMarker marker)
    {
        if (LetGo() is { } sticker)
            _pool.BackStickerToPoolPosition(sticker);
    }

    private void OnSpatOut(MouthAttach mouth, SurfaceMarker marker) => After(Wait.Frame, CreateSticker);

    private void OnGripped() =>
        _audioEventSystem.PlayOnObject(_audioEventSystem.VegetablePieceTake, activeSticker!.SceneObject);

    private void OnStuck(RaycastHit hit)
    {
        // LetGo has to come before CreateSticker, which would otherwise find the stuck sticker
        // still active and return.
        var sticker = LetGo()!;
        _audioEventSystem.PlayOnObject(_audioEventSystem.BreadFallLight, sticker.SceneObject);
        OnStickerSticked?.Invoke(hit);
        IgnoreStickerColliders(sticker, false);
        CreateSticker();
    }

    /// <summary>
    /// Clears the slot and both subscriptions together, so that a sticker used again from the pool
    /// does not report here twice. Gives null if there was none.
    /// </summary>
    private Sticker? LetGo()
    {
        (var sticker, activeSticker) = (activeSticker, null);
        sticker?.OnStickered -= OnStuck;
        sticker?.OnJointed -= OnGripped;
        return sticker;
    }
}
