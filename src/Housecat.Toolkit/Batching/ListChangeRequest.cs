namespace Housecat.Toolkit.Batching;

internal enum RequestType
{
    Add,
    Remove,
}

/// <summary>A change that waits for the next pass. Only the last one asked for an object is kept.</summary>
internal readonly record struct ListChangeRequest<T>(RequestType Type, T Value);
