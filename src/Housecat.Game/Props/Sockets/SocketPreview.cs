/*
 * Drives two objects, an outline and a fill, from two sources of events. Grabs and releases of the
 * fitting things switch the outline, by way of the set _held, and the socket's own events switch
 * the fill. OnStart picks those things out of the socket's collector once, and OnDestroy
 * unsubscribes from the same array.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Sockets;

/// <summary>
/// Outlines a free socket while a paw holds something that fits, and fills the outline when that comes near.
/// </summary>
public sealed class SocketPreview : Behaviour
{
    internal SocketBase _socket;
    internal SceneObject _outline;
    internal SceneObject _fill;

    private readonly HashSet<SurfaceMarker> _held = [];
    private SurfaceMarker[] _fitting = [];

    public void SetVisibility(bool value, Socketable? socketable = null) => _outline.SetActive(value);

    public void SetHover(bool value) => _fill.SetActive(value);

    protected override void OnStart()
    {
        Hide();
        _socket.Hovered += OnHovered;
        _socket.Unhovered += OnUnhovered;
        _socket.Attached += OnAttached;
        _socket.Unattached += OnUnattached;

        // Without a collector nothing counts as fitting, and only the socket's own events are
        // heard.
        var socketables = _socket.SocketCollector?.Socketables ?? [];
        _fitting = [.. socketables.Where(item => item.Category == _socket.Category).Select(item => item.SurfaceMarker)];
        foreach (var marker in _fitting)
        {
            marker.OnSurfaceGrab += OnGrab;
            marker.OnSurfaceRelease += OnRelease;
        }
    }

    protected override void OnDestroy()
    {
        _socket.Hovered -= OnHovered;
        _socket.Unhovered -= OnUnhovered;
        _socket.Attached -= OnAttached;
        _socket.Unattached -= OnUnattached;
        foreach (var marker in _fitting)
        {
            marker.OnSurfaceGrab -= OnGrab;
            marker.OnSurfaceRelease -= OnRelease;
        }
    }

    private void Hide()
    {
        SetVisibility(false);
        SetHover(false);
    }

    private void OnGrab(SurfaceDetector paw, SurfaceMarker marker)
    {
        _held.Add(marker);
        if (!_socket.IsAttached)
            SetVisibility(true);
    }

    private void OnRelease(SurfaceDetector paw, SurfaceMarker marker)
    {
        _held.Remove(marker);
        // With two fitting things held, letting go of one leaves the outline on for the other.
        if (_held.Count == 0)
            SetVisibility(false);
    }

    private void OnHovered(Socketable socketable) => SetHover(true);

    private void OnUnhovered(Socketable socketable) => SetHover(false);

    private void OnAttached(Socketable socketable, bool force) => Hide();

    private void OnUnattached(Socketable socketable)
    {
        // LastSocket outlives the unattaching, so it still names this socket here. The outline has
        // to be shown now because OnGrab leaves it off while the socket is full; a thing forced
        // out with no paw on it brings none.
        if (socketable.LastSocket == _socket && socketable.SurfaceMarker.IsGrabbed)
            SetVisibility(true, socketable);
        // What has just come out still hovers, so the fill stays until OnUnhovered.
        SetHover(true);
    }
}
