/*
 * Tests pranks on the granny's hair and body, judged mostly by the paint masks that record them.
 * The tool tests start from BehindHerWith, which leaves the cat on a perch behind her, tool in paw
 * and looking at her head. Lengths and Shortest turn the hair mask into numbers, so a cut or a
 * growth can be checked as a range. The other tests use a plain BodyGame.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Pranks.Hair;
using Housecat.Game.Props.Sockets;
using Housecat.Game.Sound;
using Housecat.Game.Tests.Characters.Anatomy;

namespace Housecat.Game.Tests.Props;

public sealed class HairTests
{
    /// <summary>The top of a cupboard behind her, level with her head.</summary>
    private static readonly Vector3 Perch = new(0, 1.3f, 3.4f);

    [Fact]
    public void The_clipper_only_cuts_while_it_is_squeezed_and_takes_her_bun_off()
    {
        using var game = BehindHerWith(HairTools.Clipper, out _);
        var (hair, sounds) = (game.Granny.Hair, game.Service<AudioEventSystem>());
        var bun = hair.HairBunBreaker!;
        Assert.Equal(0.5f, Shortest(hair), 0.01f);
        Assert.False(game.Runtime.Audio.IsPlaying(sounds.TrimmerIdleLoop));
        Assert.True(bun.Transform.Position.Y > 1.5f);

        // This first squeeze lasts just until the cutting sound is heard; the cutting that is
        // measured comes from the longer one below.
        game.Player.HoldUntil(MouseButton.Right, () => game.Runtime.Audio.IsPlaying(sounds.TrimmerAttackLoop));
        // Tilting the view while the button is held draws the clipper over more of her head than a
        // single spot.
        game.Player.Holding(MouseButton.Right, () => game.Player.Wait(0.5f).Turn(0, 30).Wait(0.5f)).Wait(2);

        Assert.InRange(Shortest(hair), 0.05f, 0.12f);
        // Some hair must keep its old length of about 0.5, so the clipper has cut a strip and not
        // the whole head.
        Assert.Contains(Lengths(hair), length => length > 0.49f);
        Assert.True(bun.IsBroken);
        Assert.InRange(bun.Transform.Position.Y, 0, 1.4f);
        Assert.False(game.Runtime.Audio.IsPlaying(sounds.TrimmerAttackLoop));
    }

    [Fact]
    public void The_spray_grows_her_hair_beyond_its_style()
    {
        using var game = BehindHerWith(Sprayers.HairSpray, out _);

        game.Player.LookAt(game.Granny.Head.Position + Vector3.Up * 0.2f).Wait(0.3f).Squeeze(0.5f);

        // Her hair starts at 0.5 at its shortest, as the clipper test checks, so a peak of 0.9 or
        // more comes from the spray.
        Assert.InRange(Lengths(game.Granny.Hair).Max(), 0.9f, 1);
    }

    [Fact]
    public void Her_bun_stays_on_through_a_walk_and_a_fall()
    {
        using var game = new BodyGame();
        var (granny, bun) = (game.Granny, game.Granny.Hair.HairBunBreaker!._renderer!.Transform);
        // The bun's place is kept in the head's own space, so her walking and falling cancel out
        // and any slip of the bun itself is left.
        var place = granny.Head.InverseTransformPoint(bun.Position);

        game.Walk(new(2, 0, 5), AssertWorn);
        granny.Ragdoll.ForceFall(default, default);
        game.Player.Turn(180);
        // The check sits inside the condition, so it is repeated while she lies and gets up and
        // not made just once at the end.
        game.RunUntil(
            () =>
            {
                AssertWorn();
                return !granny.Ragdoll.IsFallen;
            },
            withinSeconds: 8
        );

        void AssertWorn() =>
            Assert.InRange(Vector3.Distance(place, granny.Head.InverseTransformPoint(bun.Position)), 0, 0.001f);
    }

    [Fact]
    public void A_clamp_dropped_on_her_head_snaps_in_and_restyles_her_hair_while_it_stays()
    {
        using var game = BehindHerWith(() => HairTools.Clamp(), out var clamp);
        var (worn, look) = (clamp.Get<Socketable>(), game.Granny.Hair._renderer.Properties);
        game.Player.Drop().Wait(0.5f);
        Assert.True(worn.IsAttached);
        Assert.Equal(1, look.GetFloat("_HairClampWeight"));
        Assert.Same(clamp.Get<HairClampWearing>().Texture, look.GetTexture("_HairClampTex"));

        // Unattaching through the socket must undo the styling as well, so the weight goes from 1
        // back to 0.
        worn.LastSocket!.ForceUnattach(dueToDisabling: false);
        game.RunSeconds(0.3f);
        Assert.Equal(0, look.GetFloat("_HairClampWeight"));
    }

    [Fact]
    public void Claws_dragged_over_her_leg_scar_her_body_and_not_her_face()
    {
        using var game = new BodyGame();
        var masks = game.Granny.Hair.PaintableContainer.Paintables;

        game.Player.StandAt(new(0.05f, 0, 2.55f)).LookAt(new Vector3(0.05f, 0.4f, 3));
        game.Player.Holding(
            MouseButton.Right,
            () =>
            {
                game.Player.Wait(0.5f);
                // Thirty small turns drag the claws along her leg, where one big turn would jump
                // over what lies between.
                for (var i = 0; i < 30; i++)
                    game.Player.Turn(-1);
            }
        );

        // A mask without marks is all zeros, so any other byte means scratches: wanted in the
        // first mask, forbidden in the third.
        Assert.True(masks[0].PaintTexture.Bytes.ContainsAnyExcept((byte)0));
        Assert.False(masks[2].PaintTexture.Bytes.ContainsAnyExcept((byte)0));
    }

    /// <summary>
    /// Puts the tool within reach and a block under Perch, then has the cat take the tool, climb up
    /// and aim 0.35 m above her head's position. The caller owns the returned game and has to
    /// dispose it.
    /// </summary>
    private static BodyGame BehindHerWith(Func<Prop> make, out Prop tool)
    {
        var game = new BodyGame(scene =>
        {
            scene.Put(make().Renamed("Tool"), 0, 0, 0.5f);
            CatGame.Block(scene, Perch.WithY(0), new(0.5f, Perch.Y, 0.2f));
        });
        tool = game.Thing("Tool").SceneObject;
        // Her gaze wanders, and with it her head.
        game.Granny.IK.SetGlobalWeight(0);
        game.Player.Interact(tool.SceneObject)
            .StandAt(Perch)
            .LookAt(game.Granny.Head.Position + Vector3.Up * 0.35f)
            .Wait(0.5f);
        return game;
    }

    /// <summary>
    /// Length is stored in the red channel of the second mask, so this gives one value for each
    /// pixel.
    /// </summary>
    private static IEnumerable<float> Lengths(HairGrowRotation hair) =>
        hair.PaintableContainer.Paintables[1].PaintTexture.Pixels.ToArray().Select(pixel => ((Colour)pixel).R);

    private static float Shortest(HairGrowRotation hair) => Lengths(hair).Min();
}
