/*
 * Init finds the bank by PigBankTag, and RealizeState breaks it in state 1 only.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Quests.ScenePoints.Breaking;

public sealed class ScenePointBreakPigBank : ScenePoint
{
    private Breakable? _pigBank;

    public override void Init() => _pigBank = SceneLookups.FirstTagged<Breakable>(typeof(PigBankTag));

    public override void RealizeState()
    {
        // The bank may be missing or gone by now, so it is checked before Break.
        if (StateIndex == 1 && _pigBank.IsAlive())
            _pigBank.Break();
    }
}
