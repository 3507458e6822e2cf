/*
 * Turns JSON text into objects by reflection. Read parses the text and hands the root to
 * ReadValue, which picks ReadScalar, ReadList or ReadObject by the target type; the last two come
 * back through ReadMember for each child. The readers return null for what they cannot convert,
 * ReadValue turns that into a JsonException, and ReadMember either passes it to the handler or
 * lets it rise to the caller.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Housecat.Publisher.Json;

/// <summary>
/// Reads JSON into public fields, whatever the letter case of the keys, and can skip members it cannot read.
/// </summary>
internal static class LenientJson
{
    /// <summary>
    /// Because case is ignored, a record type must not have two public fields whose names differ
    /// only in case: GetField would find the match ambiguous and throw.
    /// </summary>
    private const BindingFlags PublicFields = BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase;

    private static readonly JsonDocumentOptions Syntax = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
    };

    /// <summary>A member that is null, or is handed to <paramref name="onBadMember"/>, keeps its default.</summary>
    /// <exception cref="JsonException">No JSON object, or a bad member and no handler.</exception>
    public static T Read<T>(string text, Action<JsonException>? onBadMember = null)
        where T : class, new()
    {
        using var document = JsonDocument.Parse(text, Syntax);
        // The root is not read through ReadMember, so broken syntax or a root that is no object
        // throws even when there is a handler.
        return (T)ReadValue(document.RootElement, typeof(T), "$", onBadMember);
    }

    /// <summary>
    /// The path grows on the way down for use in messages, as in $.items[].price; list elements
    /// carry no index.
    /// </summary>
    private static object ReadValue(JsonElement json, Type type, string path, Action<JsonException>? onBadMember)
    {
        // An int? field is read as int, since a boxed int can be assigned to it.
        type = Nullable.GetUnderlyingType(type) ?? type;
        // JsonElement is cloned because the document is disposed when Read returns. Strings need
        // their own test, not being primitive. Enums and decimals are not primitive either, so a
        // number or string meant for such a field ends in ReadObject and counts as unreadable.
        var value = type switch
        {
            _ when type == typeof(JsonElement) => json.Clone(),
            _ when type == typeof(string) || type.IsPrimitive => ReadScalar(json, type),
            { IsGenericType: true } when type.GetGenericTypeDefinition() == typeof(List<>) => ReadList(
                json,
                type,
                path,
                onBadMember
            ),
            _ => ReadObject(json, type, path, onBadMember),
        };

        // The value itself stays out of the message, which is logged: it may be a key.
        return value ?? throw new JsonException($"Cannot read {path} as {type.Name}.");
    }

    private static object? ReadScalar(JsonElement json, Type type)
    {
        if (json.ValueKind is JsonValueKind.Object or JsonValueKind.Array or JsonValueKind.Null)
            return null;

        try
        {
            // Goes through text so that quoted and bare values both work: "12" fills an int, and 5
            // fills a string. For an int, 1.5 is a format error and a number beyond its range an
            // overflow, and both come back as null.
            var text = json.ValueKind == JsonValueKind.String ? json.GetString() : json.GetRawText();
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidOperationException)
        {
            return null;
        }
    }

    private static IList? ReadList(JsonElement json, Type type, string path, Action<JsonException>? onBadMember)
    {
        if (json.ValueKind != JsonValueKind.Array)
            return null;

        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var element in json.EnumerateArray())
        {
            // Null and unreadable elements are left out, so the list can be shorter than the array
            // and positions may shift.
            if (ReadMember(element, type.GenericTypeArguments[0], path + "[]", onBadMember) is { } item)
                list.Add(item);
        }

        return list;
    }

    private static object? ReadObject(JsonElement json, Type type, string path, Action<JsonException>? onBadMember)
    {
        if (json.ValueKind != JsonValueKind.Object)
            return null;

        var record = Activator.CreateInstance(type)!;
        foreach (var member in json.EnumerateObject())
        {
            if (NameOf(member) is not { } name)
                continue;

            var memberPath = $"{path}.{name}";
            // A dictionary takes any key, with its letter case kept, and reads values as its
            // second type argument. For other types a key without a matching field is ignored. If
            // a key is repeated, the last readable value wins, and a later null does not erase an
            // earlier value.
            if (record is IDictionary map)
            {
                if (ReadMember(member.Value, type.GenericTypeArguments[1], memberPath, onBadMember) is { } entry)
                    map[name] = entry;
            }
            else if (
                type.GetField(name, PublicFields) is { } field
                && ReadMember(member.Value, field.FieldType, memberPath, onBadMember) is { } value
            )
            {
                field.SetValue(record, value);
            }
        }

        return record;
    }

    /// <summary>Null for a key that is no text, such as half a surrogate pair.</summary>
    private static string? NameOf(JsonProperty member)
    {
        try
        {
            return member.Name;
        }
        catch (InvalidOperationException)
        {
            return null;
        }
    }

    /// <summary>
    /// Wraps each child separately, so the handler hears of the innermost bad member and only that
    /// one is lost; its siblings and parents are kept. A JSON null is skipped without a report.
    /// </summary>
    private static object? ReadMember(JsonElement json, Type type, string path, Action<JsonException>? onBadMember)
    {
        try
        {
            return json.ValueKind == JsonValueKind.Null ? null : ReadValue(json, type, path, onBadMember);
        }
        catch (JsonException error) when (onBadMember is not null)
        {
            onBadMember(error);
            return null;
        }
    }
}
