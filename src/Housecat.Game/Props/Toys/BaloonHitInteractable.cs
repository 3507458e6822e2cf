using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Hitting;

namespace Housecat.Game.Props.Toys;

/// <summary>Lets a swipe pop the balloon beside it.</summary>
public sealed class BaloonHitInteractable : Component, IHitInteractable
{
    public void OnHitInteract() => Require<Balloon>().BoomBalloon();
}
