using System.Net;

namespace Housecat.Publisher.Web;

/// <summary>How a request ended. The error is null after a success, and safe to log.</summary>
internal sealed record WebAnswer(HttpStatusCode? Status, string Body, string? Error)
{
    public static WebAnswer Failure(string error) => new(Status: null, Body: "", error);
}
