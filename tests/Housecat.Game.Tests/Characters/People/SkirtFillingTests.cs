using Housecat.Engine.Input;
using Housecat.Engine.Maths;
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
                            nearest = MathF.Min(nearest, Vector2.Distance(eyes.Position.XZ, hips.Position.XZ));
                        }
                    }
                );
            Assert.InRange(nearest, Skirt, 0.5f);
        }
    }
}
