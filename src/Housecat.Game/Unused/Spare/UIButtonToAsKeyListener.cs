using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Props.Computers;

namespace Housecat.Game.Unused.Spare;

/// <summary>Lets the on-screen button on its object stand for a key of the keyboard.</summary>
public sealed class UIButtonToAsKeyListener : Behaviour
{
    internal KeyboardButtonListener _buttonListener;

    private Button _button;

    protected override void OnWake() => _button = Require<Button>();

    protected override void OnEnable() => _button.Clicked += _buttonListener.ForcePress;

    protected override void OnDisable() => _button.Clicked -= _buttonListener.ForcePress;
}
