using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Content.Characters.Minds;

/// <summary>The floor that a person walks, with the objects that mark places on it.</summary>
internal class Beat
{
    /// <summary>Metres. Anything higher is furniture.</summary>
    private const float FloorThickness = 0.2f;

    /// <summary>Metres. People step over rugs, but go round a cat's bed or a litter tray.</summary>
    private const float HighestRug = 0.035f;

    /// <param name="floor">As X and Z, at height 0.</param>
    public Beat(string name, Rect floor)
    {
        Root = new SceneObject(name);
        var area = new Bounds(floor.Centre.ToXZ(), floor.Size.ToXZ().WithY(FloorThickness));
        Grid = Root.Add(
            new GridGraph
            {
                Area = area,
                Layers = GameLayers.Scenery,
                StepHeight = HighestRug,
            }
        );
    }

    public SceneObject Root { get; }

    public GridGraph Grid { get; }

    protected Transform Point(string name, Vector3 at)
    {
        var point = new SceneObject(name, Root).Transform;
        point.Position = at;
        return point;
    }
}
