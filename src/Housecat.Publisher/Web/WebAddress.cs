namespace Housecat.Publisher.Web;

/// <summary>Decides which addresses may be fetched or opened, and how they appear in the log.</summary>
internal static class WebAddress
{
    public static Uri? Parse(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address)
        && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp)
            ? address
            : null;

    /// <summary>
    /// HTTPS only. Plain HTTP passes just on loopback, and only when the server is there too, so that a server
    /// elsewhere cannot point the game at this computer's own services.
    /// </summary>
    public static bool MayFetch(Uri address, string serverAddress) =>
        address.Scheme == Uri.UriSchemeHttps || (address.IsLoopback && Parse(serverAddress) is { IsLoopback: true });

    /// <summary>Without the query or a user name, where identifiers and signatures travel.</summary>
    public static string ForLog(string text) =>
        Parse(text)?.GetComponents(UriComponents.SchemeAndServer | UriComponents.Path, UriFormat.UriEscaped)
        ?? "(no web address)";
}
