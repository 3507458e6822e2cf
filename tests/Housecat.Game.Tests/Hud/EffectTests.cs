/*
 * Checks effects that follow progress or time: the cooking ring, sprite sheets, the sleeping pad
 * and the tutorial screens. Each test builds its effect, sets a state, runs the clock and reads
 * the outcome from transforms, materials or images. Small effects run in the bare TestRuntime,
 * which is made anew and disposed for each test case, while the sleeping pad needs a whole CatGame
 * because it ends in a change of scene.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Props.Televisions;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Surfaces;
using Housecat.Testing;
using Housecat.Toolkit.AnimatedImages;

namespace Housecat.Game.Tests.Hud;

public sealed class EffectTests : IDisposable
{
    private readonly TestRuntime _test = new();

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// Four of the five segments share the progress, so 0.5 fills two of them and 1 fills four,
    /// while the fifth keeps a scale of 0.
    /// </summary>
    [Theory]
    [InlineData(0f, 0)]
    [InlineData(0.5f, 2)]
    [InlineData(1f, 4)]
    public void The_cooking_ring_grows_with_the_progress_but_never_its_last_segment(float progress, int grown)
    {
        var bagel = Bagel();

        bagel.SetStateValue(0, 1, progress, immediate: true);
        // No frames run in this test, so the update that carries the progress over to the bones is
        // called by hand.
        bagel.ForceUpdate();

        Assert.Equal(
            Enumerable.Range(0, 5).Select(i => i < grown ? 1f : 0f),
            bagel._cookBagelBones.Select(bone => bone.LocalScale.X)
        );
    }

    [Fact]
    public void A_burning_ring_darkens_and_pulses_until_it_is_reset()
    {
        var bagel = Bagel();
        bagel.CanUpdate = true;
        bagel.SetStateValue(0, 1, 1, immediate: true);
        _test.RunSeconds(0.25f);
        // The expected scale belongs to this moment of the pulse, a quarter of a second in.
        // Changing the time run above changes the number too.
        Assert.Equal(1.1, bagel.Transform.LocalScale.X, 0.01);
        Assert.Equal(bagel.burnedColorB, bagel._skinnedMeshRenderer.SharedMaterial.Colour);

        bagel.ResetBagel(immediate: true);
        _test.RunSeconds(0.25f);

        // The same quarter of a second passes as before, so a pulse that was still going would
        // show here as a scale other than one.
        Assert.Equal(Vector3.One, bagel.Transform.LocalScale);
    }

    [Fact]
    public void A_sheet_runs_from_its_top_row_down_and_one_loop_ends_on_the_first_frame()
    {
        var flame = new SceneObject("Flame");
        var renderer = flame.Add(new MeshRenderer(Primitives.Quad(), new Material(BuiltInShaders.Sprite)));
        var sheet = flame.Add(new TextureSheetAnimation { _columns = 4, _rows = 2 });
        _test.Spawn(flame);

        sheet.PlayOneLoop();
        _test.RunSeconds(0.55f);
        // Texture offsets count from the bottom. With 4 columns and 2 rows, (0.25, 0) is the
        // second cell of the lower row, which is the sixth frame when the sheet is read from the
        // top: four above, then two.
        Assert.Equal(new(0.25f, 0), renderer.Material.GetTextureOffset(ShaderProperties.BaseMap));
        _test.RunSeconds(0.5f);
        // The loop is over by now and rests on the first frame, at the left of the upper row,
        // hence 0.5 in height. The scale is that of one cell, 1/4 by 1/2.
        Assert.Equal(new(0, 0.5f), renderer.Material.GetTextureOffset(ShaderProperties.BaseMap));
        Assert.Equal(new(0.25f, 0.5f), renderer.Material.GetTextureScale(ShaderProperties.BaseMap));
    }

    [Fact]
    public void The_cat_falls_asleep_only_after_three_unbroken_seconds_on_the_pad()
    {
        using var game = new CatGame(scene =>
        {
            var pad = CatGame.Block(scene, new(5, 0, 5), Vector3.One);
            pad.Add<SurfaceMarker>();
            pad.Add<TouchPanel>();
            pad.Add(
                new FallAsleepPaw { _circleImage = pad.Add<Image>(), _sceneForLoading = SceneType.SecretRoomScene }
            );
        });
        // The scene to wake in is defined with nothing in it, so that the paw has somewhere to
        // load.
        game.Define(SceneType.SecretRoomScene, _ => { });
        var (panel, paw) = (game.Scene.Require<TouchPanel>(), game.Scene.Require<FallAsleepPaw>());

        panel.ChangeStateController(1);
        game.RunSeconds(2);
        // Two of the three seconds needed have passed, so the circle is two thirds full.
        Assert.Equal(2 / 3.0, paw._circleImage.FillAmount, 0.02);
        panel.ChangeStateController(0);
        game.RunSeconds(5);
        // Had the count gone on after the cat left, 2 + 5 seconds would have been more than
        // enough. An empty circle and a living paw show that it was dropped and no scene was
        // loaded.
        Assert.Equal((0, false), (paw._circleImage.FillAmount, paw.IsDestroyed));

        panel.ChangeStateController(1);
        // Three seconds fill the circle again from nothing, and the other 2.2 leave time for the
        // change of scene to finish.
        game.RunSeconds(5.2f);
        Assert.Equal(SceneType.SecretRoomScene, game.Service<SceneLoadingService>().CurrentSceneType);
    }

    [Fact]
    public void Only_the_chosen_tutorial_screen_lights_up_even_if_the_last_had_not_finished()
    {
        // Both screens are given the same material, so they can only end with different powers if
        // each renderer changes a copy of its own.
        var (row, shared) = (new SceneObject("Screens"), new Material(BuiltInShaders.Unlit));
        Renderer[] screens = [Screen(), Screen()];
        var tutorial = row.Add(
            new TutorialVideoController
            {
                _videos = [.. screens.Select(screen => screen.SceneObject.Add<AvifPlayer>())],
            }
        );
        _test.Spawn(row);
        // The switch comes after only half a second, to catch the first screen before it has
        // finished lighting up.
        _test.RunSeconds(0.5f);

        tutorial.SetActiveScreen(1);
        _test.RunSeconds(1.2f);

        // The powers are rounded to one decimal, so a fade need only be very near its end.
        Assert.Equal([0f, 1f], screens.Select(screen => MathF.Round(screen.Material.GetFloat("_EnablingPower"), 1)));
        Assert.Equal([false, true], tutorial._videos.Select(video => video.IsPlaying));

        Renderer Screen() => new SceneObject("Screen", row).Add(new MeshRenderer(Primitives.Quad(), shared));
    }

    /// <summary>
    /// Builds a ring of five segments in the test runtime. Bones, renderer and colours are set
    /// before the spawn, so the component has them from its first frame, and white against black
    /// makes the burned colour easy to tell from the cooked one.
    /// </summary>
    private BagelUI Bagel()
    {
        var ring = new SceneObject("Ring");
        var bagel = ring.Add(
            new BagelUI
            {
                _cookBagelBones = [.. Enumerable.Range(0, 5).Select(_ => new SceneObject("Segment", ring).Transform)],
                _skinnedMeshRenderer = ring.Add(new SkinnedMeshRenderer { SharedMaterial = new(BuiltInShaders.Unlit) }),
                cookedColor = Colour.White,
                burnedColorB = Colour.Black,
            }
        );
        _test.Spawn(ring);
        return bagel;
    }
}
