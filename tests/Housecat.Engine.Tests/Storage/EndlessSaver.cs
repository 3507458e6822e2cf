using Housecat.Engine.Storage;

namespace Housecat.Engine.Tests.Storage;

/// <summary>A process that does nothing but save, so that killing it lands in the middle of a write.</summary>
internal static class EndlessSaver
{
    public const int TextLength = 500_000;

    public static void Run(string folder)
    {
        var store = new SettingsStore(new DataFolder(folder), Console.Error.WriteLine);
        store.SetString("text", new string('x', TextLength));

        // Once closed, a store writes at every flush without resting.
        store.Dispose();
        Console.WriteLine("saving");
        for (var deadline = DateTime.UtcNow.AddMinutes(1); DateTime.UtcNow < deadline; )
        {
            store.SetInt("count", store.GetInt("count") + 1);
            store.Flush();
        }
    }
}
