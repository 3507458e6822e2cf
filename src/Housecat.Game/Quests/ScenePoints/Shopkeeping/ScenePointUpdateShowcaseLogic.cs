/*
 * Holds the scene's showcases from Init on and, in state 1, sets the panels of each to 1 after the
 * base class's delay; other states change nothing, so going back to 0 locks nothing.
 */
using Housecat.Game.Props.Showcases;

namespace Housecat.Game.Quests.ScenePoints.Shopkeeping;

/// <summary>Leaves every showcase unlocked, without sliding its panels.</summary>
public sealed class ScenePointUpdateShowcaseLogic : DelayedScenePoint
{
    private ShowcaseLogic[] _showcases = [];

    public override void Init() => _showcases = Scene.FindAll<ShowcaseLogic>();

    protected override void Apply()
    {
        if (StateIndex != 1)
            return;

        foreach (var showcase in _showcases)
            showcase.ChangeShowcasePanelsState(1f);
    }
}
