/*
 * Checks the visible side of the paws: leg states, the dip of the view on landing, the swing of a
 * held prop and the fading of the paws. Each test starts a PawGame, drives it through input or by
 * placing the cat, then reads the animator, transforms or materials. Bounds are ranges where
 * motion is sampled frame by frame, and exact where something must come fully to rest.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Cat.Paws;

public class PawAnimationTests
{
    [Fact]
    public void The_legs_follow_the_cat_through_a_walk_a_jump_and_a_climb()
    {
        // The block's near face is at z = 4.5, which leaves room for the walk and the jump before
        // the cat reaches it and climbs.
        using var game = new PawGame(scene =>
            CatGame
                .Block(scene, new(0, 0, 5), new(2, 4, 1), GameLayers.Climbable)
                .Add(new SurfaceMarker { SurfaceType = SurfaceType.Ground })
        );
        var (legs, sounds) = (game.Scene.Require<PlayerAnimator>()._animator, game.Hear());
        // An animator whose targets are missing would leave parts unmoved without failing the
        // later state checks.
        Assert.Empty(game.Scene.FindAll<Animator>().SelectMany(animator => animator.MissingTargets));

        game.Player.Hold(Key.W, 1);
        AssertPlays("Walk");
        Assert.InRange(sounds.Count(sound => sound == game.Sounds.PawTouch), 3, 5);
        game.Player.Wait(1);
        AssertPlays("Idle");
        game.Input.Tap(Key.Space);
        game.RunUntil(() => legs.CurrentState().IsNamed("Fly"), withinSeconds: 0.6f);
        game.Player.Land().Wait(0.3f);
        AssertPlays("Idle");
        game.Player.HoldUntil(Key.W, () => game.Player.Position.Y > 1.5f);
        AssertPlays("Climb");
        Assert.Contains(game.Sounds.ClawsScratch, sounds);
        Assert.Contains(game.Sounds.ClimbAttach, sounds);

        void AssertPlays(string state) => Assert.True(legs.CurrentState().IsNamed(state), state);
    }

    [Fact]
    public void The_view_dips_further_after_a_longer_fall_and_comes_back()
    {
        using var game = new PawGame();
        var centre = game.Scene.Require<PlayerAnimator>().cameraCenter;

        // The falls run in this order on the same cat, so the zero checked at the end is the rest
        // position after the deeper one.
        var (shallow, deep) = (DipAfterFall(0.3f), DipAfterFall(3));

        Assert.InRange(shallow, 0.008f, 0.04f);
        Assert.InRange(deep, 0.065f, 0.075f);
        Assert.Equal(Vector3.Zero, centre.LocalPosition);

        float DipAfterFall(float height)
        {
            game.Player.Movement.Transform.Position = Vector3.Up * height;
            var dip = 0f;
            for (var frame = 0; frame < 150; frame++)
            {
                game.RunFrames();
                // Keeps the largest offset seen over the 150 frames, because the dip has already
                // passed by the time the loop ends.
                dip = MathF.Max(dip, centre.LocalPosition.Length());
            }

            return dip;
        }
    }

    [Fact]
    public void A_hit_swings_what_is_held_and_brings_it_home()
    {
        using var game = PawGame.WithCube(out var cube, prop => prop.Tagged<HitAnimationAsKnifeTag>());
        game.Player.Interact().Wait(1);
        // Taken after a second's wait, so that the cube has come to rest in the paw and later
        // distances measure the swing alone.
        var home = cube.Transform.Position;

        game.Input.Tap(MouseButton.Left);
        game.RunUntil(() => Vector3.Distance(home, cube.Transform.Position) > 0.08f, withinSeconds: 0.3f);
        game.RunSeconds(1);

        Assert.InRange(Vector3.Distance(home, cube.Transform.Position), 0, 0.01f);
    }

    [Fact]
    public void Paws_shown_again_while_they_fade_out_stay_shown()
    {
        using var game = new PawGame();
        var paws = game.Scene.Require<CatVisualController>();

        paws.HidePaws();
        // Shows that 0.4 seconds is enough for a fade to end with the paws disabled, which the
        // timings below rely on.
        game.RunSeconds(0.4f);
        Assert.False(paws.leftPaw.Enabled);

        paws.HidePaws();
        // After 0.1 seconds the second hide is still under way. The later wait of 0.4 seconds
        // would let it finish and disable the paws if showing them had not cancelled it.
        game.RunSeconds(0.1f);
        paws.ShowPaws();
        game.RunSeconds(0.4f);
        Assert.Equal((true, 1f), (paws.rightPaw.Enabled, paws.rightPaw.SharedMaterial.Colour.A));
    }
}
