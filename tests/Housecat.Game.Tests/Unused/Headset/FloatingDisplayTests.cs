/*
 * Turns a head once and checks, four seconds later, whether the display that targets it has turned
 * as well.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Unused.Headset;
using Housecat.Testing;

namespace Housecat.Game.Tests.Unused;

public sealed class FloatingDisplayTests : IDisposable
{
    private readonly TestRuntime _test = new();

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// A turn of 25 degrees leaves the display at 0, while one of 60 is followed all the way, so
    /// the threshold lies between them.
    /// </summary>
    [Theory]
    [InlineData(25, 0)]
    [InlineData(60, 60)]
    public void A_floating_display_follows_only_a_large_turn_of_the_head(float turn, float expected)
    {
        var head = _test.Spawn(new SceneObject("Head")).Transform;
        var display = _test.Spawn(new FloatingHUDRotator { _target = head }, Vector3.Zero);

        head.EulerAngles = new(0, turn, 0);
        _test.RunSeconds(4);

        Assert.Equal(expected, display.Transform.EulerAngles.Y, 0.1);
    }
}
