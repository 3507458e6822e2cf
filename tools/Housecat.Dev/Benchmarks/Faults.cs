using Housecat.Desktop;
using Housecat.Engine;
using Housecat.Engine.Logging;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Benchmarks;

/// <summary>
/// Sees that nothing is measured but what works: a scene that fell over while it was built looks very fast.
/// </summary>
internal static class Faults
{
    /// <summary>The exceptions from now on.</summary>
    public static List<LogEntry> Watch(Runtime runtime)
    {
        var faults = new List<LogEntry>();
        runtime.Log.OnEntry += entry =>
        {
            if (entry.Exception is not null)
                faults.Add(entry);
        };
        return faults;
    }

    public static void Refuse(IEnumerable<LogEntry> entries, SceneType scene)
    {
        if (entries.FirstOrDefault(entry => entry.Exception is not null) is not { Exception: { } exception })
            return;

        Console.Error.WriteLine(exception);
        throw new HostException($"{scene} can't be measured, as it fails: {exception.Message}");
    }
}
