using Housecat.Content.Props;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.People.Chasing;
using Housecat.Game.Tests.Characters.Anatomy;

namespace Housecat.Game.Tests.Characters.CatWatching;

public sealed class FeltBlowsTests
{
    private static readonly Vector3 Behind = new(0, 0, 1.6f);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_slap_in_the_back_jerks_her_forward_also_with_a_fish_in_the_paw(bool hasFish)
    {
        using var game = new BodyGame(scene => scene.Put(Fishes.Sardine(), 0, 0, -0.5f), distance: 1);
        if (hasFish)
            game.Player.Interact(game.Scene.FindNamed("Sardine")!);
        game.Player.StandAt(Behind).LookAt(game.Granny.Bone(HumanBone.Chest).Position);

        for (var slap = 0; slap < 2; slap++)
        {
            var before = LeanToFront(game);
            game.Player.Press(MouseButton.Left);
            game.RunUntil(() => LeanToFront(game) > before + 10, withinSeconds: 0.4f);
            game.RunSeconds(1.5f);
            Assert.Equal(before, LeanToFront(game), 2f);
        }
    }

    [Fact]
    public void Claws_in_her_back_make_her_jump_too()
    {
        using var game = new BodyGame(distance: 1);
        game.Player.StandAt(new(0, 0, 1.3f)).LookAt(game.Granny.Bone(HumanBone.Spine).Position);
        var blows = game.Granny.Root.Container.Resolve<FeltBlows>();

        game.Player.Holding(MouseButton.Right, () => game.Player.Wait(0.5f).Sweep(20).Sweep(-20));

        Assert.True(blows.JumpedAt > 0);
    }

    [Fact]
    public void What_is_too_light_to_fell_her_makes_her_jump()
    {
        using var game = new BodyGame();
        game.Hurl(Fixtures.Toy(mass: 0.1f), game.Granny.Bone(HumanBone.Chest).Position, speed: 8);
        Assert.False(game.Granny.Ragdoll.IsFallen);
        Assert.True(game.Granny.Root.Container.Resolve<FeltBlows>().JumpedAt > 0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_heavy_blow_fells_her_unless_she_has_caught_the_cat_already(bool hasCaughtIt)
    {
        using var game = new BodyGame(change: granny => granny.Root.Add<StopActorAfterCatKnockout>());
        if (hasCaughtIt)
            game.Scene.Require<CatDeathAnimator>().AnimateDeath("Granny", game.Granny.Head);

        game.Hurl(Crockery.Vase(), game.Granny.Bone(HumanBone.Chest).Position, speed: 8);

        Assert.Equal(!hasCaughtIt, game.Granny.Ragdoll.IsFallen);
    }

    /// <summary>Degrees that she leans the way she faces, which is south.</summary>
    private static float LeanToFront(BodyGame game)
    {
        var trunk = game.Granny.Bone(HumanBone.Neck).Position - game.Granny.Bone(HumanBone.Spine).Position;
        return MathF.Atan2(-trunk.Z, trunk.Y) * Scalar.RadToDeg;
    }
}
