using Housecat.Game.Quests.ScenePoints;

namespace Housecat.Game.Quests.Awards;

/// <summary>Sets several scene points to one state.</summary>
public sealed class AwardChangeScenePointStateWithArray : ScenePointAward
{
    internal ScenePoint[] _scenePoints;

    public override void GetAward() => Change(_scenePoints);
}
