/*
 * Gives UI tests a canvas spawned into a test runtime, and turns clicks and drags into mouse input
 * with frames run between the steps. A click is a drag by zero, so both take the same path.
 */
using Housecat.Engine.Input;
using Housecat.Engine.UI;
using Housecat.Testing;

namespace Housecat.Engine.Tests.UI;

/// <summary>A live, empty screen canvas and a mouse to work it with.</summary>
public abstract class UiTest : IDisposable
{
    protected UiTest()
    {
        Screen = Canvas.OnScreen("Screen");
        Test.Spawn(Screen.SceneObject);
    }

    protected TestRuntime Test { get; } = new();

    protected Canvas Screen { get; }

    public void Dispose()
    {
        Test.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"Expected {expected}, not {actual}.");

    protected void Click(UiElement target) => Drag(target.Panel.ScreenCentre, by: Vector2.Zero);

    protected void Drag(Vector2 from, Vector2 by, bool release = true)
    {
        Test.Input.MoveMouseTo(from);
        Test.Input.Press(MouseButton.Left);
        // Frames run before the move, so that the press is handled at the start point and not
        // where the drag ends.
        Test.RunFrames(2);
        Test.Input.MoveMouseBy(by);
        Test.RunFrames();
        if (release)
            Test.Input.Release(MouseButton.Left);
        Test.RunFrames();
    }
}
