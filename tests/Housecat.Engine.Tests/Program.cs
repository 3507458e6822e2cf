using Housecat.Engine.Tests.Physics;
using Housecat.Engine.Tests.Storage;

namespace Housecat.Engine.Tests;

/// <summary>For the tests that need a second process. The test runner never comes here.</summary>
internal static class Program
{
    private static void Main(string[] args)
    {
        if (args is [nameof(EndlessSaver), var folder])
            EndlessSaver.Run(folder);
        else if (args is [nameof(Jumble), var seed])
            Console.Write(Jumble.Play(int.Parse(seed)));
    }
}
