/*
 * Tries the closet, its shelves and buttons, and the mirror in the wardrobe scene. All tests use
 * one game per instance, which has run for two seconds before they start. Press works a button by
 * its name and waits for the shelves to settle, and OnShow then reads which items are really
 * visible. Tests of the buttons listen to OnStateChanged instead, so they also catch a press that
 * springs back before the end.
 */
using System.Reflection;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Mirrors;
using Housecat.Game.Props.Wardrobe;
using Housecat.Game.Sound;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.SecretRoom;

public sealed class WardrobeTests : IDisposable
{
    private readonly TestGame _game = TestGame.In(SceneType.WardrobeScene);

    public WardrobeTests() => _game.RunSeconds(2);

    private Closet Closet => _game.Scene.Require<Closet>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Every_item_can_be_browsed_on_the_shelves_of_its_own_kind_or_in_a_pack()
    {
        var seen = new List<StuffObject>();
        // The closet opens with the hats on show, before any button is pressed.
        Assert.All(OnShow(), item => Assert.Equal(StuffType.Hats, item.Type));
        // Hats come last because they are on show at the start: their button is only tested when
        // it has to bring them back from another kind.
        foreach (
            var kind in new[] { StuffType.Glasses, StuffType.Fur, StuffType.Watches, StuffType.Claws, StuffType.Hats }
        )
        {
            Press($"{kind}");
            Assert.All(OnShow(), item => Assert.Equal(kind, item.Type));
            seen.AddRange(OnShow().Select(item => item.Stuffobject));
        }

        Press("Packs");
        // Choosing packs must clear the single items away, or they would stay visible among the
        // packs.
        Assert.Empty(OnShow());
        var first = Closet.BundlesCategory.CurrentPack;
        // Three steps back pass each pack once and end at the first, so the packs form a ring of
        // three.
        for (var i = 0; i < 3; i++)
        {
            Press("Previous pack");
            var shown = Assert.Single(_game.Scene.FindAll<StuffPack>(), pack => IsSeen(pack));
            seen.AddRange(shown.Stuff.Select(item => item.Stuffobject));
        }

        Assert.Same(first, Closet.BundlesCategory.CurrentPack);
        // The sorted list must equal the whole enum, so an item that is never shown fails, and so
        // does one that is shown both on a shelf and in a pack.
        Assert.Equal(Enum.GetValues<StuffObject>(), seen.Order());
    }

    [Fact]
    public void A_refused_price_springs_back_and_says_why()
    {
        var place = _game.Find<StuffPlace>("Place of DevilHat");
        var states = new List<int>();
        place.Button.OnStateChanged += (_, state, _, _) => states.Add(state);

        _game.Player.StandBy(place.Button, distance: 0.6f).Interact().Wait(1);

        // The button goes down, to 1, and comes back, to 0. Looking only at the end would not tell
        // this from a button that never moved.
        Assert.Equal([1, 0], states);
        Assert.False(place.StuffInPlace!.IsBought);
        Assert.Equal("200", place._buttonText.Text);
        Assert.StartsWith("Only for looking at", _game.Scene.Require<InfoPanelHUD>()._messageText.Text);
    }

    [Fact]
    public void A_swipe_works_only_the_button_that_it_is_aimed_at()
    {
        var place = _game.Find<StuffPlace>("Place of DevilHat");
        var pressed = new List<PhysicController>();
        // All the buttons are listened to, as a swipe might also touch a neighbour.
        foreach (var button in _game.Scene.FindAll<ButtonLinear>())
            button.OnStateChanged += (which, state, _, _) =>
            {
                if (state == 1)
                    pressed.Add(which);
            };

        _game.Player.StandBy(place.Button, distance: 0.45f).Hit();

        // Distinct allows the aimed button to be pressed more than once by the swipe, but no other
        // at all.
        Assert.Equal([place.Button], pressed.Distinct());
    }

    [Theory]
    [InlineData(0.65f)]
    [InlineData(0.93f)]
    [InlineData(1.35f)]
    [InlineData(1.77f)]
    public void Walking_up_to_the_closet_presses_none_of_its_buttons(float x)
    {
        // Any change of state is recorded here, not just a press, so a button that is merely
        // brushed counts.
        var pressed = new List<string>();
        foreach (var button in _game.Scene.FindAll<ButtonLinear>())
            button.OnStateChanged += (which, _, _, _) => pressed.Add(which.SceneObject.Name);

        // After walking into the closet the cat also slides a little to both sides, which rubs it
        // along the buttons.
        _game.Player.StandAt(new(x, 0, 1.8f)).Turn(right: 0).Hold(Key.W, 1.5f).Hold(Key.D, 0.1f).Hold(Key.A, 0.3f);

        Assert.Empty(pressed);
    }

