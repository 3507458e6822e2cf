using System.Net.Http.Headers;
using Housecat.Engine;
using Housecat.Engine.Routines;
using Housecat.Publisher.Storage;

namespace Housecat.Publisher.Web;

/// <summary>One GET, which a routine can wait for. It always ends: with a body, an error or its time-out.</summary>
internal sealed class WebFetch : IWaitable, IDisposable
{
    private const int MostRedirects = 5;
    private const string TimedOut = "Request timeout";

    private readonly Runtime _runtime = Runtime.Current;
    private readonly CancellationTokenSource _cancellation;
    private readonly Task<WebAnswer> _answer;
    private readonly float _deadline;

    /// <summary>The time-out is in real seconds.</summary>
    public WebFetch(string url, bool useAuth, float timeout)
    {
        _deadline = _runtime.Time.RealTime + timeout;

        // Game time runs late when frames do.
        _cancellation = new CancellationTokenSource(TimeSpan.FromSeconds(timeout), _runtime.Options.WallClock);

        var settings = PublisherSettings.Current;
        if (url == "")
            _answer = Task.FromResult(WebAnswer.Failure("No address is set"));
        else if (WebAddress.Parse(url) is not { } address || !WebAddress.MayFetch(address, settings.serverAddress))
            _answer = Task.FromResult(WebAnswer.Failure("Only HTTPS addresses are fetched"));
        else
        {
            var client = _runtime.State<WebConnection>().Client;
            var token = useAuth ? settings.appToken : null;
            var cancellation = _cancellation.Token;
            _answer = Task.Run(() => Fetch(client, address, settings.serverAddress, token, cancellation));
        }
    }

    public bool IsDone => _answer.IsCompleted || _runtime.Time.RealTime >= _deadline;

    /// <summary>To be read once the wait is over: no answer by then is a time-out.</summary>
    public WebAnswer Answer => _answer.IsCompleted ? _answer.Result : WebAnswer.Failure(TimedOut);

    /// <summary>Waits in place, for a caller that cannot yield.</summary>
    public void Block() => _answer.Wait();

    public void Dispose()
    {
        _cancellation.Cancel();
        _cancellation.Dispose();
    }

    private static async Task<WebAnswer> Fetch(
        HttpClient client,
        Uri address,
        string serverAddress,
        string? token,
        CancellationToken cancellation
    )
    {
        try
        {
            for (var redirects = 0; ; redirects++)
            {
                using var request = new HttpRequestMessage(HttpMethod.Get, address);
                if (token is not null)
                    request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", token);

                using var response = await client.SendAsync(request, cancellation);
                if (response.IsSuccessStatusCode)
                    return new WebAnswer(
                        response.StatusCode,
                        await response.Content.ReadAsStringAsync(cancellation),
                        Error: null
                    );

                var isRedirect = (int)response.StatusCode is >= 300 and < 400;
                if (!isRedirect || response.Headers.Location is not { } next || redirects == MostRedirects)
                    return WebAnswer.Failure($"HTTP {(int)response.StatusCode}");

                // The token is the first server's alone.
                (address, token) = (new Uri(address, next), null);
                if (!WebAddress.MayFetch(address, serverAddress))
                    return WebAnswer.Failure("Redirected to an address that is not fetched");
            }
        }
        catch (OperationCanceledException)
        {
            return WebAnswer.Failure(TimedOut);
        }
        catch (Exception error)
        {
            // Only the kind of failure: an exception's message may quote the address or the token.
            return WebAnswer.Failure(
                error is HttpRequestException http ? $"{http.HttpRequestError}" : error.GetType().Name
            );
        }
    }
}
