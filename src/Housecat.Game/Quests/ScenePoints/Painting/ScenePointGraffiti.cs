using Housecat.Engine.Scenes;
using Housecat.Game.Props.Paints;

namespace Housecat.Game.Quests.ScenePoints.Painting;

/// <summary>
/// Its state is the picture on one wall, counted round: 0 leaves the wall bare, so the first picture comes after the
/// last.
/// </summary>
public sealed class ScenePointGraffiti : DelayedScenePoint
{
    /// <summary>The wall's id.</summary>
    public int objID;

    private PaintGraffitiWall? _wall;

    public override void Init() => _wall = Scene.FindAll<PaintGraffitiWall>().FirstOrDefault(wall => wall.Id == objID);

    /// <summary>Remembers what is on the wall now.</summary>
    public void Keep(PaintGraffitiWall wall) =>
        StateIndex = wall.PaintedGraffitiId == 0 ? wall.Renderers.Length : Math.Max(0, wall.PaintedGraffitiId);

    protected override void Apply()
    {
        if (StateIndex > 0 && _wall.IsAlive() && StateIndex <= _wall.Renderers.Length)
            _wall.SetGraffiti(StateIndex % _wall.Renderers.Length);
    }
}
