using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Events;

/// <summary>
/// One group's links from the props of one scene visit to the hub. The props die with their scene, so cutting the
/// links only has to stop them being heard, and to let go of the scene.
/// </summary>
internal sealed class PropWiring(Scene? scene, SceneLoadingService loading)
{
    /// <summary>Hidden until their whole breaks, but props like any other from then on.</summary>
    private readonly HashSet<SceneObject> _pieces =
    [
        .. scene!.FindAll<Breakable>().SelectMany(whole => whole._partsOfBreakable).Select(piece => piece.SceneObject),
    ];

    public void Cut()
    {
        scene = null;
        _pieces.Clear();
    }

    /// <summary>Wires the first prop of a kind, if there is one.</summary>
    public void One<T>(Action<T> wire, bool inactiveToo = false)
        where T : Component
    {
        if (Find<T>(inactiveToo).FirstOrDefault() is { } prop)
            wire(prop);
    }

    public void All<T>(Action<T> wire, bool inactiveToo = false)
        where T : Component
    {
        foreach (var prop in Find<T>(inactiveToo))
            wire(prop);
    }

    /// <summary>The hub event's listeners, or nobody while the scene settles and once the links are cut.</summary>
    public TListeners? To<TListeners>(TListeners? hubEvent)
        where TListeners : Delegate => scene is null || loading.IsSettling ? null : hubEvent;

    private IEnumerable<T> Find<T>(bool inactiveToo)
        where T : Component => scene!.FindAll<T>(includeInactive: true).Where(prop => inactiveToo || IsInPlay(prop));

    private bool IsInPlay(Component prop) =>
        prop.Enabled && (prop.SceneObject.IsActiveInHierarchy || _pieces.Contains(prop.SceneObject));
}
