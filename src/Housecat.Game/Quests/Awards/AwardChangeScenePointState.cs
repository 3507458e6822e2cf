using Housecat.Game.Quests.ScenePoints;

namespace Housecat.Game.Quests.Awards;

/// <summary>Sets the state of one scene point.</summary>
public sealed class AwardChangeScenePointState : ScenePointAward
{
    internal ScenePoint _scenePoint;

    public override void GetAward() => Change([_scenePoint]);
}
