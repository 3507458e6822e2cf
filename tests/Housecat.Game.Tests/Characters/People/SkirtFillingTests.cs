/*
 * Checks that the space under the granny's skirt keeps the cat out, both when it walks at her and
 * when she rises from her chair around it. Distances are taken on the floor plane between the
 * cat's eyes and her pelvis, so height plays no part.
 */
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Characters.Granny;
using Housecat.Game.Tests.Characters.Anatomy;

namespace Housecat.Game.Tests.Characters.People;

public sealed class SkirtFillingTests
{
    [Fact]
    public void A_cat_that_walks_at_her_from_any_side_gets_to_her_skirt_but_not_into_it()
    {
        const float Skirt = 0.23f;
        using var game = new BodyGame();
        var (eyes, hips) = (game.Player.Eyes, game.Granny.Ragdoll.Rig.Pelvis);
        // Twelve directions, 30 degrees apart, each starting on the floor a metre from her hips.
        for (var yaw = 0; yaw < 360; yaw += 30)
        {
            var nearest = float.MaxValue;
            game.Player.StandAt((hips.Position + Quaternion.Euler(0, yaw, 0) * Vector3.Forward).WithY(0))
                .Face(hips)
                .Holding(
                    Key.W,
                    () =>
                    {
                        for (var frame = 0; frame < 60; frame++)
                        {
                            game.RunFrames();
                            // The closest approach over the whole walk counts, because the cat may
                            // slide off to the side and end further away.
                            nearest = MathF.Min(nearest, Vector2.Distance(eyes.Position.XZ, hips.Position.XZ));
                        }
                    }
                );
            // The lower bound keeps the cat out of the skirt; the upper one proves that it did
            // reach her and was not stopped early.
            Assert.InRange(nearest, Skirt, 0.5f);
        }
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_cat_at_her_feet_or_in_her_lap_hops_clear_of_the_skirt_as_she_gets_up(bool isInLap, bool walksOn)
    {
        using var game = new BodyGame();
        var animator = game.Granny.Animator.Animator;
        animator.Play(GrannyAnimations.TVIdle);
        // Lets the sitting pose take hold before the bones are read.
        game.RunFrames(5);
        var feet = (game.Granny.Bone(HumanBone.LeftFoot).Position + game.Granny.Bone(HumanBone.RightFoot).Position) / 2;
        // Just above the knee joint, centred between the feet.
        var lap = game.Granny.Bone(HumanBone.LeftLowerLeg).Position.WithX(feet.X) + Vector3.Up * 0.15f;
        game.Player.StandAt(isInLap ? lap : (feet + game.Granny.Figure.Transform.Forward * 0.22f).WithY(0)).Face(feet);

        animator.Play(GrannyAnimations.TVSitToStay);
        if (walksOn)
            game.Player.Hold(Key.W, 2);
        else
            game.RunSeconds(3);

        // Read again after she has risen, as the pelvis has moved since she sat.
        var hips = game.Granny.Ragdoll.Rig.Pelvis.Position;
        Assert.InRange(Vector2.Distance(game.Player.Eyes.Position.XZ, hips.XZ), 0.3f, 2);
    }
}
