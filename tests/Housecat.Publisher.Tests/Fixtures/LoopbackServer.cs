/*
 * Answers real HTTP requests on a loopback port and records them for the tests. The constructor
 * starts the serving loop on a pool thread; it handles one exchange at a time, looking up the path
 * in the table that Answer fills. Tests may change that table and read the queue while the loop
 * runs, hence the concurrent collections. Dispose aborts the listener, which ends the loop.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Housecat.Publisher.Tests.Fixtures;

/// <summary>A real HTTP server on this machine. A path without an answer stalls.</summary>
internal sealed class LoopbackServer : IDisposable
{
    public static readonly string ConfigPath = $"/configs/version/{CorvennaConfig.gameId}/1.2.3";

    private readonly ConcurrentDictionary<string, (int Status, string Body)> _answers = [];
    private readonly HttpListener _listener = Listen();

    public LoopbackServer() => Task.Run(Serve);

    public string Address => _listener.Prefixes.Single().TrimEnd('/');
    public ConcurrentQueue<(string PathAndQuery, string? Authorization)> Requests { get; } = [];

    public void Answer(string path, string body, int status = 200) => _answers[path] = (status, body);

    public void AnswerFirstRequest(string? documentAddress = null) =>
        Answer(
            ConfigPath,
            $$"""{"debug":true,"country":"Peru","country_code":"PE","url":"{{documentAddress ?? Address + "/document?signature=secret"}}"}"""
        );

    public void Dispose() => _listener.Abort();

    private static HttpListener Listen()
    {
        // The listener cannot pick a port itself, and another process may take the one found free.
        for (var attempt = 0; ; attempt++)
        {
            // Port 0 makes the system choose a free port, known only once the probe has started.
            // The probe must stop before the listener can take that port. A failed start is
            // retried five times; the sixth failure reaches the caller.
            using var probe = new TcpListener(IPAddress.Loopback, 0);
            probe.Start();
            var listener = new HttpListener { Prefixes = { $"http://{probe.LocalEndpoint}/" } };
            probe.Stop();
            try
            {
                listener.Start();
                return listener;
            }
            catch (HttpListenerException) when (attempt < 5) { }
        }
    }

    private async Task Serve()
    {
        while (_listener.IsListening)
        {
            var exchange = await _listener.GetContextAsync();
            // The answer is chosen before the request is queued, so a test that sees a request in
            // the queue can change the answer without affecting that request. The query plays no
            // part: "/document?signature=secret" finds "/document".
            var isAnswered = _answers.TryGetValue(exchange.Request.Url!.AbsolutePath, out var answer);
            Requests.Enqueue((exchange.Request.RawUrl!, exchange.Request.Headers["Authorization"]));
            if (!isAnswered)
                continue;

            exchange.Response.StatusCode = answer.Status;
            // For a redirect the body doubles as the target, so Answer("/document", "/moved", 302)
            // sends the client to "/moved".
            if (answer.Status is >= 300 and < 400)
                exchange.Response.RedirectLocation = answer.Body;
            try
            {
                exchange.Response.Close(Encoding.UTF8.GetBytes(answer.Body), willBlock: true);
            }
            catch (HttpListenerException)
            {
                // The client has heard enough.
            }
        }
    }
}
