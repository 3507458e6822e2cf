using Housecat.Engine.Scenes;

namespace Housecat.Game.Quests.ScenePoints.Switching;

/// <summary>State 0 leaves things as they were authored, 1 switches them on and 2 off.</summary>
public class ScenePointUpdateActiveStateObjectsOutside() : SwitchingScenePoint(findsInactive: true)
{
    internal bool debugRealize;

    protected override bool? IsOn(SceneObject target) => StateIndex is 1 or 2 ? StateIndex == 1 : null;

    protected override void Apply()
    {
        if (debugRealize)
            Log.Info($"{SceneObject.Name} State = {StateIndex}");
        base.Apply();
    }
}
