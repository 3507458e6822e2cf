/*
 * Switches a map point between locked and open: SetState shows one set of elements, hides the
 * other, and lets the transition and the button work only when open.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.CatHoles;

/// <summary>A destination on the secret room's map, which the story unlocks.</summary>
public sealed class SecretRoomMapPoint : Component
{
    internal SceneObject[] _lockElements = [];
    internal SceneObject[] _unlockElements = [];
    internal TransitionPhysicController? _transition;
    internal ButtonColorChanger? _buttonColorChanger;
    internal ButtonLinear _buttonLinear;

    public bool IsLocked { get; private set; }

    public void SetState(bool isLocked)
    {
        IsLocked = isLocked;
        foreach (var element in _lockElements)
            element.SetActive(isLocked);
        foreach (var element in _unlockElements)
            element.SetActive(!isLocked);
        _transition?.IsActive = !isLocked;
        // A point without a colour changer leaves here, so its button keeps the state it had, and
        // _buttonLinear is needed only beside a colour changer.
        if (_buttonColorChanger is null)
            return;

        _buttonColorChanger.ChangeActiveColor(!isLocked);
        _buttonLinear.Enabled = !isLocked;
    }
}
