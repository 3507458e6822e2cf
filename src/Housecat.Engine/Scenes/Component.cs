/*
 * Takes a component through its life: attached by AttachTo, injected, woken, enabled and disabled
 * as often as needed, and finally ended. The flags record how far it has come, and the methods
 * named IfDue compare them with the object's state, so calling one when nothing is due does no
 * harm. A flag changes before Reach calls the matching hook, so a hook that leads back here finds
 * the new state. Searches for other components are left to the SceneObject.
 */
using System.Diagnostics.CodeAnalysis;

namespace Housecat.Engine.Scenes;

/// <summary>
/// One part of a <see cref="Scenes.SceneObject"/>. Derive from <see cref="Behaviour"/> to run every frame.
/// </summary>
[ExecutionOrder(ExecutionOrderAttribute.PlainComponents)]
public abstract partial class Component : IDestroyable
{
    /// <summary>
    /// Null until AttachTo. Nothing here clears it at destruction, so the late hooks and ToString
    /// can still reach the object.
    /// </summary>
    private SceneObject? _sceneObject;
    /// <summary>
    /// Kept apart from IsAwake because injection needs only a live object, while waking needs an
    /// active one, so it may come earlier.
    /// </summary>
    private bool _isInjected;

    protected Component() => Traits = ComponentTraits.Of(GetType());

    /// <summary>
    /// Tells Reach which call to make, so that one try block covers them all.
    /// </summary>
    private enum Moment
    {
        Inject,
        Wake,
        Enable,
        Disable,
        Destroy,
        ParentChanged,
        LayerChanged,
    }

    public SceneObject SceneObject =>
        _sceneObject ?? throw new InvalidOperationException($"This {GetType().Name} has not been added to an object.");

    /// <summary>False between <c>new</c> and <c>Add</c>, while an object initialiser runs.</summary>
    public bool HasSceneObject => _sceneObject is not null;

    public Transform Transform => SceneObject.Transform;

    /// <summary>Unique among the objects and components of a runtime.</summary>
    public int InstanceId { get; private set; }

    /// <summary>
    /// At most one of the two calls acts: after false, EnableIfDue returns at once; after true,
    /// DisableIfDue matters only if the object is inactive. The initial true goes straight to the
    /// backing field and runs neither.
    /// </summary>
    public bool Enabled
    {
        get;
        set
        {
            field = value;
            DisableIfDue();
            EnableIfDue();
        }
    } = true;

    /// <summary>True from just before <see cref="OnEnable"/> until just before <see cref="OnDisable"/>.</summary>
    public bool IsActiveAndEnabled { get; private set; }

    public bool IsAwake { get; private set; }

    public bool IsDestroyed { get; private set; }

    internal ComponentTraits Traits { get; }

    internal long SortKey { get; set; }

    /// <summary>
    /// Also false before the component is attached, so nothing wakes or enables it while an object
    /// initialiser runs.
    /// </summary>
    private bool IsOnActiveObject => !IsDestroyed && _sceneObject is { IsActiveInHierarchy: true };

    public T? Get<T>()
        where T : class => SceneObject.Get<T>();

    public bool TryGet<T>([NotNullWhen(true)] out T? found)
        where T : class => SceneObject.TryGet(out found);

    public T Require<T>()
        where T : class => SceneObject.Require<T>();

    public T[] GetAll<T>()
        where T : class => SceneObject.GetAll<T>();

    public T? GetInParent<T>(bool includeInactive = false)
        where T : class => SceneObject.GetInParent<T>(includeInactive);

    public T[] GetAllInParent<T>(bool includeInactive = false)
        where T : class => SceneObject.GetAllInParent<T>(includeInactive);

    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class => SceneObject.GetInChildren<T>(includeInactive);

    public T[] GetAllInChildren<T>(bool includeInactive = false)
        where T : class => SceneObject.GetAllInChildren<T>(includeInactive);

    /// <summary>Removes this component, not its object, at the end of the frame.</summary>
    public void Destroy() => Runtime.Scenes.Doom(this);

    /// <summary>
    /// Ends before it detaches, so OnDisable and OnDestroy run while the component is still on its
    /// object.
    /// </summary>
    public void DestroyNow()
    {
        if (IsDestroyed)
            return;

        End();
        SceneObject.Detach(this);
    }

    public override string ToString() => _sceneObject is null ? GetType().Name : $"{GetType().Name} on {_sceneObject}";

    /// <summary>Once, when its object first becomes active, even if the component is disabled.</summary>
    protected virtual void OnWake() { }

    protected virtual void OnEnable() { }

