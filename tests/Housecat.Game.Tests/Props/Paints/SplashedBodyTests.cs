/*
 * Checks paint and water on the granny's body: a dab that stays, a jet that washes it off and wets
 * her, the drying, her jump, and cans that spray her. Both marks live in the same skin textures,
 * paint in the colour channels and wetness in alpha, and two helpers count texels of each kind.
 * Squirt plays the jet without a gun, by raycasts against the moving body, and runs the game
 * itself as it goes.
 */
using Housecat.Content.Props;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Props.Paints;
using Housecat.Game.Props.WaterGuns;
using Housecat.Game.Tests.Characters.Anatomy;

namespace Housecat.Game.Tests.Props;

public sealed class SplashedBodyTests
{
    [Fact]
    public void Paint_stays_on_her_until_a_jet_washes_it_off_and_she_dries()
    {
        using var game = new BodyGame();
        var body = game.Granny.Root.Container.Resolve<SplashedBody>();
        // One unit off the chest, so the ray meets the surface from outside and the dab lands on
        // skin, not at the bone inside her.
        var before = game.Granny.Bone(HumanBone.Chest).Position + Vector3.Back;
        var skin = LayerMask.Of(GameLayers.Character);
        Assert.True(game.Runtime.Physics.Raycast(before, Vector3.Forward, out var chest, 2, skin));
        body.Dab(chest.Point, Vector3.Forward, Colour.Red, 0.05f);
        var stained = Painted(body);
        // Makes sure there is a real stain first; with none, the check after washing would prove
        // nothing. The division drops fractions, so 21 texels allow 4 to remain.
        Assert.True(stained > 20);

        Squirt(game, seconds: 3);
        Assert.InRange(Painted(body), 0, stained / 5);
        Assert.True(Wet(body) > 20);

        game.RunSeconds(30);
        Assert.Equal(0, Wet(body));
    }

    [Fact]
    public void Whoever_is_squirted_jumps()
    {
        using var game = new BodyGame();
        // A tenth of a second is one round of the loop, with one push for each side.
        Squirt(game, seconds: 0.1f);
        Assert.True(game.Granny.Root.Container.Resolve<FeltBlows>().JumpedAt > 0);
    }

    [Theory]
    [InlineData("Spray can")]
    [InlineData("Spray paint")]
    public void A_can_of_paint_sprays_her_as_well(string name)
    {
        using var game = new BodyGame(
            scene =>
            {
                // Both cans are there in both cases, and the name decides which one is picked up.
                scene.Put(Graffiti.Cans()[0], 0, 0, -0.5f);
                scene.Put(CarPaints.SprayPaint(), 0.6f, 0, -0.5f);
            },
            distance: 1.2f
        );
        game.Player.Interact(game.Scene.FindNamed(name)!);
        game.Player.StandAt(new(0, 0, 0.5f)).LookAt(game.Granny.Bone(HumanBone.Hips).Position).Squeeze(1);

        Assert.True(Painted(game.Granny.Root.Container.Resolve<SplashedBody>()) > 20);
    }

    /// <summary>
    /// Adds the three colour channels and ignores alpha, so wet but unpainted skin is left out. A
    /// texel of (40, 40, 40) makes 120 and counts; (30, 30, 30) makes 90 and does not.
    /// </summary>
    private static int Painted(SplashedBody body) =>
        body._skins.Sum(skin => skin.PaintTexture.Pixels.ToArray().Count(texel => texel.R + texel.G + texel.B > 100));

    /// <summary>
    /// Reads alpha alone, so paint colour has no part in it.
    /// </summary>
    private static int Wet(SplashedBody body) =>
        body._skins.Sum(skin => skin.PaintTexture.Pixels.ToArray().Count(texel => texel.A > 100));

    /// <summary>Up and down her front and her back.</summary>
    private static void Squirt(BodyGame game, float seconds)
    {
        // One flow serves the whole squirt, so anything it keeps between pushes carries on from
        // side to side.
        var jet = new WaterFlow();
        for (var passed = 0f; passed < seconds; passed += 0.1f)
        {
            foreach (var way in new[] { Vector3.Forward, Vector3.Back })
            {
                // Read anew for each push, because she moves when she is hit.
                var chest = game.Granny.Bone(HumanBone.Chest).Position;
                // Wanders up to 0.04 sideways and 0.05 up or down, so the water covers an area and
                // not one spot.
                var aim = chest + new Vector3(0.04f * MathF.Sin(passed * 9), 0.05f * MathF.Cos(passed * 2), 0);
                // Starts one unit before the aim point and reaches one unit past it. A miss pushes
                // no water, but the time still runs.
                if (game.Runtime.Physics.Raycast(aim - way, way, out var hit, 2, LayerMask.Of(GameLayers.Character)))
                    jet.Push(hit, way, force: 1);
                // Runs once per side, so a round takes 0.16 game seconds though the counter rises
                // by 0.1: asking for 3 seconds plays nearly 5.
                game.RunSeconds(0.08f);
            }
        }
    }
}
