using System.Runtime.InteropServices;

namespace Housecat.Desktop.Hosting;

/// <summary>
/// Turns Ctrl+C, a kill and a closed terminal into a request, so that the game ends with its save written.
/// </summary>
internal sealed class EndSignals : IDisposable
{
    /// <summary>A game that is stuck is ended after this long all the same.</summary>
    private static readonly TimeSpan Grace = TimeSpan.FromSeconds(20);

    private readonly PosixSignalRegistration[] _registrations;
    private volatile bool _hasArrived;

    public EndSignals()
    {
        PosixSignal[] signals = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
        _registrations = Array.ConvertAll(signals, signal => PosixSignalRegistration.Create(signal, OnSignal));
    }

    public bool HasArrived => _hasArrived;

    public void Dispose()
    {
        foreach (var registration in _registrations)
            registration.Dispose();
    }

    private void OnSignal(PosixSignalContext signal)
    {
        signal.Cancel = _hasArrived = true;
        Task.Delay(Grace).ContinueWith(_ => Environment.Exit(1));

        // Windows ends the process when this returns, unless the signal is Ctrl+C.
        if (OperatingSystem.IsWindows() && signal.Signal != PosixSignal.SIGINT)
            Thread.Sleep(Grace);
    }
}
