/*
 * Turns the skinned meshes below this object into mesh colliders, either in one go or spread over
 * time as a routine. Both ways run ProcessInternal, which guards against overlapping runs and
 * paces the steps that Build yields. Build gathers the skins, processes their weights, assigns
 * triangles to bones, and only then adds a collider for each piece. Processed becomes true only
 * when all of that has finished.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;

namespace Housecat.Game.Characters.Granny.SkinnedColliders;

// Cutting the skins up, and giving each piece its collider.
public sealed partial class GrannySkinnedMeshCollider
{
    /// <summary>Real seconds between two slices.</summary>
    private const float AwaitDelay = 0.01f;

    public void ProcessMesh(bool cleanOld)
    {
        using var steps = ProcessInternal(cleanOld, isAsync: false);
        // Without isAsync nothing is ever yielded, so the first MoveNext already does all the
        // work.
        while (steps.MoveNext()) { }
    }

    public Routine ProcessMeshAsync(bool cleanOld) => StartRoutine(ProcessInternal(cleanOld, isAsync: true));

    private IEnumerator<Wait> ProcessInternal(bool cleanOld, bool isAsync)
    {
        // Stands before the try, so that a refused call can't clear the flag of the run in
        // progress.
        if (Processing)
        {
            Log.Error($"SkinnedColliders: {SceneObject.Name} is already being processed.");
            yield break;
        }

        (Processed, Processing) = (false, true);
        try
        {
            if (cleanOld)
                CleanUpMeshes();
            var budget = new TimeBudget(Runtime.Options.IsRealTime);
            foreach (var job in Build(isAsync))
            {
                // A wait is passed on as it is. A null becomes a pause only in an async run that
                // has used up activeCpuBudget; otherwise the loop carries on and the spent time
                // keeps adding up. The budget restarts only after a real wait.
                if (job is { } wait)
                    yield return wait;
                else if (isAsync && budget.Spent > activeCpuBudget)
                    yield return Wait.RealSeconds(AwaitDelay);
                else
                    continue;
                budget.Restart();
            }
            Processed = true;
        }
        finally
        {
            // Also reached when Build throws: Processed then stays false, and a new run can start.
            Processing = false;
        }
    }

    /// <summary>Yields what it has to wait for, and null where it may be paused.</summary>
    private IEnumerable<Wait?> Build(bool isAsync)
    {
        skinfos =
        [
            .. GetAllInChildren<SkinnedMeshRenderer>().Except(excludedSkins).Select(skin => new Skinfo(this, skin)),
        ];
        if (NoMeshData)
            Log.Info($"No skinned meshes were found under object: {SceneObject.Name}");

        foreach (var _ in skinfos.SelectMany(skin => skin.ProcessWeights()))
            yield return null;

        foreach (var skin in skinfos)
        {
            foreach (var assign in AssignmentsOf(skin))
            {
                // Each job is awaited before the next is scheduled, so two assignments never work
                // on the same skin at once.
                if (isAsync)
                    yield return Wait.For(Jobs.Schedule(assign));
                else
                    assign();
            }
            skin.DropBareBones();
        }

        foreach (var skin in skinfos)
        foreach (var bone in skin.Bones)
        {
            foreach (var piece in bone.BoneMeshes)
                piece.Init(AddCollider(skin, bone, piece.MaterialIndex), skin.SkinnedMesh.Mesh!);
            yield return null;
        }
        ListPieces();
    }

    private IEnumerable<Action> AssignmentsOf(Skinfo skin)
    {
        var mesh = skin.SkinnedMesh.Mesh!;
        // Unsplit, a skin is one part with index 0 that takes all its indices. Its first material
        // then decides alone whether the skin is excluded and which physics material is looked up.
        foreach (var part in Enumerable.Range(0, splitCollisionMeshesByMaterial ? mesh.SubMeshes.Length : 1))
        {
            if (excludedMaterials.Contains(skin.SkinnedMesh.SharedMaterials[part]))
                continue;
            var indices = splitCollisionMeshesByMaterial ? mesh.GetIndices(part) : mesh.GetIndices();
            yield return () => skin.AssignTriangles(indices, part);
        }
    }

    private MeshCollider AddCollider(Skinfo skin, BoneInfo bone, int materialIndex)
    {
        // A ragdoll limb with the bone's name gets the collider; failing that, the bone itself
        // does.
        var limb = ragdollDomain?.SceneObject.FindNamed(bone.Transform.SceneObject.Name);
        var collider = (limb ?? bone.Transform.SceneObject).Add(
            new MeshCollider
            {
                IsConvex = (bone.Properties ?? skin.Properties)?._isConvex ?? convexMeshColliders,
                Material = PhysicsMaterialOf(skin, bone, materialIndex),
            }
        );

        // A ragdoll's parts overlap, and would burst apart if they met.
        foreach (var other in limb is null ? [] : ragdollDomain!.SceneObject.GetAllInChildren<Collider>())
        {
            // The search also finds the collider just added.
            if (other != collider)
                Physics.IgnoreCollision(collider, other);
        }
        return collider;
    }

    private PhysicsMaterial? PhysicsMaterialOf(Skinfo skin, BoneInfo bone, int materialIndex)
    {
        var look = skin.SkinnedMesh.SharedMaterials[materialIndex];
        // An overriding bone wins, then an overriding skin. Otherwise the material association
        // comes first, then the bone's own choice, then the skin's. An override without a physics
        // material skips the rest and ends at the default below.
        var chosen = (bone.Properties, skin.Properties) switch
        {
            ({ _overridesOthers: true } own, _) => own._physicsMaterial,
            (_, { _overridesOthers: true } whole) => whole._physicsMaterial,
            var (own, whole) => Array.Find(materialAssociationList, pair => pair.Material == look)?.PhysicsMaterial
                ?? own?._physicsMaterial
                ?? whole?._physicsMaterial,
        };
        return chosen ?? physicsMaterial;
    }
}
