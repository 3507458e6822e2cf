using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Unused.Spare;

/// <summary>Shows its object while a control is in one state, and keeps listening while hidden.</summary>
public sealed class ShowableWithButton : Behaviour
{
    internal PhysicController _controller;

    /// <summary>Shown in state 1 instead of state 0.</summary>
    internal bool showInverse;

    protected override void OnWake() => _controller.OnStateChanged += Follow;

    protected override void OnStart()
    {
        if (_controller is ButtonLinear button)
            SceneObject.SetActive(button.IsPressed == showInverse);
    }

    protected override void OnDestroy() => _controller.OnStateChanged -= Follow;

    private void Follow(PhysicController controller, int state, float linearSpeed, float angularSpeed) =>
        SceneObject.SetActive(state == (showInverse ? 1 : 0));
}
