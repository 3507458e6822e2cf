/*
 * Runs the life of a strand. Prepare clears what the tube last held, Extrude starts the growth,
 * and OnFrame then moves the tube along moveDir and adds a body whenever it has gone far enough.
 * When AddChain ends the strand, DelayedDisableKinematic lets it drift on, frees the bodies and
 * raises OnCreated; once they lie still, OnFrame calls BecomeFood. UnChainTube can cut this short
 * at any stage.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Props.Blenders;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Trash;

namespace Housecat.Game.Props.Mincers;

/// <summary>A strand of mince: a chain of pooled bodies that grows at a nozzle, drops, and becomes one food.</summary>
[ExecutionOrder(Mouth.Order + 1)]
public sealed partial class ExtrudedTube : Behaviour
{
    private const float LeastSpacing = 0.01f;
    private const float DriftTime = 2f / 3f;
    /// <summary>
    /// Compared with squared speeds, so a body counts as still below about 0.17, both in moving and
    /// in turning.
    /// </summary>
    private const float StillSpeedSquared = 0.03f;

    /// <summary>Metres between bodies.</summary>
    internal float createDistance = 0.04f;

    /// <summary>It comes out faster by this much for each food in the blades.</summary>
    internal float multipleSurfacessSpeedCorrection = 0.8f;

    // A new joint takes hold gradually.
    internal float maxScale = 1f;
    /// <summary>
    /// Per second at full press: from 0 to a maxScale of 1 in one second, or in two at half press.
    /// </summary>
    internal float massScaleIncreaseSpeed = 1f;

    /// <summary>The newest first.</summary>
    private readonly List<Chain> chains = [];
    private Extruder extruder;
    private ExtruderShapeData shapeData;
    private BlenderProductsPool blenderProductsPool;
    private TrashFxPool? trashFxPool;
    private CookSmokeFxPool smokeFxPool;
    private Routine? _ending;
    private Vector3 moveDir;
    /// <summary>
    /// Where the tube stood when the newest body was added; Grow measures the spacing from here.
    /// </summary>
    private Vector3 lastCreatePos;

    /// <summary>Once, when it has come clear of the nozzle.</summary>
    public event Action<ExtrudedTube>? OnCreated;

    public bool IsFed { get; private set; }

    /// <summary>Still growing.</summary>
    public bool IsExtrude { get; private set; }

    /// <summary>From the moment it has first come to rest.</summary>
    public Food? CenterFood { get; private set; }
    /// <summary>
    /// Extruder.Reclaim searches this to find which strand holds a body.
    /// </summary>
    public List<BlenderProductTag> UsedBlenderProductTags { get; } = [];

    /// <summary>Every food that has gone into it.</summary>
    public List<BlendSurface> SurfacesInTube { get; } = [];

    public void Prepare(
        Extruder extruder,
        ExtruderShapeData shapeData,
        BlenderProductsPool blenderProductsPool,
        TrashFxPool? trashFxPool,
        CookSmokeFxPool smokeFxPool
    )
    {
        // Must come before the fields are replaced, since the old bodies and effects go back to
        // the pools they came from.
        Dismantle();
        (this.extruder, this.shapeData, this.blenderProductsPool, this.trashFxPool, this.smokeFxPool) = (
            extruder,
            shapeData,
            blenderProductsPool,
            trashFxPool,
            smokeFxPool
        );
        // Read once, so the strand keeps its course even if the nozzle turns later.
        moveDir = extruder.Transform.Forward;
    }

    /// <summary>
    /// Stopping clears IsFed alone. IsExtrude stays set until AddChain finds the strand complete,
    /// so a short one can still grow its tail.
    /// </summary>
    public void Extrude(bool isActive) => (IsFed, IsExtrude) = (isActive, IsExtrude || isActive);

    public void UnChainTube()
    {
        Dismantle();
        SceneObject.SetActive(false);
    }

    protected override void OnFrame()
    {
        // Without a feed the press no longer counts, and the tail comes out at full speed.
        var press = IsExtrude && IsFed ? extruder.Press : 1f;
        if (IsExtrude)
            Grow(press);
        foreach (var chain in chains)
            if (chain.Joint is { } joint && joint.MassScale < maxScale)
                joint.MassScale = MathF.Min(
                    joint.MassScale + Time.DeltaTime * massScaleIncreaseSpeed * press,
                    maxScale
                );
        // CenterFood keeps this from happening twice, and _ending from happening while the newest
        // body is still held.
        if (
            CenterFood is null
            && _ending is { IsDone: true }
            && chains.TrueForAll(static chain => IsStill(chain.Rigidbody))
        )
            BecomeFood();
    }

    protected override void OnLateFrame()
    {
        // Each skin spans its own body and the next older one. The oldest has no skin, so three
        // bodies need two steps.
        for (var i = 0; i + 1 < chains.Count; i++)
        {
            var (newer, older) = (chains[i].Rigidbody.Transform, chains[i + 1].Rigidbody.Transform);
            chains[i].Shape?.boneA.SetPose(newer.Position, newer.Rotation);
            chains[i].Shape?.boneB.SetPose(older.Position, older.Rotation);
        }
    }

    private static bool IsStill(Rigidbody body) =>
        body.Velocity.LengthSquared() < StillSpeedSquared && body.AngularVelocity.LengthSquared() < StillSpeedSquared;

    private void Grow(float press)
    {
        // Bodies start out close together and spread as the nozzle is pressed: halfway to the full
        // time, the spacing is 0.025.
        var spacing = Scalar.Lerp(LeastSpacing, createDistance, extruder.ExtrudeTimeStepToMaxChainLength);
        if (chains.Count == 0 || Vector3.Distance(Transform.Position, lastCreatePos) > spacing)
        {
            lastCreatePos = Transform.Position;
            AddChain();
        }
        Advance(press);
    }

    private void Advance(float press)
    {
        // One food gives 0.8, raised to 1; two give 1.6 and three 2.4. No list counts as no food.
        var haste = MathF.Max(multipleSurfacessSpeedCorrection * (extruder.BlendSurfaces?.Count ?? 0), 1f);
        Transform.Position += moveDir * (Time.DeltaTime * extruder.ChainMoveSpeed * press * haste);
    }

    /// <summary>
    /// IsExtrude is already false here, so Grow does not move the tube a second time in the same
    /// frame.
    /// </summary>
    private IEnumerator<Wait> DelayedDisableKinematic()
    {
        for (var drifted = 0f; drifted < DriftTime; drifted += Time.DeltaTime)
        {
            Advance(press: 1f);
            yield return Wait.Frame;
        }
        foreach (var chain in chains)
            (chain.Collider.SceneObject.Layer, chain.Rigidbody.IsKinematic) = (extrudeFinishLayer, false);
        OnCreated?.Invoke(this);
    }
}
