using System.Text.Encodings.Web;
using System.Text.Json;

namespace Housecat.Publisher.Json;

/// <summary>Writes a record as JSON: its members in the order they are declared, without blanks.</summary>
internal static class JsonText
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        // The text never lands in a web page, and contexts nested in an envelope stay readable this way.
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static string Of<T>(T record) => JsonSerializer.Serialize(record, Options);
}
