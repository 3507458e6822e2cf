using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Granny.SkinnedColliders;

/// <summary>
/// Cuts the skinned meshes under it into mesh colliders, one or more to a bone, that follow the pose.
/// </summary>
public sealed partial class GrannySkinnedMeshCollider : Behaviour
{
    /// <summary>Seconds, which keep the work clear of the scene's own start.</summary>
    private const float StartDelay = 5;

    internal bool generateOnStart = true;

    /// <summary>Keeps refreshing the colliders, rather than fitting them once.</summary>
    internal bool enableUpdatingOnStart;

    /// <summary>Builds in one go, rather than in slices.</summary>
    internal bool immediateStartupCollision;
    internal bool useThreadedColMeshBaking = true;

    /// <summary>A triangle goes only to the first bone that claims it.</summary>
    internal bool onlyUniqueTriangles = true;
    internal bool convexMeshColliders;
    internal bool splitCollisionMeshesByMaterial;

    /// <summary>Transforms the vertices of a mesh without bones too.</summary>
    internal bool zeroBoneMeshAlternateTransform;

    /// <summary>A clean-up also removes the mesh colliders below it that it did not make.</summary>
    internal bool clearAllMeshColliders;
    internal PhysicsMaterial? physicsMaterial;
    internal PhysicsMaterialAssociation[] materialAssociationList = [];
    internal int maxColliderTriangles = 5000;

    /// <summary>A vertex only joins its bone with a weight above this.</summary>
    internal float boneWeightThreshold;

    /// <summary>Milliseconds in a slice: of baking poses, and of building or applying colliders.</summary>
    internal double idleCpuBudget = 0.2;
    internal double activeCpuBudget = 1;

    /// <summary>Metres of change in a piece's shape that call for a refresh.</summary>
    internal float meshUpdateThreshold = 0.02f;

    /// <summary>A child of it that is named like a bone takes that bone's colliders.</summary>
    internal Transform? ragdollDomain;
    internal SkinnedMeshRenderer[] excludedSkins = [];
    internal Transform[] excludedBones = [];
    internal Material[] excludedMaterials = [];

    private Skinfo[] skinfos = [];
    private BoneMeshColl[] _pieces = [];

    public bool Processed { get; private set; }
    public bool Processing { get; private set; }
    public bool NoMeshData => skinfos.Length == 0;

    public void MenuGenerate()
    {
        ProcessMesh(cleanOld: true);
        ImmediateUpdateColliders(force: true);
    }

    public void CleanUpMeshes()
    {
        StopAsyncUpdating();
        foreach (var skin in skinfos)
            skin.Destroy();
        (skinfos, _pieces) = ([], []);
        if (clearAllMeshColliders)
            CleanUpAllMeshColliders();
    }

    public void CleanUpAllMeshColliders()
    {
        foreach (var collider in GetAllInChildren<MeshCollider>())
            collider.Destroy();
    }

    /// <summary>Lets the clone of a built figure take over the colliders that were cloned with it.</summary>
    [Uncalled]
    public void FixInstantiated(GrannySkinnedMeshCollider source)
    {
        if (!source.Processed || source.Processing)
        {
            Log.Error("SkinnedColliders FixInstantiated: Source mesh not processed.");
            return;
        }

        skinfos = Array.ConvertAll(source.skinfos, CopyOf);
        ListPieces();
        (Processed, Processing) = (true, false);

        Skinfo CopyOf(Skinfo original)
        {
            var skin = new Skinfo(this, TwinOf(original.SkinnedMesh));
            foreach (var bone in original.Bones)
            {
                var slot = Array.IndexOf(original.SkinnedMesh.Bones, bone.Transform);
                skin.Bones.Add(new BoneInfo(slot < 0 ? skin.SkinnedMesh.Transform : skin.SkinnedMesh.Bones[slot]));
                skin.Bones[^1]
                    .BoneMeshes.AddRange(bone.BoneMeshes.Select(piece => piece.CopyFor(TwinOf(piece.MeshCol!))));
            }
            return skin;
        }

        T TwinOf<T>(T part)
            where T : Component =>
            GetAllInChildren<T>(includeInactive: true)[
                Array.IndexOf(source.GetAllInChildren<T>(includeInactive: true), part)
            ];
    }

    protected override void OnStart() => StartRoutine(StartUp());

    private IEnumerator<Wait> StartUp()
    {
        yield return Wait.RealSeconds(StartDelay);
        if (generateOnStart && !immediateStartupCollision)
        {
            yield return Wait.For(ProcessMeshAsync(cleanOld: true));
            if (Processed)
                StartAsyncUpdating(enableUpdatingOnStart);
            yield break;
        }

        if (generateOnStart)
            MenuGenerate();
        if (enableUpdatingOnStart && !NoMeshData)
            StartAsyncUpdating(continuous: true);
    }

    private void ListPieces() =>
        _pieces = [.. skinfos.SelectMany(skin => skin.Bones).SelectMany(bone => bone.BoneMeshes)];
}
