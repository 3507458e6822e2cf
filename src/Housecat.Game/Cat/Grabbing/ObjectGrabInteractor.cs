/*
 * Puts a prop in the cat's paw and takes it out again, wrapping the grabber's physical hold with
 * the throw button, the paw animation, the drawing layer and the events. InteractWith empties the
 * paw and then takes the new prop, while EmptyInteract only empties it. A break, or the loss of
 * the held prop, ends in the same Drop. The grabber owns the held reference, and IsInProcess reads
 * it through a holder kept per runtime.
 */
using Housecat.Engine;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Interaction.Prompts;
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Grabbing;

/// <summary>Takes dynamic props into the right paw, and puts them down.</summary>
public sealed class ObjectGrabInteractor : Behaviour, IInteractor
{
    internal ObjectGrabber rightGrabber;

    /// <summary>The layer that a held prop moves to.</summary>
    internal int grabbedObjectLayer = GameLayers.Overlay;

    private PlayerAnimator _playerAnimator;
    private UserInterfaceButtonsContainer _userInterfaceButtonsContainer;
    private Breakable? _heldBreakable;
    private bool _isDropping;

    public event Action<GrabbableObject>? OnGrabObject;

    /// <summary>Just before the prop is let go.</summary>
    public event Action<GrabbableObject>? OnUnGrabObject;

    /// <summary>The cat holds something, so nothing else can be picked up.</summary>
    public static bool IsInProcess =>
        Runtime.Current.State<Holder>().Interactor is { IsDestroyed: false, IsInProgress: true };

    public bool IsInProgress => rightGrabber.IsGrabbing;

    public ObjectGrabber RightGrabber => rightGrabber;

    /// <summary>What the paw holds, or the prop that this stands for.</summary>
    public GrabbableObject? RealHeldObject => rightGrabber.GrabbedObject?.RealGrabbableObject;

    public void Construct(PlayerAnimator playerAnimator, UserInterfaceButtonsContainer userInterfaceButtonsContainer) =>
        (_playerAnimator, _userInterfaceButtonsContainer) = (playerAnimator, userInterfaceButtonsContainer);

    /// <summary>
    /// The paw is emptied before the new prop is checked, so a false answer can still mean that
    /// something was let go.
    /// </summary>
    public bool InteractWith(InteractableObject interactable)
    {
        if (rightGrabber.GrabbedObject is { } held)
            Drop(held, announces: false);

        if (
            interactable.Get<SurfaceMarker>() is not { SurfaceType: SurfaceType.Dynamic }
            || !interactable.TryGet<GrabbableObject>(out var grabbable)
        )
            return false;

        Take(grabbable);
        interactable.Outline?.Deactivate();
        return true;
    }

    public void EmptyInteract()
    {
        if (rightGrabber.GrabbedObject is { } held)
            Drop(held, announces: true);
    }

    protected override void OnWake() => Runtime.State<Holder>().Interactor = this;

    protected override void OnFrame()
    {
        // A destroyed prop still counts as held, since the grabber only tests its reference for
        // null. Until it is dropped here, IsInProcess stays true and no other prop is offered.
        if (rightGrabber.GrabbedObject is { IsDestroyed: true })
            EmptyInteract();
    }

    private void Take(GrabbableObject grabbable)
    {
        rightGrabber.Grab(grabbable);
        // Grab raises the prop's own OnGrabbed before it returns, so a listener there may already
        // have released it.
        if (grabbable.IsGrabbed)
            OnGrabObject?.Invoke(grabbable);

        // A listener may have taken it out of the paw again.
        if (!grabbable.IsGrabbed)
            return;

        _userInterfaceButtonsContainer.ChangeInteractStateInterfaceButton<ThrowUserInterfaceButton>(true);
        _playerAnimator.GrabAnimation();
        if (!grabbable.IsInDynamicLayerZone)
            grabbable.HierarchyObjectsToLayer(grabbedObjectLayer);

        _heldBreakable = grabbable.Get<Breakable>();
        _heldBreakable?.OnBreak += OnBreak;
    }

    private void Drop(GrabbableObject held, bool announces)
    {
        if (_isDropping)
            return;

        _heldBreakable?.OnBreak -= OnBreak;
        _heldBreakable = null;
        _userInterfaceButtonsContainer.ChangeInteractStateInterfaceButton<ThrowUserInterfaceButton>(false);
        _playerAnimator.UnGrabAnimation();
        held.ResetHierarchyObjectsLayer();
        // In a swap OnUnGrabObject stays silent, but Release still raises the prop's own
        // OnUngrabbed.
        if (announces)
            AnnounceDrop(held);
        rightGrabber.Release();
    }

    private void AnnounceDrop(GrabbableObject held)
    {
        // The prop is still in the paw while listeners run, so one that calls EmptyInteract would
        // come back into Drop. The flag makes that inner call return at once.
        _isDropping = true;
        try
        {
            OnUnGrabObject?.Invoke(held);
        }
        finally
        {
            // Left set by a listener that throws, the flag would turn every later Drop away.
            _isDropping = false;
        }
    }

    private void OnBreak(Breakable breakable, Rigidbody[] parts) => EmptyInteract();

    private sealed class Holder
    {
        public ObjectGrabInteractor? Interactor { get; set; }
    }
}
