namespace Housecat.Publisher.Diagnostics;

/// <summary>The context of the "engine_exception" event.</summary>
internal sealed record CorvennaEngineException(string scene, string exception, string stackTrace);
