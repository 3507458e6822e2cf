/*
 * Checks where a hint's marker is drawn as the cat turns. Each test puts a tagged thing in the
 * scene, clicks the hint button of task B in the second panel, turns the cat, and lets some frames
 * pass so that the marker can follow. A marker has two faces with an alpha each: the pin in
 * mainCanvasGroup for what is in view, and the arrow in outScreenCanvasGroup for what is not.
 */
using Housecat.Content.Characters.Cat;
using Housecat.Content.Hud;
using Housecat.Content.Tags;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Hints;

namespace Housecat.Game.Tests.Hud;

/// <summary>Where the pins and arrows of a hint lie on the screen.</summary>
public sealed class HintPinTests
{
    [Fact]
    public void A_marker_sticks_to_the_edge_and_points_the_way_to_turn_even_for_what_is_behind_the_cat()
    {
        using var game = HudGame.HintingAt<SafeHintTag>(scene =>
            HudGame.PutThing<SafeHintTag>(scene, new(0, PlayerCat.EyeHeight, -4))
        );
        var screen = game.Runtime.Interface.ScreenSize;
        game.Panels[1].HintButton.Click();
        game.RunFrames(3);
        var marker = game.Pins.Single();
        Assert.Equal(screen.Y / 2, marker.Transform.Position.Y, 50.0);
        // The thing is straight behind at eye height, so left and right are equally good ways to
        // turn. Only a level arrow is asked for, hence the absolute value.
        Assert.Equal(1, MathF.Abs(marker.OutOfScreenArrowRT.Transform.Up.X), 0.01);

        // The thing was 180 degrees away. After a turn of -110 it is 70 further in the same
        // direction, so the marker must sit at the left edge with its arrow pointing left.
        game.Player.Turn(-110).Wait(0.1f);
        Assert.Equal(0, marker.Transform.Position.X, 0.1);
        Assert.Equal(-1, marker.OutOfScreenArrowRT.Transform.Up.X, 0.01);
        Assert.Equal((0, true), (marker.mainCanvasGroup.Alpha, marker.outScreenCanvasGroup.Alpha > 0));

        game.Player.LookAt(marker.TargetTransform!).Wait(0.1f);
        Assert.Equal(screen.X / 2, marker.Transform.Position.X, 5.0);
        Assert.Equal((1, 0), (marker.mainCanvasGroup.Alpha, marker.outScreenCanvasGroup.Alpha));
    }

    [Theory]
    [InlineData(-60)]
    [InlineData(60)]
    public void The_pin_of_a_way_on_stays_in_the_picture_while_the_cat_faces_it(float pitch)
    {
        using var game = HudGame.HintingAt<SafeHintTag>(scene =>
        {
            HudGame.PutThing<SafeHintTag>(scene, new(0, 0, 9));
            // The box is 6 wide around z 9 and so reaches from 6 to 12. It holds the thing but not
            // the cat, which makes this waypoint the way on.
            scene
                .Spawn(new SceneObject("Way"), new(0, 1, 1.5f), Quaternion.Identity)
                .Add(new HintWaypoint { _beyond = [new(new(0, 0, 9), new(6))] });
        });
        game.Panels[1].HintButton.Click();
        game.Player.Turn(0, pitch).Wait(0.2f);
        var marker = Assert.Single(game.Scene.FindAll<HintTarget>(), marker => marker.Waypoint is not null);
        Assert.Equal((1, 0), (marker.mainCanvasGroup.Alpha, marker.outScreenCanvasGroup.Alpha));
        // Even with the head pitched 60 degrees up or down, the pin is kept within the height of
        // the screen and does not give way to the arrow.
        Assert.InRange(marker.image.Panel.ScreenCentre.Y, 0, game.Runtime.Interface.ScreenSize.Y);
    }

    [Fact]
    public void A_marker_over_the_list_stays_at_its_thing_and_lets_the_words_shine_through()
    {
        using var game = HudGame.HintingAt<SafeHintTag>(scene =>
            HudGame.PutThing<SafeHintTag>(scene, new(0, PlayerCat.EyeHeight, 4))
        );
        game.Panels[1].HintButton.Click();
        game.RunFrames(3);
        var marker = game.Pins.Single();

        // Facing the thing, the pin is clear of the list and opaque. Turned 34 degrees away it
        // lies over the list and fades to 0.4, but keeps to the thing's projected place in both
        // cases.
        foreach (var (degrees, alpha) in new[] { (0, 1), (34, 0.4f) })
        {
            game.Player.LookAt(marker.TargetTransform!).Turn(degrees).Wait(0.1f);
            var thing = game.Runtime.Graphics.MainCamera!.WorldToScreenPoint(marker.TargetTransform!.Position);
            Assert.Equal(thing.X, marker.Transform.Position.X, 0.1);
            Assert.Equal((alpha, 0), (marker.mainCanvasGroup.Alpha, marker.outScreenCanvasGroup.Alpha));
        }
    }

    [Fact]
    public void An_arrow_at_the_edge_is_whole_and_in_front_of_the_list_and_the_controls()
    {
        using var game = HudGame.HintingAt<SafeHintTag>(scene =>
            HudGame.PutThing<SafeHintTag>(scene, new(0, PlayerCat.EyeHeight, 4))
        );
        game.Panels[1].HintButton.Click();
        game.Player.LookAt(game.Scene.FindNamed("Thing")!.Transform).Turn(55, -12).Wait(0.5f);
        var marker = game.Pins.Single();
        var (arrow, list) = (marker.outScreenArrowImage.Panel.ScreenCentre, game.Watch._taskScreen.taskBackgroundRT);
        // The arrow's centre is in screen coordinates and the list's rectangle in its own, so the
        // point is converted first. This proves that the arrow really lies over the list, where a
        // pin would have faded.
        Assert.True(list.Rect.Contains(list.Transform.InverseTransformPoint(new(arrow, 0)).AsVector2()));
        Assert.Equal(1, marker.outScreenCanvasGroup.Alpha);
        Assert.True(marker.GetInParent<Canvas>()!.Order > CanvasOrder.Controls);

        // In the corner.
        game.Player.Turn(0, -60).Wait(0.1f);
        Assert.InRange(marker.outScreenArrowImage.Panel.ScreenCentre.Y, 680, 701);

        game.Player.LookAt(marker.TargetTransform!).Wait(0.1f);
        // The marker is raised above the controls only while it is an arrow; back in view it must
        // drop below them again.
        Assert.True(marker.GetInParent<Canvas>()!.Order < CanvasOrder.Controls);
    }
}
