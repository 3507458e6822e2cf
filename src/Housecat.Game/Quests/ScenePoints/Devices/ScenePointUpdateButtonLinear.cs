/*
 * In state 1, each tagged button gets a press after the base class's delay and a release 0.3
 * seconds later.
 */
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Quests.ScenePoints.Devices;

/// <summary>Presses buttons again, briefly.</summary>
public sealed class ScenePointUpdateButtonLinear : TargetsScenePoint<ButtonLinear>
{
    internal Type[] _buttonTags = [];

    /// <summary>Seconds.</summary>
    private const float PressTime = 0.3f;

    protected override IEnumerable<ButtonLinear?> FindTargets() => SceneLookups.Tagged<ButtonLinear>(_buttonTags);

    protected override void Change(ButtonLinear target)
    {
        target.SetButtonPress();
        // Asking again stops only a pending Apply, not a release already scheduled here.
        After(PressTime, target.SetButtonRelease);
    }
}
