/*
 * Each frame takes the handler of what the detector found and sets the prompt and buttons by
 * whether it can be used. The outline instead follows the handler itself, by comparison with the
 * targets remembered from the frame before. The prompt is moved only just before rendering, to the
 * handler remembered in that frame. OnStart fetches the buttons from their container, so Construct
 * must have supplied it by then.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Interaction.Prompts;

namespace Housecat.Game.Cat.Aiming;

// What the player sees of the target: the prompt, the buttons and the outline.
public sealed partial class ObjectInteractor
{
    internal PressButtonInfo _pressButtonInfo;

    private UserInterfaceButtonsContainer _userInterfaceContainer;
    private InteractUserInterfaceButton _interactUserInterfaceButton;
    private CloseInteractUserInterfaceButton _closeInteractUserInterfaceButton;
    private InteractableObject? lastInteractable;
    private InteractableObject? lastRealInteractable;

    private bool HasSomethingToClose =>
        GetInteractor<ObjectGrabInteractor>() is { IsInProgress: true }
        || GetInteractor<UniqueObjectsInteractor>() is { IsInProgress: true };

    protected override void OnStart()
    {
        _interactUserInterfaceButton = _userInterfaceContainer.GetInterfaceButton<InteractUserInterfaceButton>();
        _closeInteractUserInterfaceButton =
            _userInterfaceContainer.GetInterfaceButton<CloseInteractUserInterfaceButton>();
        _closeInteractUserInterfaceButton.Hide();
        _userInterfaceContainer.ChangeInteractStateInterfaceButton<ThrowUserInterfaceButton>(false);
    }

    protected override void OnFrame()
    {
        var real = RealInteractable();
        var usable = real is { IsCanInteract: true } ? real : null;
        if (usable is null)
            ShowNoTarget();
        else
            ShowTarget(usable);

        // Has to run before the next line overwrites the previous frame's targets, which it
        // compares with these.
        MoveOutline(real, usable);
        (lastInteractable, lastRealInteractable) = (_objectDetector.ClosestInteractable, real);

        var icon = usable is IUniqueInteractable ? InteractImageType.Unique : InteractImageType.Default;
        _interactUserInterfaceButton.ChangeUniqueState(icon);
        _pressButtonInfo.UpdateInteractImage(icon);
    }

    /// <summary>
    /// By now the camera has made its last move of the frame, so the prompt doesn't trail behind a turn.
    /// </summary>
    protected override void OnBeforeRender()
    {
        // The target may be destroyed between the frame and the render, so it is checked again
        // before its position is read.
        if (_pressButtonInfo.IsShowing && lastRealInteractable.IsAlive())
            _pressButtonInfo.UpdatePosition(lastRealInteractable.InteractPoint.Position);
    }

    private void ShowTarget(InteractableObject target)
    {
        if (target.HasOwnSign)
            _pressButtonInfo.Hide();
        else
            _pressButtonInfo.Show();
        _interactUserInterfaceButton.Show();
        _closeInteractUserInterfaceButton.Hide();
        _interactUserInterfaceButton.ChangeInteractState(true);
    }

    private void ShowNoTarget()
    {
        _pressButtonInfo.Hide();
        // With no usable target, a full paw or an open close-up swaps the interact button for the
        // closing one; otherwise the interact button stays visible but inactive.
        if (HasSomethingToClose)
        {
            _closeInteractUserInterfaceButton.Show();
            _interactUserInterfaceButton.Hide();
        }
        else
        {
            _closeInteractUserInterfaceButton.Hide();
            _interactUserInterfaceButton.Show();
            _interactUserInterfaceButton.ChangeInteractState(false);
        }
    }

    /// <summary>It stays for as long as the cat aims there.</summary>
    private void MoveOutline(InteractableObject? real, InteractableObject? usable)
    {
        // If nothing was aimed at a frame ago, no outline is left to put out, and a new target
        // lights up one frame later.
        if (lastInteractable is null)
            return;
        // Going from A to a usable B puts out A, then lights B. If A only stops being usable, real
        // is still A, so its outline stays lit.
        if (lastRealInteractable != real)
            lastRealInteractable?.Outline?.Deactivate();
        usable?.Outline?.Activate();
    }
}
