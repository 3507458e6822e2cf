using Housecat.Game.Props.Paints;
using Housecat.Game.Quests.ScenePoints.Painting;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Awards;

/// <summary>Keeps the picture on a sprayed wall for later visits.</summary>
public sealed class AwardChangeScenePointStateGraffiti : TaskAward
{
    internal ScenePointGraffiti _scenePoint;

    /// <summary>Only heeded when the scene has no such wall.</summary>
    internal bool _isNeedToRealizeState;

    private PaintGraffitiWall[] _graffities = [];

    public override void Init(QuestTask? task) => _graffities = [.. Scene.FindAll<PaintGraffitiWall>()];

    public override void GetAward()
    {
        foreach (var wall in _graffities)
        {
            Log.Info($"{wall.Id} ;p;. {_scenePoint.objID}");
            if (wall.Id != _scenePoint.objID)
                continue;

            _scenePoint.Keep(wall);
            Log.Info($"{_scenePoint.StateIndex}");
            return;
        }

        if (_isNeedToRealizeState)
            _scenePoint.RealizeState();
    }
}
