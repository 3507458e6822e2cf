using Housecat.Engine.Scenes;

namespace Housecat.Game.Quests.ScenePoints.Switching;

/// <summary>For things that go away in state 1.</summary>
public class ScenePointUpdateActiveStateObjects() : SwitchingScenePoint(findsInactive: false)
{
    protected override bool? IsOn(SceneObject target) => StateIndex is 0 or 1 ? StateIndex == 0 : null;
}
