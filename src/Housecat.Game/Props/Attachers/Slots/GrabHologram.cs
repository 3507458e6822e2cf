using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Attachers.Slots;

/// <summary>Beside a part's marker and hologram: shows the ghost whenever the cat holds the part.</summary>
public sealed class GrabHologram : Behaviour
{
    private GrabState _hold;

    protected override void OnWake() => _hold = new(Require<SurfaceMarker>(), Require<Hologram>());

    protected override void OnEnable() => _hold.Listen();

    protected override void OnDisable() => _hold.StopListening();
}
