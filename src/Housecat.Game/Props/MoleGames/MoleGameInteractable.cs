/*
 * Joins the close-up of the cabinet to the game in MoleHunter, which must be on the same object.
 * Arriving lets the player press the moles and pushes the start button; returning takes the moles
 * away and pushes the stop button. When the game reports that its time is over, Leave ends the
 * close-up.
 */
using Housecat.Engine.Injection;
using Housecat.Engine.Routines;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Interaction.Arrows;
using Housecat.Game.Props.Computers;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.MoleGames;

public sealed class MolesGameHintTag : ArrowHintTag;

/// <summary>The mole cabinet: a game starts when the camera arrives, and the close-up ends with its time.</summary>
public sealed class MoleGameInteractable : CloseUpInteractable
{
    private const float PressSeconds = 0.15f;

    internal ButtonLinear startButton;
    internal ButtonLinear stopButton;
    internal ButtonMouseDownInteractable[] moleButtons;
    internal MolesGameHintTag _molesGameHintTag;

    [Inject]
    internal ObjectInteractor _objectInteractor;

    private MoleHunter _moleHunter;

    protected override void OnWake()
    {
        // OnEnable subscribes to it, so it has to be found here first.
        _moleHunter = Require<MoleHunter>();
        EnableMoles(false);
    }

    protected override void OnEnable() => _moleHunter.OnTimeOvered += Leave;

    protected override void OnDisable() => _moleHunter.OnTimeOvered -= Leave;

    protected override void OnEntering() => _molesGameHintTag.Deactivate();

    protected override Wait? OnArrived()
    {
        EnableMoles(true);
        startButton.SetButtonPress();
        return Wait.Seconds(PressSeconds);
    }

    protected override Wait? OnReturned()
    {
        // Brings back the hint that OnEntering put away, unless it is no longer active.
        if (_molesGameHintTag.HintActive)
            _molesGameHintTag.Activate();
        EnableMoles(false);
        stopButton.SetButtonPress();
        // The stop button is let up again after 0.15 seconds, and the return waits for that.
        return Wait.For(After(PressSeconds, stopButton.SetButtonRelease));
    }

    private void EnableMoles(bool areEnabled) => Array.ForEach(moleButtons, mole => mole.Enabled = areEnabled);

    private void Leave()
    {
        // Time may run out with nobody in the close-up, and then there is nothing to leave.
        if (IsInInteraction)
            _objectInteractor.GetInteractor<UniqueObjectsInteractor>()?.ExitInteract();
    }
}
