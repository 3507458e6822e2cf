using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Tests.Props;

public sealed class ControlRulesTests
{
    [Theory]
    [InlineData(true, false, new[] { 1, 0 })]
    [InlineData(false, false, new[] { 1 })]
    [InlineData(false, true, new[] { 1 })]
    public void A_press_from_code_lasts_until_it_is_released(bool releasesItself, bool latches, int[] expected)
    {
        using var game = ButtonBench();
        var button = game.Find<ButtonLinear>();
        (button.IsMustBeUnpressed, button.IsNeedAwaitUnpress) = (releasesItself, latches);
        var states = Bench.StatesOf(button);

        button.SetButtonPress();
        game.RunSeconds(1);
        Assert.Equal(expected, states);

        button.SetButtonRelease();
        game.RunSeconds(0.5f);
        Assert.Equal([1, 0], states);
    }

    [Fact]
    public void A_press_is_not_reported_before_the_delay_or_while_asleep()
    {
        using var game = ButtonBench();
        var button = game.Find<ButtonLinear>();
        (button.UseDelayedDetecting, button.delayDuration) = (true, game.Runtime.Time.SinceSceneLoad + 1);

        button.SetButtonPress();
        game.RunSeconds(0.8f);
        button.SetSleeping(true);
        game.RunSeconds(0.8f);
        Assert.False(button.IsPressed);

        button.SetSleeping(false);
        game.RunFrames();
        Assert.True(button.IsPressed);
        Assert.False(button.IsCanBeDeactivated());
    }

    [Fact]
    public void The_shop_sign_reports_being_turned_round_but_not_being_restored()
    {
        using var game = Bench
            .Panel(wall =>
            {
                var sign = Prop.Named("Sign").Under(wall, new(0, 1, 0));
                var panel = Prop.Named("Board")
                    .Looks(Shapes.Box(0.2f, 0.1f, 0.02f), Palette.Cream)
                    .Body(mass: 1)
                    .Under(sign, turn: 180);
                panel.Rigidbody.UsesGravity = false;
                sign.With(new WellcomeBoard { openPoint = sign.Transform, physicPanel = panel.Transform });
            })
            .Settled();
        var (sign, reports) = (game.Find<WellcomeBoard>(), new List<bool>());
        game.Hub.OnButcherStoreOpenCloseStateChanged += reports.Add;

        sign.Flip();
        game.RunSeconds(0.2f);
        Assert.True(sign.IsOpen);
        (sign.PanelRigidbody.Velocity, sign.PanelRigidbody.AngularVelocity) = (Vector3.Up * 0.2f, Vector3.Up * 3);
        game.RunSeconds(1);

        Assert.Equal([false], reports);
    }

    [Fact]
    public void A_buttons_colour_follows_its_state_and_hovering_shows_only_at_rest()
    {
        using var game = new FixtureGame();
        var (button, card) = (ControlTests.PushButton(), Card("Face"));
        var colours = new ButtonColorChanger
        {
            _buttonLinear = button,
            _buttonRenderers = [card.Renderer],
            _baseFirstColorRegular = Colour.White,
            _hoverFirstColorRegular = Colour.Blue,
            _pressedFirstColorRegular = Colour.Red,
            _inactiveFirstColorRegular = Colour.Black,
        };
        game.Scene.Mount("Button", new ArticulationBody(), Vector3.One, Vector3.Zero, button, colours);
        game.Spawn(card);

        (Action Act, Colour Shown)[] steps =
        [
            (button.SetButtonHover, Colour.Blue),
            (() => button.ChangeStateController(1), Colour.Red),
            (button.SetButtonUnhover, Colour.Red),
            (() => button.ChangeStateController(0), Colour.White),
            ((Action)button.SetButtonHover + (() => colours.ChangeActiveColor(false)), Colour.Black),
            (button.SetButtonHover, Colour.Black),
        ];
        foreach (var (act, shown) in steps)
        {
            act();
            game.RunSeconds(0.2f);
            Assert.Equal(shown, card.Renderer.Material.Colour);
        }
    }

    private static Bench ButtonBench() =>
        Bench.Panel(panel => panel.PushButton("Button", ControlLooks.Button(Palette.Tomato), Vector3.Up * 0.7f));

    private static Prop Card(string name) => Prop.Named(name).Looks(Shapes.Box(1, 1, 0.1f), Palette.Cream);
}
