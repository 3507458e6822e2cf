using Housecat.Engine.Scenes;
using Housecat.Game.Quests.ScenePoints.Switching;
using Housecat.Game.Quests.Tasks.Animals;

namespace Housecat.Game.Quests.ScenePoints.Animals;

/// <summary>Takes away the blue fish of one number once it has been found.</summary>
public sealed class ScenePointBlueFish : ScenePointUpdateActiveStateObjects
{
    internal int _ordinalNumber;

    protected override IEnumerable<SceneObject> FindObjects() =>
        base.FindObjects().Where(fish => fish.Get<BlueFishTag>()?.OrdinalNumber == _ordinalNumber);
}
