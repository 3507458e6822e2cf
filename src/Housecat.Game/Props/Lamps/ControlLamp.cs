/*
 * Passes a control's state on to a TVLamp: 1 lights it and any other state puts it out. It listens
 * only while enabled, so it shows nothing until the next change.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Lamps;

/// <summary>Shows from afar whether a control is on.</summary>
public sealed class ControlLamp : Component
{
    internal PhysicController _control;
    internal TVLamp _lamp;

    protected override void OnEnable() => _control.OnStateChanged += Show;

    protected override void OnDisable() => _control.OnStateChanged -= Show;

    private void Show(PhysicController control, int state, float linearSpeed, float angularSpeed)
    {
        if (state == 1)
            _lamp.Activate();
        else
            _lamp.Deactivate();
    }
}
