/*
 * Listens to a button while enabled and starts a short timed routine when the button reports state
 * 1. RateUSAndUnlock starts the same routine without the button.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Unused.Spare;

/// <summary>The cross-promotion stand. It has no store to open, so a press ends after its pause.</summary>
public sealed class PromoLogic : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float OpenDelay = 0.25f;

    internal ButtonLinear _appButton;

    public void ButtonHandler(PhysicController controller, int state, float linearSpeed, float angularSpeed)
    {
        // Other states, such as the one reported on release, start nothing.
        if (state == 1)
            RateUSAndUnlock();
    }

    /// <summary>
    /// Each call starts its own routine, so quick presses overlap and do not wait for each other.
    /// </summary>
    public void RateUSAndUnlock() => StartRoutine(DelayedStoreOpen());

    protected override void OnEnable() => _appButton.OnStateChanged += ButtonHandler;

    protected override void OnDisable() => _appButton.OnStateChanged -= ButtonHandler;

    private static IEnumerator<Wait> DelayedStoreOpen()
    {
        yield return Wait.Seconds(OpenDelay);
    }
}
