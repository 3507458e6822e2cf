/*
 * Checks how a ClipPlayer layer fades between clips and blends nested mixers, by the X position of
 * the stage's "A". Clips that hold "A" at known values make each expected result a weighted mean.
 */
using Housecat.Engine.Animation.Mixing;
using static Housecat.Engine.Tests.Animation.Stage;

namespace Housecat.Engine.Tests.Animation;

public sealed class ClipPlayerTests
{
    [Fact]
    public void A_fade_has_a_fixed_speed_and_weights_can_be_set_by_hand()
    {
        using var stage = new Stage();
        var layer = stage.Start(new ClipPlayer()).Layer(0);
        var (low, high) = (new PlayableClip(At(1)), new PlayableClip(At(3)));

        layer.Play(low, 1);
        stage.RunFrames();
        stage.AssertA(1);

        // After 0.25 s of a one-second fade the mean is 0.75 * 1 + 0.25 * 3 = 1.5. Going back
        // needs only the same 0.25 s, as the speed is fixed; a fade restarted over a full second
        // would still be on its way.
        layer.Play(high, 1);
        stage.RunSeconds(0.25f);
        stage.AssertA(1.5f);
        layer.Play(low, 1);
        stage.RunSeconds(0.25f);
        stage.AssertA(1);

        (high.Weight, low.Weight) = (0.75f, 0.25f);
        // Weights set by hand must hold for the whole second: 0.75 * 3 + 0.25 * 1 = 2.5.
        stage.RunSeconds(1);
        stage.AssertA(2.5f);
    }

    [Fact]
    public void Nested_mixers_blend_and_a_child_plays_backwards()
    {
        using var stage = new Stage();
        var backwards = new PlayableClip(Ramp().Event(0.9f, "Step").Loop()) { Speed = -1 };
        var forwards = new DirectionalMixer((1, 0, new PlayableClip(At(2))), (-1, 0, new PlayableClip(At(4))))
        {
            Parameter = Vector2.Zero,
        };
        var move = stage
            .Start(new ClipPlayer())
            .Layer(0)
            .Play(new DirectionalMixer((0, 1, forwards), (0, -1, backwards)));

        move.Parameter = new Vector2(0, -1);
        // Backwards from 0 the loop wraps to 1 and reaches 0.75, passing the event at 0.9 on the
        // way.
        stage.RunSeconds(0.25f);
        stage.AssertA(0.75f);

        move.Parameter = new Vector2(0, 1);
        stage.RunSeconds(2);
        stage.AssertA(3);
        // The two seconds without weight add no further "Step" from the backwards clip.
        Assert.Equal(["Step"], stage.Events);
    }
}
