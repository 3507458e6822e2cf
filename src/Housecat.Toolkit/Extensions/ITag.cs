using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Extensions;

/// <summary>
/// Marks an object so that it can be found by the marker's type. Every component has the one member already.
/// </summary>
public interface ITag
{
    SceneObject SceneObject { get; }
}