    [Fact]
    public void The_reflection_raises_the_paw_on_the_side_that_the_player_swipes_with()
    {
        // The last bone of each leg is taken as the paw.
        var legs = _game.Scene.FindAll<MirroredPaw>().Select(paw => paw._leg.Bones[^1]).ToArray();
        var rests = Array.ConvertAll(legs, paw => paw.Position.Y);
        // A copy is needed, as the loop overwrites the highest values while the rests must stay as
        // they were.
        var highest = (float[])rests.Clone();

        _game.Player.Press(MouseButton.Left);
        // The paw is up only for a moment, so its height is read after each frame and the highest
        // value kept.
        for (var frame = 0; frame < 20; frame++)
        {
            _game.RunFrames();
            for (var i = 0; i < legs.Length; i++)
                highest[i] = MathF.Max(highest[i], legs[i].Position.Y);
        }

        // Only a rise of more than 4 cm counts, which leaves out small idle movement. Single also
        // fails if both paws go up.
        var raised = Assert.Single(legs.Where((_, i) => highest[i] > rests[i] + 0.04f));
        var eyes = _game.Player.Eyes;
        // In the space of the eyes X grows to the right, so the expected paw is the rightmost as
        // the player sees it, whatever order the paws were found in.
        Assert.Equal(legs.MaxBy(paw => eyes.InverseTransformPoint(paw.Position).X), raised);
    }

    [Fact]
    public void What_is_worn_says_so_even_though_its_press_is_refused()
    {
        Press("Fur");
        Assert.Equal("EQUIPPED", _game.Find<StuffPlace>("Place of BaseFur")._buttonText.Text);
    }

    [Fact]
    public void With_a_service_that_sells_only_the_last_bought_button_of_a_shelf_stays_down()
    {
        var (first, second) = (
            _game.Find<StuffPlace>("Place of PantherHat"),
            _game.Find<StuffPlace>("Place of SpaceHat")
        );
        // The proxy answers each call on the service through Seller, which makes every purchase
        // succeed.
        var seller = DispatchProxy.Create<ITransactionRepoService, Seller>();
        foreach (var place in new[] { first, second })
        {
            // The place is given the new service and then switched off and on, so that it goes
            // through being enabled again with that service.
            place.Construct(seller, _game.Service<AudioEventSystem>());
            (place.Enabled, place.Enabled) = (false, true);
            _game.Player.StandBy(place.Button, distance: 0.6f).Interact().Wait(1);
        }

        // Buying the second hat has to release the first button and turn its text back, though
        // both were bought.
        Assert.Equal((false, "EQUIP"), (first.Button.IsPressed, first._buttonText.Text));
        Assert.Equal((true, "EQUIPPED"), (second.Button.IsPressed, second._buttonText.Text));
    }

    [Fact]
    public void The_reflection_walks_sits_and_bares_its_claws_as_the_player_does_and_wears_one_hat_at_a_time()
    {
        var cat = _game.Scene.Require<SharedPlayerClipAnimator>();
        var claws = _game.Scene.FindAll<SharedClawsTemporaryAnimator>().Single(paw => paw.IsRight).claws[0];
        Assert.Equal(AnimationBehaviour.Sit, cat.CurrentAnimationBehaviour);
        // Claws that are drawn in have scale zero, and grow to full size while the right button is
        // held.
        Assert.Equal(Vector3.Zero, claws.LocalScale);

        _game.Player.HoldUntil(
            Key.A,
            () => cat.CurrentAnimationBehaviour == AnimationBehaviour.Movement,
            withinSeconds: 1.2f
        );
        _game.RunUntil(() => cat.CurrentAnimationBehaviour == AnimationBehaviour.Sit, withinSeconds: 2);
        var glass = _game.Scene.Require<MirrorImage>()._glass.Position;
        Assert.Equal(_game.Player.Position.X, cat.Transform.Position.X, tolerance: 0.01f);
        // The reflection is as far behind the glass as the player is before it: with the glass at
        // Z 3 and the player at 1, the cat must be at 5.
        Assert.Equal(glass.Z - _game.Player.Position.Z, cat.Transform.Position.Z - glass.Z, tolerance: 0.01f);

        _game.Player.HoldUntil(MouseButton.Right, () => claws.LocalScale == Vector3.One, withinSeconds: 1);

        var wearer = _game.Scene.Require<StuffEquiper>();
        // Two hats are put on in turn, and the second must push the first out of sight.
        foreach (var hat in Closet.HatCategory.Stuffs.TakeLast(2))
            wearer.EquipStuff(hat);
        // The watch was worn from the start and stays, so one hat and one watch are left to be
        // seen.
        Assert.Equal(
            [StuffObject.DevilHat, StuffObject.BaseWatch],
            wearer.StuffInEquiper.Where(IsSeen).Select(item => item.Stuffobject).Order()
        );
    }

    /// <summary>
    /// An item that is still growing or shrinking, or has been shrunk away, has a scale below 0.99
    /// and doesn't count as seen.
    /// </summary>
    private static bool IsSeen(Component thing) =>
        thing.GetInChildren<MeshRenderer>() is not null && thing.Transform.LocalScale.X > 0.99f;

    private Stuff[] OnShow() => [.. Closet.FittingRoomStuff.Where(IsSeen)];

    /// <summary>
    /// The wait lets the shelves finish their change, without which IsSeen would miss items that
    /// are still growing.
    /// </summary>
    private void Press(string button) =>
        _game.Player.StandBy(_game.Find<ButtonLinear>(button), distance: 0.6f).Interact().Wait(1);

    /// <summary>Sells whatever it is asked for.</summary>
    public class Seller : DispatchProxy
    {
        /// <summary>
        /// Only a call with exactly one argument, a Stuff, buys something. The answer is true for
        /// every method, which suits those that return bool or nothing; one that returns an int
        /// would fail when the proxy unboxes it.
        /// </summary>
        protected override object Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            if (args is [Stuff item])
                item.BuyStuff();
            return true;
        }
    }
}
