using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Quests.Tasks.Animals;

/// <summary>One of the blue fish hidden about the house.</summary>
public sealed class BlueFishTag : Component, ITag
{
    /// <summary>The task and the scene point with the same number pick this fish.</summary>
    public int OrdinalNumber;
}
