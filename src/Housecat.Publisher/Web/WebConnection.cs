namespace Housecat.Publisher.Web;

/// <summary>
/// A runtime's HTTP client. It is made for the first real request, so a game without a server never has one.
/// </summary>
internal sealed class WebConnection : IDisposable
{
    private const int MostBytes = 4 << 20;

    /// <summary>It follows no redirects: each address has to pass <see cref="WebAddress.MayFetch"/> first.</summary>
    public HttpClient Client { get; } =
        new(new SocketsHttpHandler { AllowAutoRedirect = false }) { MaxResponseContentBufferSize = MostBytes };

    /// <summary>Also ends the requests that are under way.</summary>
    public void Dispose() => Client.Dispose();
}
