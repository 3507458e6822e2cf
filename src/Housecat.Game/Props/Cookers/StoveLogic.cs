/*
 * Switches a set of hot areas and one effect object together from a single flag, which flips each
 * time the button reports state 1.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Cookers;

/// <summary>A plain stove, which each press of its button switches on or off.</summary>
public sealed class StoveLogic : Component
{
    internal HotArea[] hotAreas = [];
    internal PhysicController stoveButton;
    internal SceneObject zoneFx;

    private bool _isOn;

    protected override void OnEnable() => stoveButton.OnStateChanged += OnChangeButtonState;

    protected override void OnDisable() => stoveButton.OnStateChanged -= OnChangeButtonState;

    private void OnChangeButtonState(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        // Letting go of the button is a change of state too. If it counted, one push and release
        // would flip the flag twice and leave the stove as it was.
        if (state != 1)
            return;
        _isOn = !_isOn;
        foreach (var area in hotAreas)
        {
            if (_isOn)
                area.EnableArea();
            else
                area.DisableArea();
        }
        zoneFx.SetActive(_isOn);
    }
}
