using System.Diagnostics.Tracing;

namespace Housecat.Publisher.Tests.Fixtures;

/// <summary>Notes every name look-up, request and connection in the process. Its users must run alone.</summary>
internal sealed class SocketWatch : EventListener
{
    private volatile bool _sawTraffic;

    public bool SawTraffic => _sawTraffic;

    protected override void OnEventSourceCreated(EventSource source)
    {
        if (source.Name is "System.Net.Sockets" or "System.Net.NameResolution" or "System.Net.Http")
            EnableEvents(source, EventLevel.Informational);
    }

    protected override void OnEventWritten(EventWrittenEventArgs written)
    {
        if (written.EventName is "ConnectStart" or "ResolutionStart" or "RequestStart")
            _sawTraffic = true;
    }
}
