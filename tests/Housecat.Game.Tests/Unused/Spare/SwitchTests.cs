/*
 * Covers controls and the signals around them: references that forward an interaction, a push
 * button with a lamp, a sphere that reports touches, and a button that senses its base by ray.
 * Most tests collect events in a list and compare the whole sequence, so a repeated or missing
 * event fails as well as a wrong one. Two of them drive the control through the cat's paw, the
 * other two by moving parts directly.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Tests.Props;
using Housecat.Game.Unused.Spare;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Outlines;

namespace Housecat.Game.Tests.Unused;

public sealed class SwitchTests
{
    [Fact]
    public void A_chain_of_references_lights_and_uses_its_end_and_what_is_connected_to_that()
    {
        using var game = new CatGame(scene =>
        {
            var lid = scene.Put(Fixtures.Toy("Lid"), 2, 0, 0);
            var pot = scene.Put(
                Fixtures
                    .Toy("Pot")
                    .With(new InteractableOutlineConnection { connectedOutlines = [lid.Get<OutlineRenderer>()] }),
                3,
                0,
                0
            );
            var handle = CatGame.Block(scene, new(0, 0, 0.5f), new(0.2f, 0.5f, 0.1f), GameLayers.Dynamic);
            // The handle in front of the cat refers to this middle reference, which refers to the
            // pot 3 units away. Looking at the handle must therefore resolve two links, and the
            // pot's connected outline then lights the lid.
            var middle = pot.Point("Middle")
                .SceneObject.Add(new InteractableReference { _interactableRef = pot.Get<GrabbableObject>() });
            handle.Add(new InteractableReference { _interactableRef = middle });
        });
        Assert.True(game.Thing("Lid").Get<OutlineRenderer>().IsActive);

        game.Player.Interact();

        // Using the handle puts the pot in the paw, and the lid's outline goes out with it.
        Assert.Equal("Pot", game.Held?.SceneObject.Name);
        Assert.False(game.Thing("Lid").Get<OutlineRenderer>().IsActive);
    }

    [Fact]
    public void A_button_springs_back_and_is_heard_as_one_touch_and_shows_its_lamp_meanwhile()
    {
        var button = ControlTests.PushButton();
        var lamp = new ShowableWithButton { _controller = button, showInverse = true };
        using var game = new CatGame(scene =>
        {
            ControlTests.Mount(scene, button, new(0, 0.35f, 0.6f));
            scene.Spawn(Prop.Named("Lamp").With(lamp));
        });
        var (states, touches) = (new List<(int, bool)>(), 0);
        // The lamp's state is read inside the handler, so it must already have followed the button
        // by the time this subscriber is called.
        button.OnStateChanged += (_, state, _, _) => states.Add((state, lamp.SceneObject.IsActiveSelf));
        button.Require<SurfaceMarker>().OnSurfaceTouch += (_, _) => touches++;
        Assert.False(lamp.SceneObject.IsActiveSelf);

        game.Player.Interact();

        // One interaction gives exactly a press with the lamp on and a release with it off. The
        // touch count of 1 below shows that the spring's return is not heard as a second touch.
        Assert.Equal([(1, true), (0, false)], states);
        Assert.Equal((1, false), (touches, button.Require<SurfaceMarker>().IsPawTuched));
    }

    [Fact]
    public void A_touching_sphere_gives_one_touch_and_one_end_of_it()
    {
        using var game = new CatGame(scene => scene.Put(Fixtures.Toy(), 3, 0, 0));
        var marker = game.Thing("Toy").Marker;
        var heard = new List<bool>();
        // Recording the flag inside both handlers checks order as well as count: it must already
        // be true when the touch is announced and already false when its end is.
        marker.OnSurfaceTouch += (_, _) => heard.Add(marker.IsPawTuched);
        marker.OnSurfaceDeTouch += (_, _) => heard.Add(marker.IsPawTuched);

        var sphere = game.Spawn(
            new SurfaceTouchChecker
            {
                checkMask = LayerMask.Of(GameLayers.Dynamic),
                _detector = game.Interactor._surfaceDetector,
            },
            new(3, 0, 0)
        );
        game.RunSeconds(0.5f);
        // The sphere starts on the toy at X = 3 and is moved 2 units away, which ends the touch
        // without the toy moving.
        sphere.Transform.Position = new(5, 0, 0);
        game.RunSeconds(0.5f);

        Assert.Equal([true, false], heard);
    }

    [Fact]
    public void A_ray_sensed_button_is_pressed_while_it_is_near_its_base()
    {
        using var game = Bench.Panel(panel =>
            panel
                .Link("Key", ControlLooks.Button(Palette.Teal), new(0, 0.72f, 0.05f))
                .With(key =>
                    key.With(
                        new ButtonActivator
                        {
                            _chordLayerMask = GameLayers.Scenery,
                            _speedometer = key.Get<Speedometer>(),
                        }
                    )
                )
                .Sliding(
                    Vector3.Down,
                    new()
                    {
                        UpperLimit = 0.015f,
                        Stiffness = 300,
                        Damping = 12,
                    }
                )
                .Tagged<PhysicButtonArticulationBody>()
        );
        var button = game.Find<PhysicButtonArticulationBody>();

        // The drive first holds the key at its full travel of 0.015 and then returns it to 0, with
        // half a second each time to settle. Pressed must follow in both directions, so a button
        // that latched would fail.
        foreach (var depth in new[] { 0.015f, 0f })
        {
            button.Require<ArticulationBody>().SetDriveTarget(Axis.X, depth);
            game.RunSeconds(0.5f);
            Assert.Equal(depth > 0, button.IsPressed);
        }
    }
}
