using System.CommandLine;
using Housecat.Dev.Benchmarks;

namespace Housecat.Dev.Verbs;

internal sealed class BenchVerb : IVerb
{
    public Command Describe()
    {
        var physics = new Command("physics", "Compares a busy room's physics with the bare library's.");
        physics.SetAction(_ => PhysicsBenchmark.Run(Console.Out) ? 0 : 1);
        return new Command("bench", "Measures speed, and fails if a budget is exceeded.") { physics };
    }
}
