using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Dormant.Headset;

/// <summary>Marks something that the pause screen may hide.</summary>
public sealed class PauseTag : Component, ITag
{
    public bool isNeedToHide;
}
