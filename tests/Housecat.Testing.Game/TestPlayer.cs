using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Movement;

namespace Housecat.Testing.Game;

/// <summary>
/// Plays the cat of the current scene through keys and mouse alone. Each call runs the frames it takes.
/// </summary>
public sealed partial class TestPlayer(TestRuntime game)
{
    /// <summary>Seconds for a swipe, a take or a throw to play out.</summary>
    private const float ActionTime = 0.6f;
    private const float HoldTime = 3.1f;

    public PlayerMovement Movement => game.Scene.Container.Resolve<PlayerMovement>();

    public Locomotion Locomotion => game.Scene.Container.Resolve<Locomotion>();

    /// <summary>Of its feet.</summary>
    public Vector3 Position => Movement.Transform.Position;

    public Transform Eyes => game.Runtime.Graphics.MainCamera!.Transform;

    /// <summary>Swipes at whatever is ahead.</summary>
    public TestPlayer Hit() => Press(MouseButton.Left).Wait(ActionTime);

    /// <summary>Takes, presses or uses what it looks at.</summary>
    public TestPlayer Interact() => Press(Key.E).Wait(ActionTime);

    public TestPlayer Interact(Spot target) => LookAt(target).Interact();

    /// <summary>Keeps the key down on a pad for long enough to fill its ring.</summary>
    public TestPlayer HoldOn(Spot target) => LookAt(target).Hold(Key.E, HoldTime);

    public TestPlayer Throw() => Press(Key.F).Wait(ActionTime);

    /// <summary>Lets go of what it holds, or leaves a close-up.</summary>
    public TestPlayer Drop() => Press(Key.Q).Wait(ActionTime);

    /// <summary>Squeezes what it holds or, with an empty paw, puts its claws out.</summary>
    public TestPlayer Squeeze(float seconds) => Hold(MouseButton.Right, seconds);

    /// <summary>Down for one frame, and up in the next.</summary>
    public TestPlayer Press(Control control)
    {
        game.Input.Tap(control);
        game.RunFrames(2);
        return this;
    }

    public TestPlayer Hold(Control control, float seconds) => Holding(control, () => Wait(seconds));

    public TestPlayer HoldUntil(
        Control control,
        Func<bool> condition,
        float withinSeconds = 5f,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string description = ""
    ) => Holding(control, () => game.RunUntil(condition, withinSeconds, description));

    /// <summary>Keeps a key or button down while doing something else.</summary>
    public TestPlayer Holding(Control control, Action meanwhile)
    {
        game.Input.Press(control);
        try
        {
            meanwhile();
        }
        finally
        {
            game.Input.Release(control);
        }
        game.RunFrames();
        return this;
    }

    /// <summary>Clicks an element of the interface, freeing the pointer for it as a player would.</summary>
    public TestPlayer Click(Component element) =>
        Holding(
            Key.LeftControl,
            () =>
            {
                game.RunFrames(2);
                game.Input.Click(element.Require<Panel>().ScreenCentre);
                game.RunFrames(3);
            }
        );

    public TestPlayer Wait(float seconds)
    {
        game.RunSeconds(seconds);
        return this;
    }

    /// <summary>Waits out the standstill that follows every scene load.</summary>
    public TestPlayer Ready()
    {
        var (physics, loading) = (
            game.Scene.Container.Resolve<PhysicsRunner>(),
            game.Scene.Container.Resolve<SceneLoadingService>()
        );
        game.RunUntil(() => !physics.IsFrozen && !loading.IsSettling, withinSeconds: 5f);
        return this;
    }
}
