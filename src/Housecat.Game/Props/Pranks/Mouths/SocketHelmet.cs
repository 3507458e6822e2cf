/*
 * Ties the jaw joint, the hair bun and the weight of the face's blendshapes to a helmet socket.
 * Attaching fixes the joint, covers the bun and fades the face from 1 to 0; unattaching reverses
 * all three. The handlers stay subscribed from OnStart to OnDestroy, so disabling the component
 * does not detach them.
 */
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Props.Pranks.Hair;
using Housecat.Game.Props.Sockets;

namespace Housecat.Game.Props.Pranks.Mouths;

/// <summary>A helmet on the head locks the jaw, and hides the expression.</summary>
public sealed class SocketHelmet : Behaviour
{
    /// <summary>By default the socket on this object.</summary>
    internal SocketBase? _helmetSocket;

    internal CopyBonePhysics _jaw;
    internal BlendshapeAnimator _face;

    /// <summary>It would poke through.</summary>
    internal HairBunBreaker? _bun;

    private Tween? _fade;

    public void OnAttached(Socketable socketable, bool force)
    {
        _jaw.SetJointType(ArticulationJointType.Fixed);
        _bun?.SetCovered(true);
        SetFaceWeight(1, 0, socketable.AttachDuration);
    }

    public void OnUnattached(Socketable socketable)
    {
        _jaw.SetJointType(ArticulationJointType.Spherical);
        _bun?.SetCovered(false);
        SetFaceWeight(0, 1, socketable.AttachDuration);
    }

    public void SetFaceWeight(float from, float to, float duration)
    {
        // A helmet taken off before its fade is over would otherwise leave two tweens writing the
        // same weight.
        _fade?.Kill();
        _fade = Tweens.Value(from, to, duration, weight => _face.Weight = weight).For(this);
    }

    protected override void OnStart()
    {
        _helmetSocket ??= Require<SocketBase>();
        _helmetSocket.Attached += OnAttached;
        _helmetSocket.Unattached += OnUnattached;
    }

    protected override void OnDestroy()
    {
        // The socket is still null if none was assigned and the object is destroyed before
        // OnStart.
        _helmetSocket?.Attached -= OnAttached;
        _helmetSocket?.Unattached -= OnUnattached;
    }
}
