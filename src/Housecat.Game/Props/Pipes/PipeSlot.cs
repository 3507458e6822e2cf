using Housecat.Engine.Scenes;
using Housecat.Game.Props.SpringSockets;

namespace Housecat.Game.Props.Pipes;

/// <summary>
/// One cell of the pipe board. It passes water on wherever open sides meet, and sprays where they don't.
/// </summary>
public sealed class PipeSlot : Behaviour
{
    internal SpringSocket? Socket;

    /// <summary>Its neighbours; a missing one is the board's edge.</summary>
    internal PipeSlot?[] UpRightDownLeft = [];

    private bool _isTriggered;

    public event Action<PipeSlot>? OnFlow;

    [Uncalled]
    public event Action? OnFlowEvent;

    public PipeSegment? ActiveSegment { get; internal set; }

    /// <summary>Water has been here since the scene was loaded.</summary>
    public bool HasFlowed { get; private set; }

    /// <summary>Passes each cell once a frame at most, so a loop of pipe ends.</summary>
    public void StartFlow()
    {
        if (_isTriggered || ActiveSegment is not { } piece)
            return;

        _isTriggered = HasFlowed = true;
        OnFlow?.Invoke(this);
        OnFlowEvent?.Invoke();

        var leaks = piece.GetUpRightDownLeft();
        for (var side = 0; side < PipeSegment.Sides; side++)
        {
            if (!leaks[side] || UpRightDownLeft.ElementAtOrDefault(side) is not { } next || !next.IsOpenTowards(side))
                continue;

            leaks[side] = false;
            next.StartFlow();
        }
        piece.PlayUpRightDownLeftParticles(leaks);
    }

    public void OnPlug(SpringSocket socket, SpringPlug plug, bool isPlug)
    {
        ActiveSegment?.StopAllParticles();
        ActiveSegment = isPlug ? plug.Get<PipeSegment>() : null;
    }

    // Before the start, at which the socket takes the piece that it begins with.
    protected override void OnWake() => Socket?.OnPlug += OnPlug;

    protected override void OnDestroy() => Socket?.OnPlug -= OnPlug;

    protected override void OnFrameEnd() => _isTriggered = false;

    private bool IsOpenTowards(int neighboursSide) =>
        ActiveSegment?.GetUpRightDownLeft()[(neighboursSide + 2) % PipeSegment.Sides] ?? false;
}
