/*
 * Checks the worn watch, the folding task list, the extra camera, the view fade and the paws'
 * drawing order. Each test builds its widget in code, with blank panels for the parts that the
 * widget expects, then calls it or clicks it and lets time run for the animations. Expected values
 * are read partway as well as at the end where the order of an animation matters. WornWatch
 * supplies the one widget that also needs something from the cat's scene.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Quests.Story;
using Housecat.Game.Unused.Headset;
using Housecat.Game.World.Surfaces;
using Housecat.Testing;

namespace Housecat.Game.Tests.Unused;

public sealed class WidgetTests
{
    [Fact]
    public void The_worn_watch_opens_only_for_a_touch_of_itself_and_swaps_its_screens_in_turn()
    {
        using var game = new CatGame(scene => scene.Spawn(WornWatch(scene)));
        var watch = game.Scene.Require<CatWatch>();
        game.RunSeconds(0.5f);

        // A touch of some other surface must change neither the flag nor the canvas.
        watch.SwitchTaskMenu(game.Scene.FindNamed("Floor")!.Get<SurfaceMarker>()!);
        Assert.False(watch.IsTaskMenuOpen);
        Assert.False(watch._hudCanvas.SceneObject.IsActiveSelf);

        watch.SwitchTaskMenu(watch.Require<SurfaceMarker>());
        // The panel starts from zero, so that its growth to 1 can be seen.
        watch._panelWithStanBy.Transform.LocalScale = Vector3.Zero;
        watch.ChangeParentPanel(ParentPanelType.StandBy, 0.3f);
        // The swap runs in two halves of 0.3 s. After the first the old panel is gone and the new
        // one still has no size; at 0.65 s the new one is full.
        game.RunSeconds(0.3f);
        Assert.Equal(1.2, watch._watchHUD.LocalScale.X, 0.001);
        Assert.Equal((0, 0), Sizes());
        game.RunSeconds(0.35f);
        Assert.Equal((0, 1), Sizes());

        (float, float) Sizes() =>
            (
                MathF.Round(watch._panelWithTasks.Transform.LocalScale.X, 2),
                MathF.Round(watch._panelWithStanBy.Transform.LocalScale.X, 2)
            );
    }

    [Fact]
    public void A_list_of_blocks_folds_down_to_its_first_and_opens_again()
    {
        using var test = new TestRuntime();
        var screen = Canvas.OnScreen("List");
        var list = screen.AddPanel().AsColumn().Fitted();
        var button = screen.AddBox(Colour.White).AsButton();
        list.With(
            new TasksPanel
            {
                taskBlocks = [Block(), Block(), Block()],
                expandButton = button,
                expandImageRT = button.Panel,
            }
        );
        test.Spawn(screen.SceneObject);

        // The list starts open, so the first click folds it to one block of 100 and the second
        // restores all three, 300 in height. The 0.4 s lets the size settle before it is compared.
        foreach (var height in new[] { 100f, 300f })
        {
            button.Click();
            test.RunSeconds(0.4f);
            Assert.Equal(height, list.Size.Y);
        }

        // Calling this also adds the block to the list, so the array has the same order as the
        // column. The content group hangs on the screen, not in the block, and so adds nothing to
        // the list's height.
        TaskBlockPanel Block() =>
            list.AddPanel()
                .SceneObject.Add(
                    new TaskBlockPanel { _contentCanvasGroup = screen.AddPanel().SceneObject.Add<UiGroup>() }
                );
    }

    [Fact]
    public void The_extra_camera_runs_until_the_last_of_its_elements_is_hidden()
    {
        using var test = new TestRuntime();
        var holder = new SceneObject("On top");
        var (first, second) = (holder.Add<OnTopUIElement>(), holder.Add<OnTopUIElement>());
        // The camera starts disabled, so finding it enabled later shows that the switcher turned
        // it on.
        var camera = holder.Add(new Camera { Enabled = false });
        holder.Add(new RenderOnTopCameraSwitcher { OnTopUIElements = [first, second] });
        test.Spawn(holder);

        first.EnableUI();
        second.EnableUI();
        // Hiding one element must leave the camera running while the other is still shown.
        first.DisableUI();
        Assert.True(camera.Enabled);
        second.DisableUI();
        Assert.False(camera.Enabled);
    }

    [Fact]
    public void The_view_fade_clears_and_the_paws_drawing_order_changes_without_touching_shared_materials()
    {
        using var game = new FixtureGame();
        // Both renderers get the same material, so a change made to it directly would show on the
        // other one and in the last assertion.
        var shared = new Material(BuiltInShaders.Toon, Colour.Red);
        var (veil, paw) = (
            game.Spawn(new MeshRenderer { SharedMaterial = shared }),
            game.Spawn(new MeshRenderer { SharedMaterial = shared })
        );
        veil.SceneObject.Add(new ScreenFader { renderer = veil });
        var visuals = paw.SceneObject.Add<HandVisualController>();

        // At 0.9 s the veil is still fully black, and by 1.9 s it has cleared. The paw's order is
        // raised and restored between the two readings.
        game.RunSeconds(0.9f);
        visuals.RenderHandsOverEverything();
        Assert.Equal(
            (Colour.Black, shared.RenderQueue + 1002),
            (veil.SharedMaterial.Colour, paw.SharedMaterial.RenderQueue)
        );
        game.RunSeconds(1);
        visuals.RenderHandsAsDefault();

        Assert.Equal((Colour.Clear, shared.RenderQueue), (veil.SharedMaterial.Colour, paw.SharedMaterial.RenderQueue));
        Assert.Equal(Colour.Red, shared.Colour);
    }

    private static SceneObject WornWatch(Scene scene)
    {
        var face = Canvas.InWorld("Worn watch", 100, 100, 0.1f);
        // The marker goes on the same object as the watch, so the watch can recognise a touch of
        // itself by it.
        face.SceneObject.Add<SurfaceMarker>();
        return face.With(
            new CatWatch
            {
                _watchHUD = Part(),
                _hudCanvas = Part(),
                _screenOn = Part(),
                _screenOff = Part(),
                _iconIdle = Part(),
                _iconRing = Part(),
                _transmissionTextPanel = face.AddPanel(),
                _panelWithTasks = face.AddPanel(),
                _panelWithTransmission = face.AddPanel(),
                _panelWithStanBy = face.AddPanel(),
                _rightPawSurfaceDetector = scene.Require<SurfaceDetector>(includeInactive: true),
            }
        ).SceneObject;

        // Every call makes a new panel, so hiding or scaling one part of the watch leaves the
        // others alone.
        Transform Part() => face.AddPanel().Transform;
    }
}
