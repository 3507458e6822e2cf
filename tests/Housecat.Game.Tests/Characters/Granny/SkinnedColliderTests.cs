/*
 * Checks how a skinned mesh is cut into mesh colliders, one set per bone, and how those colliders
 * are refitted as the bones move. Most tests build the small mesh from Ribbon, run the cutter by
 * hand or by letting time pass, and then read the colliders found on each bone. The expected
 * numbers all follow from the ribbon's single quad that spans both bones. The last test uses a
 * full Granny body and probes it with a ray and a fall.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Granny.SkinnedColliders;
using Housecat.Game.Tests.Characters.Anatomy;
using Housecat.Testing;

namespace Housecat.Game.Tests.Characters.Granny;

public sealed class SkinnedColliderTests
{
    /// <summary>
    /// The ribbon has 10 triangles: 4 wholly on the lower bone, 4 wholly on the upper and 2 across
    /// the joint. Unique sharing gives those 2 to the lower bone (6 and 4), otherwise both bones
    /// get them (6 and 6). A limit of 5 splits the lower 6 into runs of 5 and 1, while a convex
    /// lower bone keeps just the first run.
    /// </summary>
    [Theory]
    [InlineData(true, false, 5000, new[] { 6 }, new[] { 4 })]
    [InlineData(false, false, 5000, new[] { 6 }, new[] { 6 })]
    [InlineData(true, false, 5, new[] { 5, 1 }, new[] { 4 })]
    [InlineData(true, true, 5, new[] { 5 }, new[] { 4 })]
    public void Triangles_are_shared_out_by_bone_in_runs(
        bool isUnique,
        bool isConvex,
        int most,
        int[] lower,
        int[] upper
    )
    {
        using var test = new TestRuntime();
        var (cutter, skin) = Ribbon(test);
        (cutter.onlyUniqueTriangles, cutter.convexMeshColliders, cutter.maxColliderTriangles) = (
            isUnique,
            isConvex,
            most
        );

        cutter.MenuGenerate();

        Assert.Equal([lower, upper], skin.Bones.Select(TrianglesOn));
    }

    [Fact]
    public void An_empty_bone_slot_does_not_shift_the_later_bones()
    {
        using var test = new TestRuntime();
        var (cutter, skin) = Ribbon(test);
        // The slot is emptied rather than removed, so the upper bone keeps index 1, the index that
        // the vertex weights refer to.
        skin.Bones[0] = null!;

        cutter.ProcessMesh(cleanOld: true);

        Assert.Single(skin.Bones[1].SceneObject.GetAll<MeshCollider>());
    }

    [Fact]
    public void After_five_seconds_it_keeps_refitting_only_the_pieces_that_change_shape()
    {
        using var test = new TestRuntime();
        var (cutter, skin) = Ribbon(test);
        // The flag is set after the ribbon is spawned but before any frame has run, which is early
        // enough for the delayed build to happen.
        cutter.enableUpdatingOnStart = true;
        test.RunSeconds(4.9f);
        Assert.Empty(cutter.GetAllInChildren<MeshCollider>());

        test.RunSeconds(0.5f);
        var (lower, upper) = (ColliderOn(skin.Bones[0]), ColliderOn(skin.Bones[1]));
        var untouched = upper.Mesh!.Version;
        // The lower piece reaches up to 3 although its own rows end at 2, because it owns the quad
        // whose top corners follow the upper bone.
        Assert.Equal(3, lower.Bounds.Max.Y, 0.01f);

        // Raising the upper bone by one stretches that joining quad, so the lower piece must grow
        // from 3 to 4. The upper piece only moves along with its bone and keeps its shape, so its
        // mesh version must stay the same.
        skin.Bones[1].Position += Vector3.Up;
        test.RunSeconds(0.2f);
        Assert.Equal(4, lower.Bounds.Max.Y, 0.01f);
        Assert.Equal(untouched, upper.Mesh.Version);

        cutter.CleanUpMeshes();
        // The colliders are looked for only after two frames have passed since the clean-up.
        test.RunFrames(2);
        Assert.Empty(cutter.GetAllInChildren<MeshCollider>());
    }

    [Fact]
    public void A_build_that_fails_can_be_tried_again()
    {
        using var test = new TestRuntime();
        var (cutter, skin) = Ribbon(test);
        var materials = skin.SharedMaterials;
        // With no materials the build throws partway. The single run of 6 at the end shows that
        // the failed attempt neither blocks the next one nor leaves pieces behind on the bone.
        skin.SharedMaterials = [];
        Assert.Throws<IndexOutOfRangeException>(cutter.MenuGenerate);

        skin.SharedMaterials = materials;
        cutter.MenuGenerate();

        Assert.Equal([6], TrianglesOn(skin.Bones[0]));
    }

    [Fact]
    public void A_bones_own_settings_win_and_a_clone_refits_its_own_colliders()
    {
        using var test = new TestRuntime();
        var (cutter, skin) = Ribbon(test);
        var (cloth, rubber) = (new PhysicsMaterial(), new PhysicsMaterial { Bounciness = 1 });
        // Cloth is tied to the skin's material and would apply to both bones. The upper bone
        // carries its own properties marked as overriding, so it alone gets rubber.
        cutter.materialAssociationList = [new(skin.SharedMaterial, cloth)];
        skin.Bones[1]
            .SceneObject.Add(new SkinnedColliderProperties { _physicsMaterial = rubber, _overridesOthers = true });
        cutter.MenuGenerate();
        Assert.Equal([cloth, rubber], skin.Bones.Select(bone => ColliderOn(bone).Material));

        var copy = test.Spawn(cutter.SceneObject.Clone());
        var bones = copy.Require<SkinnedMeshRenderer>().Bones;
        // The clone is linked to its own colliders, with the original cutter as the guide, before
        // its bone moves and a refit is asked for. Then the clone's lower piece must reach 4 while
        // the original's mesh still ends at 3, which fails if the two share a mesh that is
        // refitted.
        copy.Require<GrannySkinnedMeshCollider>().FixInstantiated(cutter);
        bones[1].Position += Vector3.Up;
        copy.Require<GrannySkinnedMeshCollider>().ImmediateUpdateColliders(force: false);

        Assert.Equal(4, ColliderOn(bones[0]).Bounds.Max.Y, 0.01f);
        Assert.Equal(3, ColliderOn(skin.Bones[0]).Mesh!.Bounds.Max.Y, 0.01f);
    }

    [Fact]
    public void Grannys_cardigan_becomes_solid_and_falls_with_her()
    {
        using var game = new BodyGame();
        game.RunSeconds(5);

        Assert.True(
            game.Runtime.Physics.Raycast(
                new(0, 0.75f, 2),
                Vector3.Forward,
                out var hit,
                2,
                LayerMask.Of(GameLayers.Character)
            )
        );
        // IsType demands exactly a MeshCollider, so a hit on a simpler body shape would fail. The
        // ray starts at Z 2, so the cardigan's surface must lie 0.7 to 0.82 along it.
        Assert.NotNull(Assert.IsType<MeshCollider>(hit.Collider).Get<ActorBodySensor>());
        Assert.InRange(hit.Point.Z, 2.7f, 2.82f);

        game.Granny.Ragdoll.ForceFall(default, default);
        game.Granny.Ragdoll.HitMultiplier(1, Vector3.Forward, ForceMode.VelocityChange);
        game.RunSeconds(4);
        // Four seconds after the push every ragdoll bone must be almost at rest, which would not
        // hold if the solid pieces kept pushing against the body.
        Assert.All(
            game.Granny.Ragdoll.RagdollMixer.Bones,
            bone => Assert.InRange(bone.Body.Velocity.Length(), 0, 0.1f)
        );
        Assert.InRange(game.Granny.Head.Position.Y, 0, 0.6f);
    }

    private static MeshCollider ColliderOn(Transform bone) => bone.SceneObject.Require<MeshCollider>();

    private static int[] TrianglesOn(Transform bone) =>
        [.. bone.SceneObject.GetAll<MeshCollider>().Select(collider => collider.Mesh!.IndexCount / 3)];

    /// <summary>
    /// Five quads, each a metre high. The three lowest rows of corners go with one bone, the rest with another.
    /// </summary>
    private static (GrannySkinnedMeshCollider, SkinnedMeshRenderer) Ribbon(TestRuntime test)
    {
        // Vertices come in pairs, so integer division gives the row: vertex 7 has X 1 and Y 3.
        var builder = new MeshBuilder();
        for (var i = 0; i < 12; i++)
            builder.AddVertex(new(i % 2, i / 2, 0), Vector3.Back);
        for (var i = 0; i < 10; i += 2)
            builder.AddQuad(i, i + 2, i + 3, i + 1);
        var mesh = builder.ToMesh();
        // Vertices 0 to 5 (rows 0 to 2) go to bone 0 and 6 to 11 (rows 3 to 5) to bone 1. The quad
        // between rows 2 and 3 therefore mixes both bones.
        mesh.SetBoneWeights([.. Enumerable.Range(0, 12).Select(i => BoneWeight.Rigid(i / 6))]);

        var figure = new SceneObject("Ribbon");
        var skin = figure.Add(new SkinnedMeshRenderer { SharedMaterial = new Material(BuiltInShaders.Toon) });
        // The order of the transforms here sets the bone indices used by the weights, so Lower
        // must come first.
        skin.Bind(mesh, new SceneObject("Lower", figure).Transform, new SceneObject("Upper", figure).Transform);
        var cutter = figure.Add<GrannySkinnedMeshCollider>();
        test.Spawn(figure);
        return (cutter, skin);
    }
}
