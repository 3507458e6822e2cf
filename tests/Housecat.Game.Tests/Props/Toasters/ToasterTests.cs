/*
 * Uses a toaster by knob, lever and bread, and checks that it starts when its lever is used and
 * not when the cat merely brushes past. The first test follows a slice through the whole cycle,
 * from loading to lifting it out again. The others put a loaf, leaning slices or the cat itself at
 * x = 0.105 in front of the toaster, and look only at IsToasting.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Toasters;

namespace Housecat.Game.Tests.Props;

public sealed class ToasterTests
{
    [Fact]
    public void The_toaster_takes_a_slice_toasts_it_whoever_plays_with_its_knob_and_gives_it_back()
    {
        Prop? slice = null;
        // The slice's factory must run before the toaster's, which reads the variable that it
        // fills, so the order of the entries matters.
        using var game = new KitchenGame(
            (() => slice = Pantry.BreadSlice(), 1, 0, 0),
            (() => Toasters.Toaster([slice!]), 0, 0, 1)
        );
        var toaster = game.The<Toaster>();
        game.Take("Slice of bread");
        game.Player.StandAt(new(0, 0, 0.55f));
        game.Use("Toaster");
        game.Use("Toaster timer");
        game.Use("Toaster lever");
        game.RunSeconds(2);
        Assert.True(toaster.IsToasting);
        Assert.True(toaster._toasterButton.IsPressed);

        // The height of the lowered slice is the mark against which the pop-up of more than 0.05
        // is measured.
        var bed = slice!.Transform.Position.Y;
        game.RunUntil(() => !toaster.IsToasting, withinSeconds: 17);
        game.RunUntil(() => slice.Transform.Position.Y > bed + 0.05f, withinSeconds: 0.3f);
        game.RunSeconds(1);
        Assert.Equal(CookState.Cooked, slice.Get<Food>().CookState);
        Assert.False(toaster._toasterButton.IsPressed);
        Assert.False(toaster.IsTimeSet);
        // The timer has gone back to unset by itself, so it can be set again for another round.
        game.Use("Toaster timer");
        Assert.True(toaster.IsTimeSet);
        game.Player.Interact(slice.Transform.Position + Vector3.Up * 0.04f);
        Assert.Equal(slice.SceneObject, game.Held?.SceneObject);
    }

    [Fact]
    public void A_loaf_pushed_against_the_toaster_does_not_jam_its_lever()
    {
        using var game = new KitchenGame((() => Toasters.Toaster(), 0, 0, 1), (Pantry.Loaf, 1, 0, 0));
        game.Lay("Loaf", new(0.105f, 0, 0.84f));
        game.Player.StandAt(new(0, 0, 0.45f));
        game.Use("Toaster lever");
        game.RunSeconds(2);
        Assert.True(game.The<Toaster>().IsToasting);
    }

    [Fact]
    public void Slices_that_lean_under_its_lever_do_not_keep_it_up()
    {
        Prop[] slices = [];
        // The first slice factory makes both slices and hands over slices[0]; the next only picks
        // slices[1], so it has to run later.
        using var game = new KitchenGame(
            (() => Toasters.Toaster(), 0, 0, 1),
            (() => (slices = [Pantry.BreadSlice(), Pantry.BreadSlice()])[0], 1, 0, 0),
            (() => slices[1], 2, 0, 0)
        );
        for (var i = 0; i < 2; i++)
            slices[i].Transform.SetPose(new(0.105f, 0.04f + 0.026f * i, 0.835f), Quaternion.Euler(-35, 0, 0));
        game.Player.StandAt(new(0, 0, 0.45f)).Wait(0.5f);
        game.Use("Toaster lever");
        game.RunSeconds(2);
        Assert.True(game.The<Toaster>().IsToasting);
    }

    [Fact]
    public void A_cat_that_squeezes_past_does_not_start_the_toaster()
    {
        using var game = new KitchenGame((() => Toasters.Toaster(), 0, 0, 1));
        // Looking straight ahead from its own eye height makes the cat walk along +Z without
        // aiming at the lever.
        game.Player.StandAt(new(0.105f, 0, 0.5f)).LookAt(game.Player.Eyes.Position + Vector3.Forward * 9);
        game.Player.Hold(Key.W, 1);
        Assert.False(game.The<Toaster>().IsToasting);
    }
}
