using System.Text.Json.Nodes;

namespace Housecat.Testing.Publishing;

/// <summary>An analytics event as the platform's side received it.</summary>
public sealed record SentEvent(string Name, string Json, string Fps)
{
    public string Context => this["context"];

    /// <summary>A member of the envelope, as text.</summary>
    public string this[string key] => JsonNode.Parse(Json)![key]!.ToString();
}
