using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Unused.Headset;

/// <summary>Marks something that the pause screen may hide.</summary>
public sealed class PauseTag : Component, ITag
{
    public bool isNeedToHide;
}
