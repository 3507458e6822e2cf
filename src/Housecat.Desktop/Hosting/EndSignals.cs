using System.Runtime.InteropServices;

namespace Housecat.Desktop.Hosting;

/// <summary>Turns Ctrl+C and a kill into a request, so that the game ends with its save written.</summary>
internal sealed class EndSignals : IDisposable
{
    /// <summary>A game that is stuck is ended after this long all the same.</summary>
    private static readonly TimeSpan Grace = TimeSpan.FromSeconds(20);

    private readonly PosixSignalRegistration _interrupt;
    private readonly PosixSignalRegistration _termination;
    private volatile bool _hasArrived;

    public EndSignals()
    {
        _interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, OnSignal);
        _termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, OnSignal);
    }

    public bool HasArrived => _hasArrived;

    public void Dispose()
    {
        _interrupt.Dispose();
        _termination.Dispose();
    }

    private void OnSignal(PosixSignalContext signal)
    {
        signal.Cancel = _hasArrived = true;
        Task.Delay(Grace).ContinueWith(_ => Environment.Exit(1));
    }
}
