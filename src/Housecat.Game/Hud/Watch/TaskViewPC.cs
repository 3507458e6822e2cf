using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Hud.Watch;

/// <summary>Opens and closes the watch on Tab, and hurries its messages on Enter, but not in a pause.</summary>
public sealed class TaskViewPC : Component
{
    private PCInputListener _pcInputListener;
    private CatWatchPC _catWatch;

    public void Construct(PCInputListener pcInputListener, CatWatchPC catWatch) =>
        (_pcInputListener, _catWatch) = (pcInputListener, catWatch);

    protected override void OnEnable() => _pcInputListener.OnButtonPressed += HandleKey;

    protected override void OnDisable() => _pcInputListener.OnButtonPressed -= HandleKey;

    private void HandleKey(Key key)
    {
        if (Time.TimeScale == 0f)
            return;

        if (key == Key.Tab)
            _catWatch.SwitchTaskMenu();
        else if (key == Key.KeypadEnter)
            _catWatch.HurryTransmission();
    }
}
