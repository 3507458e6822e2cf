using Housecat.Game.Quests.ScenePoints.Garden;

namespace Housecat.Game.Quests.Awards;

/// <summary>Keeps the plant that has just been grown for later visits.</summary>
public sealed class AwardKeepPlant : TaskAward
{
    internal ScenePointPlantGrown _scenePoint;

    public override void GetAward() => _scenePoint.Keep();
}
