/*
 * Reads the height of one upright capsule five million times and keeps the lowest, so that a
 * single short reading fails the test, even if it comes only after the runtime has swapped in
 * optimised code.
 */
using Housecat.Engine.Physics;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Physics;

public sealed class HotCapsuleTests
{
    /// <summary>Enough for the runtime to recompile the code with optimisations meanwhile.</summary>
    private const int Calls = 5_000_000;

    [Fact]
    public void A_capsule_still_stands_upright_once_its_code_has_been_optimised()
    {
        using var test = new TestRuntime();
        var capsule = test.Spawn(new CapsuleCollider { Radius = 0.1f, Height = 1f });

        var lowest = 1f;
        for (var i = 0; i < Calls; i++)
            lowest = MathF.Min(lowest, capsule.Bounds.Size.Y);

        Assert.Equal(1f, lowest, 0.001f);
    }
}
