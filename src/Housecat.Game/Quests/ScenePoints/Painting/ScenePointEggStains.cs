using Housecat.Game.Props.Eggs;

namespace Housecat.Game.Quests.ScenePoints.Painting;

/// <summary>
/// Remembers what eggs have stained, whether or not a task has asked for it: a bit for each, above the lowest.
/// </summary>
public sealed class ScenePointEggStains : ScenePoint
{
    /// <summary>Of older saves.</summary>
    private const int All = 1;

    private EggStain[] _stains = [];

    public override void Init()
    {
        _stains = Scene.FindAll<EggStain>();
        foreach (var (index, stain) in _stains.Index())
            stain.OnStained += () => ChangeState(StateIndex | Bit(index));
    }

    public override void RealizeState()
    {
        foreach (var (index, stain) in _stains.Index())
            if ((StateIndex & (All | Bit(index))) != 0)
                stain.Show();
    }

    private static int Bit(int index) => 2 << index;
}
