using Housecat.Content.Characters.Cat;
using Housecat.Content.Tags;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Interaction.Prompts;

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
        Assert.Equal(1, MathF.Abs(marker.OutOfScreenArrowRT.Transform.Up.X), 0.01);

        game.Player.Turn(-110).Wait(0.1f);
        Assert.Equal(0, marker.Transform.Position.X, 0.1);
        Assert.Equal(-1, marker.OutOfScreenArrowRT.Transform.Up.X, 0.01);
        Assert.Equal((0, 1), (marker.mainCanvasGroup.Alpha, marker.outScreenCanvasGroup.Alpha));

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
            scene
                .Spawn(new SceneObject("Way"), new(0, 1, 1.5f), Quaternion.Identity)
                .Add(new HintWaypoint { _beyond = [new(new(0, 0, 9), new(6))] });
        });
        game.Panels[1].HintButton.Click();
        game.Player.Turn(0, pitch).Wait(0.2f);
        var marker = Assert.Single(game.Scene.FindAll<HintTarget>(), marker => marker.Waypoint is not null);
        Assert.Equal((1, 0), (marker.mainCanvasGroup.Alpha, marker.outScreenCanvasGroup.Alpha));
        Assert.InRange(marker.image.Panel.ScreenCentre.Y, 0, game.Runtime.Interface.ScreenSize.Y);
    }

    [Theory]
    [InlineData(-1.5f)]
    [InlineData(1.5f)]
    public void No_mark_lies_on_the_controls_or_the_watch_and_every_arrow_still_points_at_its_thing(float height)
    {
        using var game = HudGame.HintingAt<SafeHintTag>(scene =>
            HudGame.PutThing<SafeHintTag>(scene, new(0, height, 2))
        );
        game.Panels[1].HintButton.Click();
        game.RunFrames(3);
        var marker = game.Pins.Single();
        Panel[] controls = [.. game.Scene.FindAll<UserInterfaceButton>().Select(button => button.Require<Panel>())];
        var list = game.Watch._taskScreen.taskBackgroundRT;

        for (var degrees = 0; degrees < 360; degrees += 4)
        {
            game.Player.Turn(4);
            var image = marker.outScreenCanvasGroup.Alpha > 0 ? marker.outScreenArrowImage : marker.image;
            var place = image.Panel.ScreenCentre;
            Assert.DoesNotContain(controls, control => Vector2.Distance(control.ScreenCentre, place) < 30);
            Assert.False(list.Rect.Contains(list.Transform.InverseTransformPoint(new(place, 0)).AsVector2()));

            var thing = game.Runtime.Graphics.MainCamera!.WorldToScreenPoint(marker.TargetTransform!.Position);
            if (marker.outScreenCanvasGroup.Alpha > 0 && thing.Z > 0)
                Assert.InRange(
                    Vector2.Distance(
                        Vector2.Normalize(thing.AsVector2() - place),
                        marker.OutOfScreenArrowRT.Transform.Up.AsVector2()
                    ),
                    0,
                    0.02f
                );
        }
    }
}
