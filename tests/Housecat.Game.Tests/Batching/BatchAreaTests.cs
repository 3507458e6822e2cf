/*
 * Tests how props join and leave merged meshes. The fixture builds a place with two batch areas, a
 * sink that keeps props unmerged, a toy that is batched by its transform and a bun that is batched
 * by its cooking state. The tests move, switch off or cook a prop, let frames run so that the
 * areas notice, and then read its group and whether it is merged. Group membership and merging are
 * separate: a prop gets a group soon after it arrives, but is merged only after a time at rest.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Batching;
using Housecat.Game.Batching.Groups;
using Housecat.Game.Unused.Spare;
using Housecat.Game.World.Presence;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Game.Tests.Batching;

public sealed class BatchAreaTests : IDisposable
{
    private static readonly Vector3 NextDoor = new(10, 0, 0);

    private readonly FixtureGame _game;
    private readonly TransformBasedBatchElement _toy;

    public BatchAreaTests()
    {
        _game = new FixtureGame(scene =>
        {
            var place = new SceneObject("Place");
            BatchedProps.AddArea(place, Vector3.Zero, new Vector3(10));
            BatchedProps.AddArea(place, NextDoor, new Vector3(10));

            var sink = new SceneObject("Sink", place);
            sink.Transform.Position = Vector3.UnitY * 3;
            // The sink lies inside the first area, so the toy must lose its group there although
            // an area still surrounds it.
            sink.Add(new DeBatchArea { _distanceCheckArea = sink.Add<DistanceCheckArea>() });

            Thing("Toy", place)
                .Add(new TransformBasedBatchElement { GroupMaterial = BatchGroupMaterial.InteractiveMatte });
            Thing("Bun", place).Add(new CookBasedBatchElement { GroupMaterial = BatchGroupMaterial.Food });
            scene.Spawn(place);
        });
        // Looked up in the running scene, because the toy is created inside the callback that
        // builds it.
        _toy = _game.Scene.Find<TransformBasedBatchElement>()!;
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_prop_is_merged_ten_seconds_after_joining_and_two_after_moving()
    {
        Assert.Equal(10, SecondsUntilMerged(), tolerance: 0.1f);

        // One nudge of 0.0001 is tolerated but two are not, so movement adds up against a
        // remembered position; a comparison with the previous frame would never notice a slow
        // drift.
        Nudge(1e-4f);
        Assert.True(_toy.IsMerged);
        Nudge(1e-4f);
        Assert.False(_toy.IsMerged);
        Assert.Equal(2, SecondsUntilMerged(), tolerance: 0.05f);

        _toy.SetBatchingState(false);
        // Three seconds exceed the two-second delay, so only the switch can be keeping the toy
        // out. Once it is back on, the toy merges at once without another wait.
        _game.RunSeconds(3);
        Assert.False(_toy.IsMerged);
        _toy.SetBatchingState(true);
        _game.RunFrames();
        Assert.True(_toy.IsMerged);
    }

    [Fact]
    public void A_prop_follows_its_place_from_group_to_group()
    {
        SecondsUntilMerged();
        var first = _toy.ParentGroup;

        Assert.NotNull(GroupAt(NextDoor));
        Assert.NotSame(first, _toy.ParentGroup);
        // Five times as far out lies beyond both areas, so the toy has no group until it returns
        // to the first place.
        Assert.Null(GroupAt(NextDoor * 5));
        Assert.Same(first, GroupAt(Vector3.Zero));
        Assert.Null(GroupAt(Vector3.UnitY * 3));
        Assert.Same(first, GroupAt(Vector3.Zero));

        _toy.SceneObject.SetActive(false);
        // An inactive toy has no group even inside an area, and it gets one again when it is
        // switched back on.
        Assert.Null(GroupAt(NextDoor));
        _toy.SceneObject.SetActive(true);
        Assert.NotNull(GroupAt(NextDoor));
    }

    [Fact]
    public void Food_leaves_the_mesh_while_it_cooks_and_returns_with_its_progress()
    {
        var bun = _game.Scene.Find<CookBasedBatchElement>()!;
        _game.RunUntil(() => bun.IsMerged, withinSeconds: 11);
        var larder = Assert.IsType<CookBasedBatchGroup>(bun.ParentGroup);

        bun.UpdateCookStatus(0.25f, 0.75f);
        _game.RunFrames();
        Assert.False(bun.IsMerged);
        _game.RunUntil(() => bun.IsMerged, withinSeconds: 2.1f);

        // Cooking progress is written to the second UV channel of the merged mesh, the same pair
        // on each vertex, while the first channel keeps the bun's own coordinates.
        Assert.All(larder.BatchedMesh!.GetUvs(channel: 1), step => Assert.Equal(new Vector2(0.25f, 0.75f), step));
        Assert.Equal(bun.Mesh!.GetUvs(), larder.BatchedMesh.GetUvs());
        // A cooking group accepts only elements that carry cooking state, so the toy is refused
        // with an exception.
        var refusal = Assert.Throws<InvalidOperationException>(() => larder.AddElementToGroup(_toy));
        Assert.Equal("Invalid batch behaviour type trying to pass in CookBasedBatchGroup", refusal.Message);
    }

    private static SceneObject Thing(string name, SceneObject parent)
    {
        var thing = new SceneObject(name, parent) { Layer = GameLayers.Dynamic };
        thing.Add(new MeshRenderer(Primitives.Box(Vector3.One), Materials.Matte));
        thing.Add<DistanceCheckAgent>();
        return thing;
    }

    private float SecondsUntilMerged() => _game.RunUntil(() => _toy.IsMerged, withinSeconds: 11);

    private void Nudge(float metres)
    {
        _toy.Transform.Position += Vector3.UnitX * metres;
        _game.RunFrames();
    }

    /// <summary>
    /// Moves the toy and runs five frames before reading, as the group changes only when the areas
    /// are checked again.
    /// </summary>
    private IBatchGroup? GroupAt(Vector3 place)
    {
        _toy.Transform.Position = place;
        _game.RunFrames(5);
        return _toy.ParentGroup;
    }
}