    protected virtual void OnDisable() { }

    /// <summary>Only for a component that has woken.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>Its object, or one above it, has a new parent.</summary>
    protected virtual void OnParentChanged() { }

    protected virtual void OnLayerChanged() { }

    /// <summary>On a fresh clone, after its settings were copied: the place to copy anything private.</summary>
    protected internal virtual void OnClonedFrom(Component original, Cloner cloner) { }

    /// <summary>
    /// Empty for plain components. Behaviour overrides the pair, to join the hook lists and to drop
    /// off them by raising its EnableEpoch.
    /// </summary>
    private protected virtual void JoinFrames() { }

    private protected virtual void LeaveFrames() { }

    /// <summary>Its object went inactive, or it is being destroyed.</summary>
    internal virtual void OnDeactivated() { }

    /// <summary>
    /// Refuses a second owner, even the same one, before anything has changed. Ids are counted up
    /// from 1 by the runtime.
    /// </summary>
    internal void AttachTo(SceneObject owner)
    {
        if (_sceneObject is not null)
            throw new InvalidOperationException($"{this} cannot be added to {owner} as well.");

        owner.Runtime.LetHostAnswer();
        _sceneObject = owner;
        InstanceId = owner.Runtime.NextInstanceId();
    }

    /// <summary>
    /// The flag is set first and Reach logs a failure, so an injection that throws is not tried
    /// again and waking goes on without it.
    /// </summary>
    internal void EnsureInjected()
    {
        if (_isInjected || _sceneObject is not { IsLive: true })
            return;

        _isInjected = true;
        Reach(Moment.Inject);
    }

    /// <summary>
    /// Pays no heed to Enabled. Injection comes first so that OnWake can use what was injected.
    /// </summary>
    internal void WakeIfDue()
    {
        if (IsAwake || !IsOnActiveObject)
            return;

        IsAwake = true;
        EnsureInjected();
        Reach(Moment.Wake);
    }

    /// <summary>
    /// Joins the frames before the hook, so an OnEnable that sets Enabled to false leaves after it
    /// has joined and is not put back on the lists.
    /// </summary>
    internal void EnableIfDue()
    {
        if (IsActiveAndEnabled || !IsAwake || !Enabled || !IsOnActiveObject)
            return;

        IsActiveAndEnabled = true;
        JoinFrames();
        Reach(Moment.Enable);
    }

    internal void DisableIfDue()
    {
        if (!Enabled || !IsOnActiveObject)
            Disable();
    }

    /// <summary>
    /// Being active is not required: a component that has woken hears of this while its object is
    /// inactive too.
    /// </summary>
    internal void NotifyParentChanged()
    {
        if (IsAwake && !IsDestroyed)
            Reach(Moment.ParentChanged);
    }

    internal void NotifyLayerChanged()
    {
        if (IsAwake && !IsDestroyed)
            Reach(Moment.LayerChanged);
    }

    /// <summary>
    /// Disables while the component does not yet count as destroyed, then sets IsDestroyed before
    /// OnDeactivated. A behaviour's routines stop there, and one that tries to start another on it
    /// as it tidies up is refused, because the scheduler checks that flag.
    /// </summary>
    internal void End()
    {
        if (IsDestroyed)
            return;

        Disable();
        IsDestroyed = true;
        OnDeactivated();
        if (IsAwake)
            Reach(Moment.Destroy);
    }

    /// <summary>
    /// Leaves the frames before the hook, so an OnDisable that enables the component again makes a
    /// fresh join that is not undone afterwards.
    /// </summary>
    private void Disable()
    {
        if (!IsActiveAndEnabled)
            return;

        IsActiveAndEnabled = false;
        LeaveFrames();
        Reach(Moment.Disable);
    }

    /// <summary>
    /// An exception in a hook is logged and goes no further, so the caller carries on: a component
    /// whose OnWake threw still counts as awake and can be enabled. The host's callback runs
    /// outside the try, so what it throws does reach the caller.
    /// </summary>
    private void Reach(Moment moment)
    {
        Runtime.LetHostAnswer();
        try
        {
            switch (moment)
            {
                case Moment.Inject:
                    SceneObject.Container.Inject(this);
                    break;
                case Moment.Wake:
                    OnWake();
                    break;
                case Moment.Enable:
                    OnEnable();
                    break;
                case Moment.Disable:
                    OnDisable();
                    break;
                case Moment.Destroy:
                    OnDestroy();
                    break;
                case Moment.ParentChanged:
                    OnParentChanged();
                    break;
                case Moment.LayerChanged:
                    OnLayerChanged();
                    break;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }
}
