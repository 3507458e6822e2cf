/*
 * Notes where the dynamic props of a scene lie when it is constructed, and reports those that have
 * since dropped or broken. The caller must step the game in between. Breaks are gathered from
 * events as they happen, falls by comparing heights once at the end.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Controls;
using Housecat.Game.World.Surfaces;

namespace Housecat.Dev.Checks;

/// <summary>Watches for props that fall or break with nobody touching them. Controls may sink: moles hide.</summary>
internal sealed class RestingProps
{
    /// <summary>Metres that a prop may settle.</summary>
    private const float Settling = 0.08f;

    private readonly (SurfaceMarker Prop, Vector3 Start)[] _props;
    private readonly List<string> _breaks = [];

    public RestingProps(Scene scene)
    {
        _props =
        [
            .. scene
                .FindAll<SurfaceMarker>()
                .Where(prop => prop.SurfaceType == SurfaceType.Dynamic && prop.Get<PhysicController>() is null)
                .Select(prop => (prop, prop.Transform.Position)),
        ];
        foreach (var breakable in scene.FindAll<Breakable>())
            breakable.OnBreak += (broken, _) => _breaks.Add($"{broken.SceneObject} broke untouched.");
    }

    /// <summary>
    /// Heights are compared only when the result is read. A prop that went from 1.00 m to 0.90 m is
    /// reported, one at 0.95 m is not; rising or sliding sideways doesn't count.
    /// </summary>
    public IEnumerable<string> Check() =>
        _breaks.Concat(
            from placed in _props
            let drop = placed.Start.Y - placed.Prop.Transform.Position.Y
            where placed.Prop.IsActiveAndEnabled && drop > Settling
            select $"{placed.Prop.SceneObject} at {placed.Start:0.00} fell {drop:0.00} m untouched."
        );
}
