using Housecat.Engine.Scenes;

namespace Housecat.Game.Quests.ScenePoints.Switching;

/// <summary>For things that appear in state 1.</summary>
public class ScenePointInverseUpdateActiveStateObjects() : SwitchingScenePoint(findsInactive: true)
{
    /// <summary>State 0 leaves them as they were authored.</summary>
    internal bool cantDisable;

    protected override bool? IsOn(SceneObject target) =>
        StateIndex switch
        {
            0 when !cantDisable => false,
            1 => true,
            _ => null,
        };
}
