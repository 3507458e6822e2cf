using Housecat.Game.Props.Controls;

namespace Housecat.Game.Quests.ScenePoints.Shopkeeping;

/// <summary>Turns the shop's sign as it was left, and only then lets it swing.</summary>
public sealed class ScenePointUpdateWellcomeBoard : DelayedScenePoint
{
    private WellcomeBoard? _board;

    public override void Init() => _board = SceneLookups.FirstTagged<WellcomeBoard>(typeof(WellcomeBoardTag));

    protected override void Apply()
    {
        if (StateIndex == 1)
            _board?.Flip();
        _board?.PanelRigidbody.IsKinematic = false;
    }
}
