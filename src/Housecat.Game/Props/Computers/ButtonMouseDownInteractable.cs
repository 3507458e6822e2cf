/*
 * Watches each frame for a click on this very object, and answers it by running the tap of the
 * buttons found on waking.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Computers;

/// <summary>Presses the button on or above its object when it is clicked.</summary>
public sealed class ButtonMouseDownInteractable : MouseDownInteractable
{
    /// <summary>Metres.</summary>
    private const float ClickRange = 10f;

    internal LayerMask detectMask;
    internal bool autoUnpress;

    private PressableButtons _buttons;
    private Routine? _press;

    protected override void OnWake() => _buttons = PressableButtons.OnOrAbove(SceneObject);

    protected override void OnFrame()
    {
        // Without a click the left side is null, which also ends the frame here.
        if (Clicks.Find(Runtime, ClickRange, detectMask)?.Collider.SceneObject != SceneObject)
            return;
        Log.Info("call");
        // Clicks during a running tap are dropped; a finished one, or none yet, lets a new one
        // start.
        if (_press is not { IsDone: false })
            _press = StartRoutine(_buttons.Tap(autoUnpress));
    }
}
