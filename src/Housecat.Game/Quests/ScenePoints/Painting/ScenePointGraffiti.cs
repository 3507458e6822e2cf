using Housecat.Engine.Scenes;
using Housecat.Game.Props.Paints;

namespace Housecat.Game.Quests.ScenePoints.Painting;

/// <summary>Its state is the picture on one wall; 0 leaves the wall bare.</summary>
public sealed class ScenePointGraffiti : DelayedScenePoint
{
    /// <summary>The wall's id.</summary>
    public int objID;

    private PaintGraffitiWall? _wall;

    public override void Init() => _wall = Scene.FindAll<PaintGraffitiWall>().FirstOrDefault(wall => wall.Id == objID);

    protected override void Apply()
    {
        if (StateIndex > 0 && _wall.IsAlive() && StateIndex < _wall.Renderers.Length)
            _wall.SetGraffiti(StateIndex);
    }
}
