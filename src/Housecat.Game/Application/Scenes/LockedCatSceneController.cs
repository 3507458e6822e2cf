/*
 * Frees the pointer while enabled, and checks in every frame whether the selector found on waking
 * has control, to take it away again.
 */
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Application.Scenes;

/// <summary>A scene whose cat never gets control.</summary>
public abstract class LockedCatSceneController : SceneController
{
    private WalkInteractSelector? _walkInteractSelector;

    protected override void OnWake() => _walkInteractSelector = Scene.Find<WalkInteractSelector>();

    protected override void OnEnable() => Input.FreePointerFor(this);

    protected override void OnDisable() => Input.StopFreeingPointerFor(this);

    protected override void OnFrame()
    {
        // Also false without a selector, so a scene may lack one.
        if (_walkInteractSelector is { IsControlDisabled: false })
            _walkInteractSelector.DisableControl(0f);
    }
}
