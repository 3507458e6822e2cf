/*
 * Tests what the cat is offered when it looks at something, and what it then takes or presses.
 * Each test sets out a few props at measured places, in metres ahead of the cat and aside, turns
 * the player with chained calls, and reads either the detector's closest interactable or the thing
 * held. Between them they fix the order of precedence: the thing under the centre dot comes first
 * and hides what is behind it, reach and walls can rule a thing out, and a neighbour is chosen
 * only in certain cases.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Interaction.Prompts;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.MoleGames;
using Housecat.Game.Props.Radios;
using Housecat.Testing;
using Housecat.Toolkit.Outlines;

namespace Housecat.Game.Tests.Cat.Aiming;

public sealed class AimingTests
{
    [Fact]
    public void What_is_aimed_at_gets_the_prompt_the_outline_and_a_live_button_until_the_cat_looks_away()
    {
        using var game = new CatGame(scene => scene.Put(Fixtures.Toy(), 0, 0, 0.5f));
        var toy = game.Thing("Toy");
        // Three signs are compared together: the prompt, the outline, and the button's opacity,
        // which is 0.4 while there is nothing to do and 1 when it can be pressed.
        var button = game.Button<InteractUserInterfaceButton>().Require<UiGroup>();
        (bool, bool, float) Seen() => (game.ShowsPrompt, toy.Get<OutlineRenderer>().IsActive, button.Alpha);
        game.Player.Turn(90).Wait(0.1f);
        Assert.Equal((false, false, 0.4f), Seen());

        game.Player.LookAt(toy.SceneObject).Wait(0.1f);
        Assert.Equal((true, true, 1f), Seen());
        var onScreen = game.Runtime.Graphics.MainCamera!.WorldToScreenPoint(toy.Transform.Position);
        Near.Equal(onScreen with { Z = 0 }, game.Scene.Require<PressButtonInfo>().Transform.Position, 0.5f);
        // While the aim rests on the toy, nothing may be allocated, since this work is repeated
        // all the time.
        Assert.Equal(0, game.AllocatedIn(60));

        // A blocker that returns false refuses the interaction: the prompt goes and the button
        // dims, but the outline stays because the toy is still aimed at.
        toy.Get<GrabbableObject>().InteractBlockers.Add(() => false);
        game.Player.Wait(0.1f);
        Assert.Equal((false, true, 0.4f), Seen());

        toy.Get<GrabbableObject>().InteractBlockers.Clear();
        game.Player.Wait(0.1f).Turn(90).Wait(0.1f);
        Assert.Equal((false, false, 0.4f), Seen());
    }

    /// <summary>
    /// The points are given in camera space. The first is in the picture; the others lie past its
    /// side, far below it and behind the camera, and for these the prompt goes to the middle of the
    /// screen.
    /// </summary>
    [Theory]
    [InlineData(-1.5f, 0, 2, true)]
    [InlineData(-2, 1, 2, false)]
    [InlineData(0, -9, 2, false)]
    [InlineData(0, 0, -2, false)]
    public void The_prompt_is_at_its_thing_or_where_that_is_not_in_the_picture_at_the_dot(
        float aside,
        float up,
        float ahead,
        bool isAtThing
    )
    {
        using var game = new CatGame();
        // Nothing is aimed at yet, so the prompt may be inactive and has to be searched for as
        // such.
        var prompt = game.Scene.Require<PressButtonInfo>(includeInactive: true);
        var (camera, screen) = (game.Runtime.Graphics.MainCamera!, game.Runtime.Interface.ScreenSize);
        var thing = camera.Transform.TransformPoint(new(aside, up, ahead));

        prompt.UpdatePosition(thing);

        var expected = isAtThing ? camera.WorldToScreenPoint(thing) with { Z = 0 } : new(screen / 2, 0);
        Near.Equal(expected, prompt.Transform.Position, 0.5f);
    }

    /// <summary>
    /// At 0.6 the toy is in reach until a wall stands at 0.3; at 1.3 it is too far even with a
    /// clear view.
    /// </summary>
    [Theory]
    [InlineData(0.6f, false, true)]
    [InlineData(0.6f, true, false)]
    [InlineData(1.3f, false, false)]
    public void A_thing_is_offered_only_in_reach_and_not_through_a_wall(float distance, bool hasWall, bool isOffered)
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Fixtures.Toy(), 0, 0, distance);
            if (hasWall)
                CatGame.Block(scene, new(0, 0, 0.3f), new(1, 1, 0.05f));
        });

        game.Player.Interact(game.Thing("Toy").SceneObject);

        Assert.Equal(isOffered, game.Held is not null);
    }

    /// <summary>
    /// At 0.7 the toy straight ahead wins although the other is nearer, at 0.4 and 8 cm aside. At
    /// 1.2 the first is out of reach, so the nearer one is taken.
    /// </summary>
    [Theory]
    [InlineData(0.7f, "Far")]
    [InlineData(1.2f, "Near")]
    public void The_thing_dead_ahead_wins_over_a_nearer_one_beside_it_only_in_reach(float distance, string taken)
    {
        using var game = new CatGame(scene =>
        {
            CatGame.Block(scene, new(0, 0, 0.9f), new(0.6f, 0.3f, 1.2f));
            scene.Put(Fixtures.Toy("Near"), 0.08f, 0.3f, 0.4f);
            scene.Put(Fixtures.Toy("Far"), 0, 0.3f, distance);
        });

        game.Player.Interact(game.Thing("Far").SceneObject);

        Assert.Equal(2, game.Scene.FindAll<GrabbableObject>().Length);
        Assert.Equal(taken, game.Held?.SceneObject.Name);
    }

    [Fact]
    public void What_the_dot_is_on_hides_what_lies_behind_it_though_no_paw_takes_it()
    {
        using var game = new CatGame(scene =>
        {
            // The board has a body but nothing to grab, and it stands between the cat and the toy
            // at 0.65.
            scene.Put(Prop.Named("Board").Looks(Shapes.Box(0.3f, 0.2f, 0.03f), Palette.Pine).Body(1), 0, 0, 0.5f);
            scene.Put(Fixtures.Toy(), 0, 0, 0.65f);
            scene.Put(Fixtures.Toy("Beside"), 0.25f, 0, 0.45f);
        });

        game.Player.LookAt(game.Thing("Board").SceneObject).Interact();
        Assert.Null(game.Held);

        // Seen from the origin the second toy lies about 29 degrees aside, so this turns only half
        // way to it; that is enough for the toy to be chosen.
        game.Player.Turn(14).Interact();
        Assert.Equal("Beside", game.Held?.SceneObject.Name);
    }

    [Fact]
    public void A_full_paw_works_the_button_that_the_dot_is_on_and_else_lays_the_thing_on_the_hob()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Cookers.Stove(), 0, 0, 0.6f);
            scene.Put(Fixtures.Toy(), 0, 0, -0.5f);
        });
        var (button, presses) = (game.Thing("Stove button").Get<ButtonInteractable>(), 0);
        button.OnPressed += () => presses++;

        // The toy is taken first, so the button is worked with a full paw: it counts one press and
        // the toy stays held.
        game.Player.Interact(game.Thing("Toy").SceneObject).Interact(button).Wait(0.5f);
        Assert.Equal(("Toy", 1), (game.Held?.SceneObject.Name, presses));

        // Aims at the stove itself and not at its button, so the same key now lays the toy down.
        game.Player.LookAt(new Vector3(0, 0.11f, 0.6f)).Interact().Wait(0.5f);
        Assert.Null(game.Held);
    }

    /// <summary>
    /// The neighbour at 0.7 is within reach in both cases. With the dot on a thing at 1.4, too far
    /// to take, the paw must stay empty and not settle for the neighbour.
    /// </summary>
    [Theory]
    [InlineData(0.8f, "Meant")]
    [InlineData(1.4f, null)]
    public void E_does_not_take_the_neighbour_of_what_the_dot_is_on(float distance, string? taken)
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Fixtures.Toy("Meant"), 0, 0, distance);
            scene.Put(Fixtures.Toy("Other"), 0.12f, 0, 0.7f);
        });

        game.Player.Interact(game.Thing("Meant").SceneObject);

        Assert.Equal(taken, game.Held?.SceneObject.Name);
    }

    [Fact]
    public void Nothing_is_taken_through_a_wall_beside_a_crumb_that_the_dot_is_on()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Prop.Named("Crumb").Looks(Shapes.Box(0.04f, 0.04f, 0.04f), Palette.Pine).Body(1), 0, 0, 0.5f);
            scene.Put(Fixtures.Toy(), 0.07f, 0, 0.65f);
            // The wall stands just behind the crumb and in front of the toy, so the dot's own line
            // to the crumb is free and only a separate check towards the toy can find the wall.
            CatGame.Block(scene, new(0, 0, 0.57f), new(1, 1, 0.02f));
        });

        game.Player.LookAt(game.Thing("Crumb").SceneObject).Interact();

        Assert.Null(game.Held);
    }

    [Theory]
    [InlineData(0.8f)]
    [InlineData(-0.5f)]
    public void A_key_that_the_dot_is_on_is_typed_or_out_of_reach_but_never_the_one_next_to_it(float aside)
    {
        using var game = new CatGame(scene => scene.Put(PasswordBoards.Keypad(), 0, 0, 1));
        var detector = game.Scene.Require<ObjectDetector>();
        var offered = new HashSet<string?>();

        // Steps back from 0.5 to about 1.3 in steps of 5 cm, always looking at the same key, and
        // gathers what is offered at each distance.
        for (var back = 0.5f; back < 1.3f; back += 0.05f)
        {
            game.Player.StandAt(new(aside, 0, 1 - back)).LookAt(game.Scene.FindNamed("Pad 5")!).Wait(0.1f);
            offered.Add(detector.ClosestInteractable?.SceneObject.Name);
        }

        // Both must turn up: the key while it is near and nothing once it is too far. Any
        // neighbouring key in the set would fail the test.
        Assert.Equal(["Pad 5", null], offered);
    }

    /// <summary>
    /// Turned 8 degrees off, the lever is still offered without the dot on it; at 40 degrees it is
    /// not.
    /// </summary>
    [Theory]
    [InlineData(8, true)]
    [InlineData(40, false)]
    public void A_lever_right_before_the_paws_is_offered_while_the_dot_is_beside_it(int beside, bool isOffered)
    {
        using var game = new CatGame(scene => scene.Put(Toasters.Toaster(), 0, 0, 0.6f));

        game.Player.LookAt(game.Thing("Toaster lever").SceneObject).Turn(beside).Wait(0.1f);

        Assert.Equal(
            isOffered ? "Toaster lever" : null,
            game.Scene.Require<ObjectDetector>().ClosestInteractable?.SceneObject.Name
        );
    }

    /// <summary>
    /// The points run along the radio's front in its own space. The knob still answers at -0.115,
    /// and by -0.09 the radio itself does.
    /// </summary>
    [Theory]
    [InlineData(-0.16f, "Volume")]
    [InlineData(-0.115f, "Volume")]
    [InlineData(-0.09f, "Radio")]
    public void A_radio_is_taken_except_by_its_knobs(float along, string expected)
    {
        using var game = new CatGame(scene => scene.Put(Radios.Wireless(), 0, 0, 0.6f));
        var radio = game.Scene.Require<Radio>().Transform;

        game.Player.LookAt(radio.TransformPoint(new(along, 0.065f, -0.08f))).Wait(0.1f);

        Assert.Equal(expected, game.Scene.Require<ObjectDetector>().ClosestInteractable?.SceneObject.Name);
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(15, false)]
    public void A_toy_before_a_machine_is_taken_rather_than_the_machine_opened(int beside, bool isTaken)
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(MoleCabinets.Arcade(), 0, 0, 0.8f);
            scene.Put(Fixtures.Toy(), 0, 0, 0.4f);
        });

        // The second angle turns the view away from the toy on the other axis. At 5 degrees the
        // toy still wins over the cabinet behind it, and at 15 the cabinet is found.
        game.Player.LookAt(game.Thing("Toy").SceneObject).Turn(0, beside);
        var found = game.Scene.Require<ObjectDetector>().ClosestInteractable;

        Assert.Equal(isTaken, found is GrabbableObject);
        Assert.Equal(!isTaken, found is MoleGameInteractable);
    }

    [Fact]
    public void A_press_at_the_edge_of_a_button_is_not_meant_for_the_one_next_to_it()
    {
        using var game = new CatGame(scene => scene.Put(Closets.Dressing(), 0, 0, 1));
        // This button is pressed from the side first, and the waits give the closet time to
        // respond before the other two are looked at.
        game.Player.StandAt(new(0.7f, 0, 0.3f)).Wait(2).Interact(game.Scene.FindNamed("Packs")!).Wait(2);
        var detector = game.Scene.Require<ObjectDetector>();

        game.Player.StandAt(new(0, 0, 0.3f)).LookAt(game.Scene.FindNamed("Next pack")!).Wait(0.1f);
        Assert.Equal("Next pack", detector.ClosestInteractable?.SceneObject.Name);

        // Aims 12 cm off the button's centre, towards its edge, where a choice by distance between
        // centres could slip to the neighbour.
        game.Player.LookAt(game.Scene.FindNamed("Equip pack")!.Transform.Position + new Vector3(0.12f, 0, 0))
            .Wait(0.1f);
        Assert.Equal("Equip pack", detector.ClosestInteractable?.SceneObject.Name);
    }
}
