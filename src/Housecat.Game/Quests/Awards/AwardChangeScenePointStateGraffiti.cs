using Housecat.Game.Props.Paints;
using Housecat.Game.Quests.ScenePoints.Painting;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Awards;

/// <summary>Picks the picture that a sprayed wall shows on later visits.</summary>
public sealed class AwardChangeScenePointStateGraffiti : TaskAward
{
    /// <summary>A wall has three pictures, but a state of 0 would restore none.</summary>
    private const int FirstPicture = 1;
    private const int PictureCount = 3;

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

            _scenePoint.StateIndex = Random.Range(FirstPicture, PictureCount);
            Log.Info($"{_scenePoint.StateIndex}");
            return;
        }

        if (_isNeedToRealizeState)
            _scenePoint.RealizeState();
    }
}
