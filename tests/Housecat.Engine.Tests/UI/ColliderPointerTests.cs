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

        Assert.Equal(["enter", "over", "down", "over", "exit", "up"], _key.Heard);
    }

    [Fact]
    public void A_lifted_finger_leaves()
    {
        Test.Input.TouchDown(0, Middle);
        Test.Input.TouchUp(0);
        Test.RunFrames(3);

        Assert.Equal(["enter", "over", "down", "exit", "up"], _key.Heard);
    }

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
