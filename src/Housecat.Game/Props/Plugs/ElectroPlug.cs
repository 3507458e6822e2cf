/*
 * Turns a socket attacher's attach and detach events into a controller state, a spark effect and
 * events of its own. Plugging in records whether the arriving attacher is the expected one, sets
 * state 1 and then raises OnPlugged; unplugging goes back to state 0. It listens only while
 * enabled.
 */
using Housecat.Engine.Particles;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Plugs;

/// <summary>A mains socket: in state 1 while any plug is in it, and sparking while that is not its own.</summary>
public sealed class ElectroPlug : PhysicController
{
    /// <summary>The plug that belongs here.</summary>
    internal RigidbodyAttacher plugAttacher;
    internal RigidbodyAttacher socketAttacher;
    internal ParticleSystem wrongPlugFx;

    public event Action? OnPlugged;
    public event Action? OnUnplugged;

    [Uncalled]
    public bool IsAttached { get; private set; }
    public bool IsAttachedCorrect { get; private set; }

    protected override void OnEnable()
    {
        socketAttacher.OnChildAttachedRb += Connect;
        socketAttacher.OnChildDetachedRb += Disconnect;
    }

    protected override void OnDisable()
    {
        socketAttacher.OnChildAttachedRb -= Connect;
        socketAttacher.OnChildDetachedRb -= Disconnect;
    }

    private void Connect(RigidbodyAttacher plug)
    {
        (IsAttached, IsAttachedCorrect) = (true, plug == plugAttacher);
        // A foreign plug still counts as attached and sets state 1; it merely sparks as well.
        wrongPlugFx.SceneObject.SetActive(!IsAttachedCorrect);
        ChangeStateController(1);
        // Raised last because ElectroPlugsLogic reads IsAttachedCorrect in its handler, so the
        // flag must already describe the new plug.
        OnPlugged?.Invoke();
    }

    private void Disconnect(RigidbodyAttacher plug)
    {
        ChangeStateController(0);
        OnUnplugged?.Invoke();
        wrongPlugFx.SceneObject.SetActive(false);
        IsAttached = IsAttachedCorrect = false;
    }
}
