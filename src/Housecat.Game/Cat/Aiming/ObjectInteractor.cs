using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Interaction.Prompts;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Aiming;

/// <summary>
/// Offers what the cat aims at to its interactors, in the order in which they stand on and below its object.
/// </summary>
public sealed partial class ObjectInteractor : Behaviour
{
    /// <summary>The paw that props hear as touching them.</summary>
    internal SurfaceDetector _surfaceDetector;

    private PCInputListener _pcInputListener;
    private ObjectDetector _objectDetector;

    [Uncalled]
    public bool CanInteract => Array.TrueForAll(Interactors, static interactor => !interactor.IsInProgress);

    /// <summary>Found on first use, as props may ask before this has woken.</summary>
    private IInteractor[] Interactors => field ??= GetAllInChildren<IInteractor>();

    private PawReach? Reach => field ??= Scene.Find<PawReach>();

    public void Construct(
        PCInputListener pcInputListener,
        ObjectDetector objectDetector,
        UserInterfaceButtonsContainer userInterfaceContainer
    ) =>
        (_pcInputListener, _objectDetector, _userInterfaceContainer) = (
            pcInputListener,
            objectDetector,
            userInterfaceContainer
        );

    public T? GetInteractor<T>()
        where T : class
    {
        foreach (var interactor in Interactors)
            if (interactor is T found)
                return found;
        return null;
    }

    /// <summary>The interactable that really handles what is aimed at.</summary>
    public InteractableObject? RealInteractable() => _objectDetector.ClosestInteractable?.Handler;

    protected override void OnEnable()
    {
        _pcInputListener.OnInteractPressed += OnInteractPressed;
        _pcInputListener.OnButtonPressed += OnButtonPressed;
    }

    protected override void OnDisable()
    {
        _pcInputListener.OnInteractPressed -= OnInteractPressed;
        _pcInputListener.OnButtonPressed -= OnButtonPressed;
    }

    private void OnInteractPressed()
    {
        if (RealInteractable() is not { IsCanInteract: true } real)
            return;

        foreach (var interactor in Interactors)
        {
            if (interactor.IsInProgress)
                continue;
            var isAccepted = interactor.InteractWith(real);
            Log.Info($"{interactor}{isAccepted}");
            if (isAccepted)
            {
                TellSurface(real, interactor);
                return;
            }
        }
    }

    /// <summary>A take is heard as a grab, and any other use as a brief touch.</summary>
    private void TellSurface(InteractableObject used, IInteractor interactor)
    {
        if (interactor is ObjectGrabInteractor)
            _surfaceDetector.Grabber.Hold.Announce();
        else
            used.Get<SurfaceMarker>()?.TouchForOneFrame(_surfaceDetector);
        if (interactor is not (ObjectGrabInteractor or IUniqueInteractor) && _objectDetector.TargetPoint is { } point)
            Reach?.Press(used.Transform, point);
    }

    private void OnButtonPressed(Key key)
    {
        if (key != Key.Q)
            return;

        foreach (var interactor in Interactors)
        {
            if (interactor is IUniqueInteractor { IsInProgress: true } closeUp)
            {
                closeUp.ExitInteract();
                return;
            }
        }

        foreach (var interactor in Interactors)
            interactor.EmptyInteract();
    }
}
