/*
 * Tests brush, sponge, graffiti can, hair spray and hair-growing gun by what they leave on a
 * surface. Strokes are made by standing at a point, looking at it and sweeping the view, so
 * positions and angles decide where paint lands. Results are read from the paint texture, the
 * progress of the canvas, the task count or the pictures shown on the wall. The steps within a
 * test build on each other, as a loaded brush or a removed lid carries over to the next step.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Injection;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Props.Paints;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints.Painting;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Painting;
using Housecat.Testing.Game;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Tests.Props;

public sealed class PaintToolTests
{
    /// <summary>
    /// X and Z place the easel and the whole point is what the player aims at, so moving it moves
    /// both together.
    /// </summary>
    private static readonly Vector3 Canvas = new(2, 0.35f, 1);

    [Fact]
    public void A_brush_paints_once_dipped_in_an_open_tin_and_the_sponge_takes_it_off()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Paints.Tins(), -2, 0, 1);
            scene.Put(FixtureProps.Easel(), Canvas.X, 0, Canvas.Z);
            scene.Put(PaintTools.PaintBrush(), 0, 0, 1);
            scene.Put(Sponges.PaintSponge(), 0.7f, 0, 0);
        });
        var (brush, canvas) = (game.Scene.Require<PaintBrush>(), game.Scene.Require<SimpleWorldspacePaintable>());
        var player = game.Take(brush.SceneObject);

        // The tin at -1.68 still has its lid on, so the brush stays without colour and two strokes
        // leave the canvas at 0.
        Dip(-1.68f).Before(Canvas, 0.35f).Sweep(-30).Sweep(30);
        Assert.Equal((null, 0), (brush.PaintColorData, canvas.Progress));

        Dip(-2);
        Assert.Equal(Palette.Cobalt, brush.PaintColorData?.paintColor);
        // The brush must also look loaded: its material has to show the dip, not just its colour
        // data.
        Assert.Equal(1, brush.GetInChildren<SkinnedMeshRenderer>()!.SharedMaterial.GetFloat("_BucketClip"));
        player.Before(Canvas, 0.3f).Sweep(-30).Sweep(30);
        // Kept as the measure for the sponge: if 0.08 was painted, at most 0.02 may be left after
        // wiping.
        var painted = canvas.Progress;
        Assert.InRange(painted, 0.02f, 0.2f);
        // The texture holds Colour32 pixels, so the palette colour is converted before the search.
        Assert.Contains((Colour32)Palette.Cobalt, canvas.PaintTexture.Pixels.ToArray());

        // Walks off before dropping, to free the paw for the sponge and keep the brush away from
        // the easel.
        player.StandAt(new(0, 0, -1)).Wait(0.2f).Drop();
        // Stands closer and sweeps wider than the brush did, then moves the view by 8 for a second
        // row, so the wiping covers the painted strip.
        game.Take(game.Thing("Sponge")).Before(Canvas, 0.25f).Sweep(10).Sweep(-55).Sweep(0, -8).Sweep(55);
        Assert.InRange(canvas.Progress, 0, painted / 4);

        player.StandAt(new(0, 0, -2)).Wait(0.2f).Drop();
        // With the lid carried away, the same dip at -1.68 that gave nothing before now gives
        // lemon.
        game.Take(game.Thing("Paint lid")).StandAt(new(0, 0, -3)).Wait(0.2f).Drop();
        game.Take(brush.SceneObject);
        Dip(-1.68f);
        Assert.Equal(Palette.Lemon, brush.PaintColorData?.paintColor);

        // Stands and aims 0.1 to the side of x, then sweeps the view vertically to bring the brush
        // into the tin. It uses the player directly, so whatever is held at that moment gets
        // dipped.
        TestPlayer Dip(float x) =>
            player.StandAt(new(x - 0.1f, 0, 0.68f)).LookAt(new Vector3(x - 0.1f, 0.35f, 1)).Sweep(0, -25).Wait(0.4f);
    }

    [Fact]
    public void A_painted_pig_counts_once_however_long_the_brush_goes_on()
    {
        // Asks for three pigs while the scene has one, so counting the same pig again would show
        // as 2 or 3 and not be hidden by a finished task.
        var task = new TaskPaintableProgressOrBreak { _executeTags = [typeof(PlasterPigTag)], SubTaskCount = 3 };
        using var game = PaintGames.With(
            task,
            scene =>
            {
                scene.Put(Paints.Tins(), -2, 0, 1);
                scene.Put(Ornaments.PlasterPig().Tagged<PlasterPigTag>(), 2, 0, 1);
                scene.Put(PaintTools.PaintBrush(), 0, 0, 1);
            }
        );
        var pig = game.Scene.Require<PlasterPigTag>();
        // The same movements as a dip at x = -2 in the brush test, which loads the brush from the
        // open tin.
        var player = game.Take(game.Scene.Require<PaintBrush>().SceneObject)
            .StandAt(new(-2.1f, 0, 0.68f))
            .LookAt(new Vector3(-2.1f, 0.35f, 1))
            .Sweep(0, -25)
            .Wait(0.4f)
            .StandAt(new(2, 0, 0.5f));

        // Aims afresh before each pair of strokes, since the sweeps move the view, and goes on
        // well after the pig has counted.
        for (var stroke = 0; stroke < 8; stroke++)
            player.LookAt(pig).Sweep(-15, 4).Sweep(15, 4);

        Assert.Equal(1, task.SubTaskCompletedCount);
    }

    [Fact]
    public void Spraying_brings_out_a_picture_that_is_restored_after_a_load_and_gives_way_to_the_next()
    {
        // The id must equal that of the graffiti corner below, as it ties the saved state to that
        // wall.
        var point = new ScenePointGraffiti { objID = 7 };
        var task = new TaskGraffiti { SubTaskCount = 1 };
        using var game = new CatGame(
            scene => scene.Put(FixtureProps.GraffitiCorner(id: 7), 0, 0, 2),
            quests: () =>
            {
                // Built by hand because the award must sit on the same object as the task and
                // refer to a point under the scene points' parent.
                var quests = QuestContainer.Create(SceneType.GrannyHouseScene, isStory: false);
                var holder = new SceneObject("Task", quests.SideTasksParent);
                holder.Add(task);
                holder.Add(
                    new AwardChangeScenePointStateGraffiti
                    {
                        _scenePoint = new SceneObject("Point", quests.ScenePointsParent).Add(point),
                    }
                );
                return [quests];
            }
        );

        Spray(0.15f);
        Assert.False(task.IsCompleted);
        // The can is still in hand and aimed, so a longer squeeze is enough to finish what 0.15
        // seconds could not.
        game.Player.Squeeze(1.5f);
        Assert.True(task.IsCompleted);
        Assert.Equal([0], Shown());

        game.Reload();
        game.Player.Ready().Wait(0.3f);
        Assert.Equal([0], Shown());

        // As in a save from before the sprayed picture was kept.
        point.StateIndex = 2;
        // The wall takes its picture from the point's state on loading, so state 2 brings up
        // picture 2, and spraying must then put picture 0 in its place.
        game.Reload();
        game.Player.Ready().Wait(0.3f);
        Assert.Equal([2], Shown());
        Spray(2);
        Assert.Equal([0], Shown());

        // Finds the can by climbing from the wall's first particle system to its owner, so the can
        // taken belongs to this wall.
        void Spray(float seconds) =>
            game.Take(
                    game.Scene.Require<PaintGraffitiWall>().ParticleSystems[0].GetInParent<PaintGraffiti>()!.SceneObject
                )
                .Before(new(0, 0.4f, 1.93f), 0.9f)
                .Squeeze(seconds)
                .Wait(0.6f);

        // Gives the indices of the renderers that are active and enabled. It is evaluated when
        // compared, so it reads the wall as it is at that moment.
        IEnumerable<int> Shown() =>
            game
                .Scene.Require<PaintGraffitiWall>()
                .Renderers.Index()
                .Where(picture => picture.Item.IsActiveAndEnabled)
                .Select(picture => picture.Index);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_spray_and_the_gun_mark_the_hair_of_the_character_that_they_hit(bool withGun)
    {
        using var game = new PropGame(scene =>
        {
            PropGame.Put(scene, withGun ? WaterGuns.HairGrowingGun() : Sprayers.HairSpray(), new(0, 0, 0.5f));
            // The gun gets a mug of water as well, and the half second before the pick-up lets the
            // two settle.
            if (withGun)
                PropGame.Put(scene, FixtureProps.MugOfWater(), new(0, 0.2f, 0.5f));
            var wig = Prop.Named("Wig")
                .Looks(new Model().Solid(Shapes.Box(0.6f, 0.6f, 0.1f), Palette.Silver).Unwrapped())
                .OnLayer(GameLayers.Character);
            // Gives a plain box the parts of a character, on the character layer, so that a hit is
            // handled as one on somebody's hair.
            wig.Tagged<InjectionScope>()
                .Tagged<ActorAI>()
                .Tagged<ActorInitializer>()
                .Tagged<CharacterPaintableContainer>();
            PropGame.Put(
                scene,
                wig.With(
                    new WorldspacePaintable
                    {
                        Category = PaintableCategory.Hair,
                        _defaultColor = Colour.Black,
                        _resolution = 64,
                    }
                ),
                new(0, 0.1f, 1.3f)
            );
        });
        var hair = game.Find<WorldspacePaintable>();
        game.Player.Wait(0.5f).Interact(new Vector3(0, 0.04f, withGun ? 0.4f : 0.5f)).Wait(0.6f);
        game.Player.LookAt(hair).Wait(0.5f);
        // ToArray makes a copy; comparing the live pixels with themselves would find no change. A
        // single changed texel is enough to pass.
        var before = hair.PaintTexture.Pixels.ToArray();

        game.Player.Squeeze(0.3f).Wait(0.2f);

        Assert.False(hair.PaintTexture.Pixels.SequenceEqual(before));
    }
}
