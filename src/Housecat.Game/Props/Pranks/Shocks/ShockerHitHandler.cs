using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Interaction.Hitting;

namespace Housecat.Game.Props.Pranks.Shocks;

/// <summary>Keeps a held shocker live all through a swipe.</summary>
public sealed class ShockerHitHandler : Behaviour, IHitHandable
{
    private Shocker Shocker => field ??= Require<Shocker>();

    public void OnStartHit() => Shocker.IsHitProcess = true;

    public void OnEndHit() => Shocker.IsHitProcess = false;

    // The end of a swipe is only told to what is still held.
    protected override void OnStart() => Require<GrabbableObject>().OnUngrabbed += _ => OnEndHit();
}
