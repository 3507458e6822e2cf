using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Attachers;

/// <summary>Something that answers to keys going into and coming out of one lock.</summary>
public abstract class LockListener<TKind> : Behaviour
    where TKind : Attacher
{
    /// <summary>The one on its own object, unless set.</summary>
    internal TKind? _attacher;

    public TKind Lock => _attacher ??= Require<TKind>();

    protected virtual bool ListensWhileDisabled => false;

    private bool IsListening => !IsDestroyed && (IsActiveAndEnabled || ListensWhileDisabled);

    protected override void OnWake()
    {
        Lock.OnSeating += WhileListening(OnKeySeating);
        Lock.OnSeated += WhileListening(OnKeySeated);
        Lock.OnReleased += WhileListening(OnKeyReleased);
    }

    protected virtual void OnKeySeating(TKind key) { }

    protected virtual void OnKeySeated(TKind key) { }

    protected virtual void OnKeyReleased(TKind key) { }

    private Action<Attacher> WhileListening(Action<TKind> hook) =>
        key =>
        {
            if (IsListening)
                hook((TKind)key);
        };
}
