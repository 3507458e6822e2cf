using System.Collections.Concurrent;
using Housecat.Engine.Logging;

namespace Housecat.Engine.Routines;

/// <summary>Brings awaited tasks back to the runtime that started them.</summary>
internal sealed class MainThreadContext(Log log) : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _posted = new();

    public override void Post(SendOrPostCallback callback, object? state) => _posted.Enqueue((callback, state));

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>
    /// Runs what was posted before this call, so a task that keeps yielding cannot hold up the frame.
    /// </summary>
    public void RunPosted()
    {
        for (var left = _posted.Count; left > 0 && _posted.TryDequeue(out var next); left--)
        {
            try
            {
                next.Callback(next.State);
            }
            catch (Exception exception)
            {
                log.Exception(exception);
            }
        }
    }
}
