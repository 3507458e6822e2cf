/*
 * Keeps walking interaction switched off for as long as the scene runs, and frees the pointer once
 * the fader no longer covers the screen.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Cat.PlayerInput;

/// <summary>A scene whose cat never gets control.</summary>
public abstract class LockedCatSceneController : SceneController
{
    private WalkInteractSelector? _walkInteractSelector;

    protected override void OnWake() => _walkInteractSelector = Scene.Find<WalkInteractSelector>();

    protected override void OnStart()
    {
        base.OnStart();
        StartRoutine(LendPointer());
    }

    /// <summary>
    /// Ends the loan of the pointer that LendPointer makes in this object's name.
    /// </summary>
    protected override void OnDisable() => Input.StopFreeingPointerFor(this);

    protected override void OnFrame()
    {
        // Checked every frame, so control that is enabled later is taken away again. A scene
        // without a selector fails the pattern and is left alone.
        if (_walkInteractSelector is { IsControlDisabled: false })
            _walkInteractSelector.DisableControl(0f);
    }

    /// <summary>Nobody should press a button in the dark.</summary>
    private IEnumerator<Wait> LendPointer()
    {
        yield return Wait.Until(() => !Fader.IsCovering);
        Input.FreePointerFor(this);
    }
}
