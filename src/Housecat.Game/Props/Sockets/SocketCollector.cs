using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Sockets;

/// <summary>Knows every socketable of the scene, for an actor's sensors and for previews.</summary>
public sealed class SocketCollector : ActorModule
{
    public Socketable[] Socketables => field ??= Scene.FindAll<Socketable>();

    public IReadOnlyDictionary<SurfaceMarker, Socketable> SocketablesDictionary =>
        field ??= Socketables.DistinctBy(item => item.SurfaceMarker).ToDictionary(item => item.SurfaceMarker);

    /// <summary>Hears any of them being attached.</summary>
    public void AddListener(Action listener) => Array.ForEach(Socketables, item => item.OnAttach += listener);

    public void RemoveListener(Action listener) => Array.ForEach(Socketables, item => item.OnAttach -= listener);

    protected override void OnWake() => _ = SocketablesDictionary;
}
