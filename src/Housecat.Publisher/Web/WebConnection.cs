namespace Housecat.Publisher.Web;

/// <summary>
/// A runtime's HTTP client. It is made for the first real request, so a game without a server never has one.
/// </summary>
internal sealed class WebConnection : IDisposable
{
    public HttpClient Client { get; } = new();

    /// <summary>Also ends the requests that are under way.</summary>
    public void Dispose() => Client.Dispose();
}
