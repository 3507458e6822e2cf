using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Offers;

/// <summary>Marks the item of a reward box. Its subclass says which kind of item that is.</summary>
public class PaidBoxStuffTag : Component, ITag
{
    /// <summary>The item is part of the scene's initial placement.</summary>
    [Uncalled]
    internal bool isInPlacement = false;

    /// <summary>The placement of the item's rewarded ad.</summary>
    internal string stuffRewardedId = "";
    internal SceneObject? rewardObject = null;

    [Uncalled]
    public SceneObject? RewardObject => rewardObject;
}
