/*
 * Checks how the pointer reaches a component on a collider in the world. The constructor spawns a
 * camera and, 4 units in front of it, a box with a PianoKey, which writes down the pointer calls
 * it gets. The tests press in the middle of the screen, where that box lies, and mostly compare
 * the key's list of calls.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Engine.UI.Pointers;

namespace Housecat.Engine.Tests.UI;

public sealed class ColliderPointerTests : UiTest
{
    private static readonly Vector2 Middle = new(640, 360);

    private readonly PianoKey _key;

    public ColliderPointerTests()
    {
        Test.Spawn<Camera>();
        _key = Test.Spawn(new BoxCollider(), at: new Vector3(0, 0, 4)).SceneObject.Add<PianoKey>();
    }

    [Fact]
    public void A_press_that_slides_off_is_still_released()
    {
        Drag(Middle, by: new Vector2(500, 0));

        // The press belongs to the key until it ends, so up comes even after exit.
        Assert.Equal(["enter", "over", "down", "over", "exit", "up"], _key.Heard);
    }

    [Fact]
    public void A_lifted_finger_leaves()
    {
        Test.Input.TouchDown(0, Middle);
        // Down and up both come before a frame runs, and the key must still hear the whole press.
        Test.Input.TouchUp(0);
        Test.RunFrames(3);

        Assert.Equal(["enter", "over", "down", "exit", "up"], _key.Heard);
    }

    /// <summary>
    /// A box at depth 2 stands between the camera and the key at 4. A trigger lets the press
    /// through, while a solid wall, a blocking menu or a captured pointer keeps it from the key.
    /// </summary>
    [Theory]
    [InlineData("trigger", true)]
    [InlineData("wall", false)]
    [InlineData("menu", false)]
    [InlineData("captured pointer", false)]
    public void Only_what_can_be_seen_is_in_the_way(string obstacle, bool isPressed)
    {
        if (obstacle == "menu")
            Screen.AddBox(Colour.Black).Stretched().Blocking();
        else if (obstacle == "captured pointer")
            Test.Runtime.Input.CapturesPointer = true;
        else
            Test.Spawn(new BoxCollider { IsTrigger = obstacle == "trigger" }, at: new Vector3(0, 0, 2));

        Drag(Middle, by: Vector2.Zero);

        Assert.Equal(isPressed, _key.Heard.Contains("down"));
    }

    [Fact]
    public void What_was_pointed_at_can_leave_the_memory_with_its_scene()
    {
        var left = PointAtAPassingThing();
        // Capturing takes the pointer off what it was over, and the frames let it drop its hold on
        // the object.
        Test.Runtime.Input.CapturesPointer = true;
        Test.RunFrames(3);

        // Physics keeps what its last query found, until the next.
        Test.Runtime.Physics.CheckSphere(Vector3.UnitY * 50, 1);
        GC.Collect();
        Assert.False(left.IsAlive);
    }

    /// <summary>Apart, so that no local of the test keeps it.</summary>
    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    private WeakReference PointAtAPassingThing()
    {
        // Nearer than the key, so the press lands on this object.
        var thing = Test.Spawn(new BoxCollider(), at: new Vector3(0, 0, 2)).SceneObject;
        Drag(Middle, by: Vector2.Zero);
        thing.DestroyNow();
        return new WeakReference(thing);
    }

    private sealed class PianoKey : Component, IColliderPointerHandler
    {
        public List<string> Heard { get; } = [];

        public void OnPointerEnter() => Heard.Add("enter");

        public void OnPointerOver() => Heard.Add("over");

        public void OnPointerDown() => Heard.Add("down");

        public void OnPointerExit() => Heard.Add("exit");

        public void OnPointerUp() => Heard.Add("up");
    }
}
