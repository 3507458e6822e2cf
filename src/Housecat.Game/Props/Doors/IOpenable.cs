using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Doors;

/// <summary>Something that an award or a scene point finds by its tag and opens.</summary>
public interface IOpenable : ITag
{
    void Open();
}
