/*
 * Tests the close-up view of a piano: entering and leaving it, being caught in it, and working its
 * buttons by digit or pointer. Build assembles the scene from the piano and the two buttons held
 * in fields, and it runs inside the CatGame constructor, so the fields must be filled by then.
 * Player calls move the cat in and out, while the camera's pose and field of view show who owns
 * the view. The tests read _presses as a log of button states in the order in which they changed.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Graphics;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Interaction.Prompts;
using Housecat.Game.Props.Computers;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Pianos;
using Housecat.Game.Tests.Props;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;
using Housecat.Testing;
using Housecat.Testing.Game;

namespace Housecat.Game.Tests.Cat.CloseUps;

public sealed class CloseUpTests : IDisposable
{
    private static readonly Vector3 Viewpoint = new(0, 1.2f, 0.1f);

    private readonly ButtonLinear _key = ControlTests.PushButton();
    private readonly ButtonLinear _mole = ControlTests.PushButton();
    private readonly PianoInteractable _piano = new() { focusDuration = 0.5f };
    private readonly List<string> _presses = [];
    private readonly CatGame _game;

    /// <summary>
    /// xUnit creates a new instance for each test case, so buttons, piano and log start fresh.
    /// Entries join name and state, such as "Key 1" for down and "Key 0" for up.
    /// </summary>
    public CloseUpTests()
    {
        _game = new CatGame(Build);
        foreach (var button in new[] { _key, _mole })
            button.OnStateChanged += (_, state, _, _) => _presses.Add($"{button.SceneObject.Name} {state}");
    }

    private TestPlayer Player => _game.Player;

    private Camera Eyes => _game.Runtime.Graphics.MainCamera!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_close_up_takes_the_camera_and_the_controls_and_gives_them_back_but_not_within_two_seconds()
    {
        var (eyes, fieldOfView) = (Eyes.Transform.Position, Eyes.FieldOfView);
        var area = _game.Service<DistanceCheckSystem>().CatPresenceArea!.Transform;
        var areaSize = area.LocalScale;
        var close = _game.Button<CloseInteractUserInterfaceButton>();

        // The Drop straight after entering comes too early and must be ignored. Holding S
        // afterwards must not move the view away from the viewpoint.
        Player.Interact().Drop().Hold(Key.S, 1);
        Near.Equal(Viewpoint, Eyes.Transform.Position, 0.01f);
        Assert.Equal(
            (true, 50f, false),
            (_piano.IsInInteraction, Eyes.FieldOfView, _game.Runtime.Input.IsPointerCaptured)
        );
        Assert.Same(close.uniqueIcon, close.iconImage.Sprite);

        // This Drop does leave, but the Interact right behind it is too soon to enter again; it
        // works after one more second.
        Player.Drop().Interact();
        Near.Equal(eyes, Eyes.Transform.Position, 0.01f);
        Assert.Equal((false, fieldOfView, true), (_piano.IsInInteraction, Eyes.FieldOfView, Player.Movement.Enabled));
        // The presence area must have its former size again once the close-up is over.
        Assert.Equal(areaSize, area.LocalScale);

        Player.Wait(1).Interact();
        Assert.True(_piano.IsInInteraction);
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(3)]
    public void A_cat_that_is_caught_in_a_close_up_sees_with_its_own_eyes_again(float after)
    {
        var (eyes, fieldOfView) = (Eyes.Transform.Position, Eyes.FieldOfView);
        Player.Press(Key.E).Wait(after);
        Assert.True(_piano.IsInInteraction);

        _game.Scene.Require<CatDeathAnimator>().AnimateDeath();

        // No frame has run since the blow, so the camera must be given back within the call.
        Near.Equal(eyes, Eyes.Transform.Position, 0.01f);
        Assert.Equal((false, fieldOfView), (_piano.IsInInteraction, Eyes.FieldOfView));
    }

    [Fact]
    public void A_cat_that_was_caught_goes_into_no_close_up()
    {
        _game.Scene.Require<CatDeathAnimator>().AnimateDeath();
        Player.Press(Key.E);
        Assert.False(_piano.IsInInteraction);
    }

    [Fact]
    public void A_slow_close_up_can_be_left_on_the_way_in_and_entered_again_after_a_refusal()
    {
        _piano.focusDuration = 4f;
        var eyes = Eyes.Transform.Position;
        var interactor = _game.Interactor.GetInteractor<UniqueObjectsInteractor>()!;

        // The way in takes 4 seconds and is broken off after 1.5. The camera is then still
        // travelling back, and a new interaction in that time is refused.
        Player.Interact().Wait(1.5f).Drop().Wait(1.5f);
        Assert.False(interactor.InteractWith(_piano));
        Player.Wait(2.5f);
        Near.Equal(eyes, Eyes.Transform.Position, 0.01f);

        // The refusal must leave nothing behind that blocks a later entry.
        Player.Interact();
        Assert.True(_piano.IsInInteraction);
    }

    [Fact]
    public void Digits_and_the_pointer_work_the_keys_only_during_the_close_up()
    {
        Player.Press(Key.Digit3).Wait(0.5f);
        Assert.Empty(_presses);

        // Digit 4 has no listener, and two quick presses of 3 give one down and one up.
        Player.Interact().Press(Key.Digit4).Press(Key.Digit3).Press(Key.Digit3).Wait(0.6f);
        Assert.Equal(["Key 1", "Key 0"], _presses);

        _presses.Clear();
        // Resting the pointer on the piano key is enough to play it, while the mole needs a click.
        // The pixels are worked out here because they depend on the close-up camera.
        _game.Input.MoveMouseTo(PixelOf(_key));
        Player.Wait(1);
        _game.Input.Click(PixelOf(_mole));
        Player.Wait(1);
        Assert.Equal(["Key 1", "Key 0", "Mole 1", "Mole 0"], _presses);
    }

    [Fact]
    public void What_is_held_and_the_throw_button_go_out_of_the_way_and_come_back()
    {
        _game.Scene.Spawn(Fixtures.Toy(), new(0.5f, 0, 0.4f), Quaternion.Identity);
        var toy = _game.Scene.FindNamed("Toy")!;
        var throws = _game.Button<ThrowUserInterfaceButton>().Require<UiGroup>();
        Player.Interact(toy);
        Assert.True(Sees(toy));
        Assert.True(throws.Interactable);

        Player.LookAt(_piano.SceneObject).Interact().Wait(2);
        Assert.True(_piano.IsInInteraction);
        Assert.False(Sees(toy));
        Assert.False(throws.Interactable);

        Player.Drop().Wait(0.5f);
        Assert.True(Sees(toy));
        Assert.True(throws.Interactable);

        // Visibility is judged by whether the camera's culling mask contains the thing's layer,
        // not by whether the thing is in front of the camera.
        bool Sees(SceneObject thing) => Eyes.CullingMask.Contains(thing.Layer);
    }

    private Vector2 PixelOf(Component thing) => Eyes.WorldToScreenPoint(thing.Transform.Position).AsVector2();

    private void Build(Scene scene)
    {
        var piano = Prop.Named("Piano")
            .With(new BoxCollider { Size = new(0.6f, 1f, 0.3f) })
            .OnLayer(GameLayers.Dynamic);
        // The point is local to a piano that is later put at Z 0.6, so that distance is taken off
        // first: (0, 1.2, -0.5) on the piano becomes (0, 1.2, 0.1) in the world. The camera stays
        // disabled and supplies the pose and the field of view of 50.
        _piano._focusCamera = piano
            .Point("Viewpoint", Viewpoint - Vector3.Forward * 0.6f, Quaternion.Euler(45, 0, 0))
            .SceneObject.Add(new Camera { Enabled = false, FieldOfView = 50 });
        _piano.objectActivityController = piano.SceneObject.Add(
            new ObjectActivityController { IsCatPresensDependent = false }
        );
        piano.With(_piano);

        var size = new Vector3(0.08f);
        var digit = new KeyboardButtonListener
        {
            isNumber = true,
            number = 3,
            _interactableObjectToCheck = _piano,
        };
        var key = scene.Mount("Key", new ArticulationBody { Mass = 0.2f }, size, new(-0.15f, 0.6f, 0.6f), _key, digit);
        scene.Put(piano, 0, 0, 0.6f);
        // The key's mount is hung under the piano once the piano is in place. The mole stays
        // outside it and is worked by its own click component.
        key.Transform.Parent!.SetParent(piano.Transform);
        key.Tagged<ButtonPianoDownInteractable>();

        var click = new ButtonMouseDownInteractable
        {
            detectMask = LayerMask.Of(GameLayers.Dynamic),
            autoUnpress = true,
        };
        scene.Mount("Mole", new ArticulationBody { Mass = 0.2f }, size, new(0.15f, 0.6f, 0.6f), _mole, click);
    }
}
