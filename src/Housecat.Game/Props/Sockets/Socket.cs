namespace Housecat.Game.Props.Sockets;

/// <summary>A socket that puts what it holds in place in every frame.</summary>
public sealed class Socket : SocketBase
{
    /// <summary>
    /// For a socket on an animated bone. The gaze and the ragdoll move bones last of all, just before the frame is
    /// drawn.
    /// </summary>
    internal bool _inLateUpdate;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!_inLateUpdate)
            PlaceAll();
    }

    protected override void OnBeforeRender()
    {
        if (_inLateUpdate)
            PlaceAll();
    }

    private void PlaceAll()
    {
        for (var i = 0; i < SocketablesCount; i++)
            if (Socketables[i] is { IsAttached: true, IsAttachingNow: false } held)
                Place(held);
    }
}
