/*
 * Drives two shader properties of a renderer from the events of the head sockets. Attaching a
 * clamp sets its texture and tweens the weight from 0 to 1; taking out the clamp recorded in
 * _currentWearing tweens it back to 0. Subscriptions last from waking to destruction, so they hold
 * while the behaviour is disabled.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Sockets;

namespace Housecat.Game.Props.Pranks.Hair;

/// <summary>Fades in the style of the clamp that a character wears.</summary>
public sealed class HairClampController : Behaviour
{
    private static readonly ShaderProperty ClampTexture = "_HairClampTex";
    private static readonly ShaderProperty ClampWeight = "_HairClampWeight";

    internal Renderer _renderer;
    internal SocketBase[] _headSockets = [];

    /// <summary>Seconds.</summary>
    internal float _hairClampChangeDuration = 0.2f;

    /// <summary>Hidden while a clamp is worn.</summary>
    internal SceneObject? _objectToDisable;

    private Socketable? _currentWearing;

    protected override void OnWake()
    {
        foreach (var socket in _headSockets)
        {
            socket.Attached += OnAttach;
            socket.Unattached += OnUnattach;
        }
    }

    protected override void OnDestroy()
    {
        foreach (var socket in _headSockets)
        {
            socket.Attached -= OnAttach;
            socket.Unattached -= OnUnattach;
        }
    }

    private void OnAttach(Socketable socketable, bool force)
    {
        if (socketable.Get<HairClampWearing>() is { } clamp)
        {
            // Set before the fade, so that the weight rises over the new style and not the former
            // one.
            _renderer.Properties.SetTexture(ClampTexture, clamp.Texture);
            Fade(0, 1);
            _currentWearing = socketable;
        }
        _objectToDisable?.SetActive(false);
    }

    private void OnUnattach(Socketable socketable)
    {
        // With two sockets, putting in clamp A and then B makes B the current one, so pulling A
        // out leaves B's style showing.
        if (socketable != _currentWearing)
            return;
        // The texture is kept, so the style fades out rather than vanishing at once.
        Fade(1, 0);
        _objectToDisable?.SetActive(true);
    }

    private void Fade(float from, float to) =>
        Tweens.Value(from, to, _hairClampChangeDuration, HairClampChange).For(this);

    private void HairClampChange(float value) => _renderer.Properties.SetFloat(ClampWeight, value);
}
