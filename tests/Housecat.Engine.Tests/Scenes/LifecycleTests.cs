/*
 * Tests the order in which the engine wakes, enables, starts, disables and destroys components,
 * and what loading, reparenting and cloning do to objects. Objects made by Probed carry a Probe
 * that writes into the shared _diary, so the list gives one order across objects. Some effects
 * come inside the call and others only in the next frame; the tests check _diary or the object's
 * state before and after RunFrames to tell them apart.
 */
using System.Runtime.CompilerServices;
using Housecat.Engine.Scenes;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Scenes;

public sealed class LifecycleTests : IDisposable
{
    private readonly TestRuntime _test = new();
    private readonly List<string> _diary = [];

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_load_destroys_the_old_scene_then_builds_wakes_announces_and_starts_the_new()
    {
        _test.Spawn(Probed("old"));
        // Kept objects outlive a load, so no "kept disable" or "kept destroy" may turn up in the
        // diary.
        var kept = _test.Runtime.Scenes.Keep(Probed("kept"));
        _test.RunFrames();
        _test.Runtime.Scenes.OnSceneLoaded += _ => _diary.Add("announced");
        _test.Runtime.Scenes.Register(
            "Hall",
            scene =>
            {
                scene.Spawn(Probed("a"));
                scene.Spawn(Probed("b"));
                _diary.Add("built");
            }
        );
        // Drops the notes from spawning "old" and "kept", so that only the load is compared.
        _diary.Clear();

        // Load only asks for the change; the next frame carries it out.
        var load = _test.Runtime.Scenes.Load("Hall");
        Assert.False(load.IsDone);
        _test.RunFrames();

        // Each stage is finished for both objects before the next begins, so "a" can find "b"
        // injected when it wakes. The builder runs to its end before the first injection.
        Assert.Equal(
            "old disable, old destroy, built, a inject, b inject, a wake, b wake, a enable, b enable, announced, a start, b start",
            string.Join(", ", _diary)
        );
        Assert.True(load.IsDone);
        Assert.True(kept.IsActiveInHierarchy);
    }

    [Fact]
    public void Whoever_remembers_one_thing_of_a_scene_that_is_gone_does_not_keep_the_others_in_memory()
    {
        var (remembered, neighbour) = FurnishRoom();
        _test.Runtime.Scenes.Register("Hall", _ => { });
        _test.Runtime.Scenes.Load("Hall");
        _test.RunFrames();

        // The table is still held here, and it shared a parent with the chair. The chair can be
        // collected only if destruction cut the links between them.
        GC.Collect();
        Assert.False(neighbour.IsAlive);
        // Also keeps the table referenced until after the collection, without which the test would
        // prove nothing.
        Assert.True(remembered.IsDestroyed);
    }

    [Fact]
    public void Activating_wakes_inside_the_call_even_a_disabled_component()
    {
        var lamp = Probed("lamp");
        lamp.SetActive(false);
        lamp.Require<Probe>().Enabled = false;
        _test.Spawn(lamp);
        // Spawning an inactive object injects its components but does not wake them.
        Assert.Equal(["lamp inject"], _diary);

        lamp.SetActive(true);
        _test.RunFrames();
        // Waking depends on the object alone. Enable and start are missing even after a frame,
        // because the component itself is off.
        Assert.Equal(["lamp inject", "lamp wake"], _diary);

        lamp.Require<Probe>().Enabled = true;
        Assert.Equal("lamp enable", _diary[^1]);
    }

    [Fact]
    public void Moving_under_an_inactive_parent_disables_and_leaving_it_makes_a_root_of_the_scene()
    {
        var drawer = _test.Spawn(new SceneObject("drawer"));
        var spoon = _test.Spawn(Probed("spoon"));
        drawer.SetActive(false);

        // The spoon stays enabled itself but becomes inactive through its parent, so a plain Find
        // passes it over.
        spoon.Transform.SetParent(drawer.Transform);
        Assert.Equal("spoon disable", _diary[^1]);
        Assert.Null(_test.Scene.Find<Probe>());
        Assert.NotNull(_test.Scene.Find<Probe>(includeInactive: true));

        spoon.Transform.SetParent(null);
        Assert.Equal("spoon enable", _diary[^1]);
        // The spoon comes back as the last root, behind the drawer.
        Assert.Equal([drawer, spoon], _test.Scene.Roots);
    }

    [Fact]
    public void Destruction_waits_for_the_end_of_the_frame_and_takes_the_children()
    {
        var table = _test.Spawn(new SceneObject("table"));
        var plate = Probed("plate");
        plate.Transform.SetParent(table.Transform);

        // Only marks the table. Its child still lives until the frame has run.
        table.Destroy();
        Assert.False(plate.IsDestroyed);
        _test.RunFrames();

        Assert.True(plate.IsDestroyed);
        Assert.Equal(["plate disable", "plate destroy"], _diary[^2..]);
        Assert.Empty(_test.Scene.Roots);
    }

    [Fact]
    public void A_clone_points_at_its_own_parts_and_shares_what_lies_outside()
    {
        var outside = new SceneObject("outside");
        var original = new SceneObject("original");
        var handle = new SceneObject("handle", original);
        // One link points inside the cloned tree and one outside it, to tell the two treatments
        // apart.
        original.Add(new Linked { _parts = [handle.Transform, outside.Transform], Size = 3f });

        var copy = original.Clone();

        Assert.Equal([copy.FindNamed("handle")!.Transform, outside.Transform], copy.Require<Linked>()._parts);
        // The original's array must be untouched, so the clone may not share it.
        Assert.Equal(handle.Transform, original.Require<Linked>()._parts[0]);
        // Send finds Grow by its name and reports that it was received. The copied size of 3
        // becomes 6.
        Assert.True(copy.Send("Grow", 2f));
        Assert.Equal(6f, copy.Require<Linked>().Size);
    }

    /// <summary>Apart, so that no local of the test keeps the neighbour.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private (SceneObject Remembered, WeakReference Neighbour) FurnishRoom()
    {
        var room = _test.Spawn(new SceneObject("room"));
        return (new SceneObject("table", room), new WeakReference(new SceneObject("chair", room)));
    }

    private SceneObject Probed(string name) => new SceneObject(name).Add(new Probe { Diary = _diary }).SceneObject;

    private sealed class Linked : Component
    {
        internal Transform[] _parts = [];

        public float Size { get; set; }

        public void Grow(float factor) => Size *= factor;
    }
}
