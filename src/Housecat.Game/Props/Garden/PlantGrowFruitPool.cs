using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Garden;

/// <summary>Hands out fruits in turn, restoring those that have been out before.</summary>
public sealed class PlantGrowFruitPool : Component
{
    internal PlantGrowFruit[] FruitPool;

    private int _poolId;

    public PlantGrowFruit GetFruit()
    {
        var fruit = FruitPool[_poolId % FruitPool.Length];
        if (_poolId++ >= FruitPool.Length)
            fruit.Reseter.ResetFruit();
        return fruit;
    }
}
