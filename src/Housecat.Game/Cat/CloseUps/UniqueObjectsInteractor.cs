/*
 * Runs one close-up at a time between the prop, which moves the camera, and the cat's buttons,
 * paws and presence area. InteractWith asks the prop to begin and switches the controls only if it
 * agrees; ExitInteract sends the camera back and undoes the switch. Both go through
 * SwitchControls, which starts the lock that InteractWith and ExitInteract check first. BreakOff
 * gets round that lock, then closes it for good.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Interaction.Prompts;

namespace Housecat.Game.Cat.CloseUps;

/// <summary>
/// Enters and leaves close-ups. For a while after either it holds still, and swallows every interact press.
/// </summary>
public sealed class UniqueObjectsInteractor : Behaviour, IUniqueInteractor
{
    private const float LockSeconds = 2f;

    /// <summary>The cat's presence area, whose scale is its size.</summary>
    internal Transform catPresenseAreaTransform;

    /// <summary>Its size during a close-up, so that the whole prop stays awake.</summary>
    [SetByContent]
    internal float interactAreaSize = 2.5f;

    /// <summary>Its size after one, whatever it was before.</summary>
    [SetByContent]
    internal float _usualAreaSize = 1.5f;

    private UserInterfaceButtonsContainer _userInterfaceContainer;
    private CatVisualController _catVisualController;
    /// <summary>
    /// Zero leaves it unlocked from the start, and infinity locks it for good. A switch at 10 s
    /// sets 12, and at 12 exactly presses count again.
    /// </summary>
    private float _unlockedAt;
    /// <summary>
    /// Kept after leaving, when UniqueInteractable is null already, because BreakOff may still have
    /// to cut the camera's way back short.
    /// </summary>
    private CloseUpInteractable? _lastCloseUp;

    public event Action? OnStartInteraction;
    public event Action? OnExitInteraction;

    public InteractableObject? UniqueInteractable { get; private set; }

    public bool IsInProgress { get; private set; }

    private bool IsLocked => Time.Now < _unlockedAt;

    public void Construct(
        UserInterfaceButtonsContainer userInterfaceContainer,
        CatVisualController catVisualController
    ) => (_userInterfaceContainer, _catVisualController) = (userInterfaceContainer, catVisualController);

    public bool InteractWith(InteractableObject interactable)
    {
        if (IsLocked)
            return true;
        // A press on anything during a close-up thus counts as handled, while an ordinary prop
        // outside one yields false.
        if (UniqueInteractable is not null || interactable is not IUniqueInteractable)
            return IsInProgress;

        // Set before the prop starts, and taken back if it refuses, as a CloseUpInteractable does
        // while its camera is still on the way back.
        UniqueInteractable = interactable;
        IsInProgress = interactable.Interact();
        if (!IsInProgress)
        {
            UniqueInteractable = null;
            return false;
        }

        _lastCloseUp = interactable as CloseUpInteractable;
        SwitchControls(isCloseUp: true);
        OnStartInteraction?.Invoke();
        _catVisualController.HidePaws();
        return true;
    }

    public void ExitInteract()
    {
        if (IsLocked || UniqueInteractable is not IUniqueInteractable prop)
            return;

        prop.ExitInteract();
        (IsInProgress, UniqueInteractable) = (false, null);
        SwitchControls(isCloseUp: false);
        _catVisualController.ShowPaws();
        OnExitInteraction?.Invoke();
    }

    /// <summary>
    /// Leaves at once and without a glide, whatever stage the close-up is at. In this scene no other begins.
    /// </summary>
    public void BreakOff()
    {
        // The order matters: unlocked first, or ExitInteract would ignore a close-up entered less
        // than two seconds ago. Its own switch sets a new two-second lock, which the infinity
        // below must overwrite.
        _unlockedAt = 0f;
        ExitInteract();
        if (_lastCloseUp.IsAlive())
            _lastCloseUp.FinishReturn();
        _unlockedAt = float.PositiveInfinity;
    }

    private void SwitchControls(bool isCloseUp)
    {
        _unlockedAt = Time.Now + LockSeconds;
        catPresenseAreaTransform.LocalScale = new Vector3(isCloseUp ? interactAreaSize : _usualAreaSize);

        var buttons = _userInterfaceContainer;
        buttons.ChangeInteractStateInterfaceButton<JoystickUserInterfaceButton>(!isCloseUp);
        buttons.ChangeInteractStateInterfaceButton<HitUserInterfaceButton>(!isCloseUp);
        buttons.ChangeInteractStateInterfaceButton<JumpUserInterfaceButton>(!isCloseUp);
        // Leaving a close-up brings this one back only while ObjectGrabInteractor is in process,
        // unlike the three above.
        buttons.ChangeInteractStateInterfaceButton<ThrowUserInterfaceButton>(
            !isCloseUp && ObjectGrabInteractor.IsInProcess
        );
        if (isCloseUp)
        {
            buttons.HideInterfaceButton<InteractUserInterfaceButton>();
            buttons.ShowInterfaceButton<CloseInteractUserInterfaceButton>();
        }
        else
        {
            buttons.ShowInterfaceButton<InteractUserInterfaceButton>();
            buttons.HideInterfaceButton<CloseInteractUserInterfaceButton>();
        }
    }
}
