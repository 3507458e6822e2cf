/*
 * Drives components from dormant to running. Admit marks whole hierarchies live and injects them;
 * then, like Refresh, it has the objects list the components whose activity changed and hands that
 * list to Settle, which disables, wakes and enables by execution order. Behaviours passed to Join
 * wait in a queue until StartPending begins them, and started ones go into the hook lists that Run
 * walks.
 */
using Housecat.Engine.Injection;
using Housecat.Engine.Logging;

namespace Housecat.Engine.Scenes;

/// <summary>Takes components through injection, waking, enabling and starting, and calls their hooks.</summary>
internal sealed class Lifecycle(Log log)
{
    private readonly HookList[] _lists =
    [
        new(Hooks.PhysicsStep, log),
        new(Hooks.AfterPhysicsStep, log),
        new(Hooks.Frame, log),
        new(Hooks.LateFrame, log),
        new(Hooks.BeforeRender, log),
        new(Hooks.FrameEnd, log),
        new(Hooks.FocusChanged, log),
        new(Hooks.AppPause, log),
        new(Hooks.Quit, log),
    ];

    private readonly Stack<List<Component>> _spareLists = [];
    private readonly List<Component> _unstarted = [];

    /// <summary>Brings dormant objects to life together, so that each finds the others wired and injected.</summary>
    public void Admit(params ReadOnlySpan<SceneObject> roots)
    {
        var components = Rent();
        foreach (var root in roots)
        {
            // RefreshActivity counts only live objects as active, so the marking has to come
            // before it.
            root.MarkLive();
            root.GetAllInChildren(components, includeInactive: true);
        }

        Install(components);
        foreach (var component in components)
            component.EnsureInjected();

        // From here the list holds only components whose activity changes. Those on switched-off
        // objects have been injected above but are not listed again.
        components.Clear();
        foreach (var root in roots)
            root.RefreshActivity(components);
        Settle(components);
    }

    /// <summary>Wakes, enables or disables whatever below <paramref name="root"/> has changed its activity.</summary>
    public void Refresh(SceneObject root)
    {
        var components = Rent();
        root.RefreshActivity(components);
        Settle(components);
    }

    public void Join(Behaviour behaviour)
    {
        if (!behaviour.HasStarted)
        {
            _unstarted.Add(behaviour);
            return;
        }

        foreach (var list in _lists)
            if (behaviour.Overrides(list.Hook))
                list.Add(behaviour);
    }

    public void StartPending()
    {
        // Whatever joins during Begin lands in the emptied queue and is taken by the next round,
        // so the batch being walked never changes.
        while (_unstarted.Count > 0)
        {
            var batch = Rent();
            batch.AddRange(_unstarted);
            _unstarted.Clear();
            SortByOrder(batch);
            foreach (var behaviour in batch)
                ((Behaviour)behaviour).Begin();
            Return(batch);
        }
    }

    public void Run(Hooks hook)
    {
        if (hook != Hooks.Quit)
            StartPending();
        // A hook that has no list here, such as CollisionEnter, calls nothing.
        foreach (var list in _lists)
            if (list.Hook == hook)
                list.Run();
    }

    public void DropStale()
    {
        foreach (var list in _lists)
            list.DropStale();
    }

    /// <summary>Outer containers are filled before the scopes inside them.</summary>
    private void Install(List<Component> components)
    {
        if (!components.Exists(static component => component is Installer))
            return;

        // The sort key counts the scopes on the installer's object and above it: 1 within a single
        // scope, 2 in one nested inside that. OrderBy is stable, so equals keep their hierarchy
        // order.
        var installers = components
            .OfType<Installer>()
            .OrderBy(installer => installer.GetAllInParent<InjectionScope>(includeInactive: true).Length);
        foreach (var installer in installers)
            log.Guard(installer.InstallBindings, installer);
    }

    /// <summary>Within one execution order everybody wakes before anybody is enabled.</summary>
    private void Settle(List<Component> components)
    {
        SortByOrder(components);
        // Disabling runs backwards, so the highest order goes first.
        for (var i = components.Count - 1; i >= 0; i--)
            components[i].DisableIfDue();

        // Each pass takes one run of equal orders: 0, 0, 5 gives the ranges [0, 2) and [2, 3).
        for (int first = 0, end = 0; first < components.Count; first = end)
        {
            while (end < components.Count && components[end].Traits.Order == components[first].Traits.Order)
                components[end++].WakeIfDue();
            for (var i = first; i < end; i++)
                components[i].EnableIfDue();
        }

        Return(components);
    }

    private static void SortByOrder(List<Component> components)
    {
        // List.Sort is not stable, so the index fills the low 32 bits and equal orders keep their
        // places. Adding it, rather than masking it in, also works for negative orders.
        for (var i = 0; i < components.Count; i++)
            components[i].SortKey = ((long)components[i].Traits.Order << 32) + i;
        components.Sort(static (a, b) => a.SortKey.CompareTo(b.SortKey));
    }

    // Hooks activate other objects, so these calls nest and each needs a list of its own.
    private List<Component> Rent() => _spareLists.TryPop(out var list) ? list : [];

    private void Return(List<Component> list)
    {
        // Clearing before pooling keeps a spare list from holding on to components.
        list.Clear();
        _spareLists.Push(list);
    }
}
