using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks;

/// <summary>Shows where a prop belongs for as long as the cat holds it, in a paw or in its mouth.</summary>
internal sealed class GrabHolograms
{
    private readonly List<GrabState> _holds = [];

    /// <summary>Takes the props that have a marker and a hologram, in place of those it had.</summary>
    public void Track(IEnumerable<Component> props)
    {
        _holds.Clear();
        foreach (var prop in props.DistinctBy(prop => prop.SceneObject))
            if (prop.TryGet<SurfaceMarker>(out var marker) && prop.TryGet<Hologram>(out var hologram))
                _holds.Add(new(marker, hologram));
    }

    public void Listen()
    {
        foreach (var hold in _holds)
        {
            hold.Listen();
            hold.Hologram.Init();
        }
    }

    public void StopListening() => _holds.ForEach(hold => hold.StopListening());

    public void DeactivateHolograms() => _holds.ForEach(hold => hold.Hologram.Deactivate());
}
