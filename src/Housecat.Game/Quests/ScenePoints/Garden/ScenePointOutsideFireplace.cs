using Housecat.Game.Props.Fires;

namespace Housecat.Game.Quests.ScenePoints.Garden;

/// <summary>The yard's heap: burning in state 1, and burnt out in state 2.</summary>
public sealed class ScenePointOutsideFireplace : DelayedScenePoint
{
    private Fireplace? _fireplace;

    public override void Init() => _fireplace = Scene.Find<Fireplace>();

    protected override void Apply()
    {
        if (StateIndex == 1)
            _fireplace?.StartBurn();
        else if (StateIndex == 2)
            _fireplace?.FinalState();
    }
}
