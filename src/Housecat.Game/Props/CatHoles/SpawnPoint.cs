using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Props.CatHoles;

/// <summary>Where a cat that comes from a certain scene starts.</summary>
public sealed class SpawnPoint : Component
{
    /// <summary><see cref="SceneType.None"/> marks the point for everybody else.</summary>
    public SceneType SpawnFromScene;
}
