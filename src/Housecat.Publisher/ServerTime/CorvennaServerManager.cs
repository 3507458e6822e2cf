/*
 * Fetches the server's clock as Unix seconds: RequestTime makes the request, the caller waits by
 * blocking or in a routine, and ReadTime turns the finished answer into a number.
 */
using System.Net;
using System.Text.Json;
using Housecat.Engine;
using Housecat.Publisher.Json;
using Housecat.Publisher.Storage;
using Housecat.Publisher.Web;

namespace Housecat.Publisher.ServerTime;

/// <summary>Asks the publisher's server for its clock.</summary>
internal static class CorvennaServerManager
{
    public const int NoTime = -1;

    private const float TimeoutSeconds = 3;

    /// <summary>Waits in place. A routine waits for <see cref="RequestTime"/> instead.</summary>
    public static int GetServerTime()
    {
        using var request = RequestTime();
        request.Block();
        return ReadTime(request.Answer);
    }

    public static WebFetch RequestTime() =>
        new(PublisherSettings.Current.AddressOf("/info"), useAuth: true, TimeoutSeconds);

    /// <summary>
    /// Callers must check for NoTime: a status other than OK or a body that fails to parse gives
    /// -1, and so does JSON without ts_int, because that field starts at NoTime.
    /// </summary>
    public static int ReadTime(WebAnswer answer)
    {
        try
        {
            return answer.Status == HttpStatusCode.OK
                ? LenientJson.Read<CorvennaServerTime>(answer.Body).ts_int
                : NoTime;
        }
        catch (JsonException error)
        {
            Runtime.Current.Log.Error("Error parsing server response: " + error.Message);
            return NoTime;
        }
    }
}
