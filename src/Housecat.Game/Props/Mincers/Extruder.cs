/*
 * Decides when a strand begins and ends, and holds the values that the strand reads while it
 * grows. Extrude is called repeatedly with the current press, speed and foods; it stores them each
 * time but acts only when isActive changes. Begin takes a tube from the pool, prepares it and
 * starts it. From then on the tube runs by itself, reading Press, ChainMoveSpeed and BlendSurfaces
 * from here.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Blenders;
using Housecat.Game.Props.Trash;

namespace Housecat.Game.Props.Mincers;

/// <summary>A nozzle, which starts a strand when it is fed and ends it when it no longer is.</summary>
public sealed class Extruder : Component
{
    internal ExtruderShapeData shapeData;

    /// <summary>Seconds at full press. A shorter squirt leaves no strand.</summary>
    internal float extrudeTimeToCreateChains = 0.1f;

    /// <summary>Seconds at full press until the bodies are fully spaced.</summary>
    internal float extrudeTimeToMaxChainLength = 0.1f;

    /// <summary>
    /// Tubes that this nozzle has started, each listed once. Reclaim looks here for the owner of a
    /// body.
    /// </summary>
    private readonly List<ExtrudedTube> allTubes = [];
    /// <summary>
    /// Stays set after its strand has ended; IsExtrude tells whether it is still growing.
    /// </summary>
    private ExtrudedTube? currentTube;
    private int _started;
    private bool isActive;

    public event Action<ExtrudedTube>? OnTubeCreated;

    [Uncalled]
    public event Action<ExtrudedTube>? OnBeginExtrude;

    [Uncalled]
    public event Action<ExtrudedTube>? OnEndExtrude;

    [Uncalled]
    public float ChainCreateTime { get; private set; }
    public float ChainMoveSpeed { get; private set; }
    public float Press { get; private set; }
    public List<BlendSurface>? BlendSurfaces { get; private set; }

    /// <summary>Since the current strand began, weighted by the press.</summary>
    public float ExtrudeTime { get; private set; }
    /// <summary>
    /// Clamped to between 0 and 1: with the default of 0.1, an ExtrudeTime of 0.05 gives 0.5, and
    /// 0.3 gives 1.
    /// </summary>
    public float ExtrudeTimeStepToMaxChainLength => Scalar.Clamp01(ExtrudeTime / extrudeTimeToMaxChainLength);
    public bool CanCreateTube => ExtrudeTime > extrudeTimeToCreateChains;

    public void Extrude(
        Transform root,
        bool isActive,
        float scale,
        float moveSpeed,
        float chainCreateTime,
        float press,
        List<BlendSurface>? blendSurfaces
    )
    {
        // Counted before Begin sets it back to zero, so the call that starts a strand adds nothing
        // to its time. At half press, 0.2 seconds count as 0.1.
        if (isActive)
            ExtrudeTime += Time.DeltaTime * press;
        (BlendSurfaces, Press, ChainCreateTime, ChainMoveSpeed) = (blendSurfaces, press, chainCreateTime, moveSpeed);
        // The values above are already stored, so a growing tube sees a new press even when the
        // feed has not changed.
        if (isActive == this.isActive)
            return;
        this.isActive = isActive;
        if (isActive && currentTube is not { IsExtrude: true })
        {
            Begin(root, scale);
        }
        else if (currentTube is not null)
        {
            // Stops the feed only. The tube finishes its own tail and raises OnCreated later.
            currentTube.Extrude(isActive: false);
            OnEndExtrude?.Invoke(currentTube);
        }
    }

    /// <summary>Dismantles the strand, other than the one asking, that still has this body.</summary>
    internal void Reclaim(BlenderProductTag body, ExtrudedTube asking) =>
        allTubes.Find(tube => tube != asking && tube.UsedBlenderProductTags.Contains(body))?.UnChainTube();

    /// <summary>
    /// The pool may hand over a tube that was used before; Prepare takes its old strand apart
    /// before it is placed and named anew.
    /// </summary>
    private void Begin(Transform root, float scale)
    {
        // Tubes test this against the time needed for a strand, so it has to start from zero each
        // time.
        ExtrudeTime = 0f;
        var tube = currentTube = Scene.Require<ExtruderTubePool>().GetTube();
        tube.Prepare(
            this,
            shapeData,
            Scene.Require<BlenderProductsPool>(),
            Scene.Find<TrashFxPool>(),
            Scene.Require<CookSmokeFxPool>()
        );
        (tube.SceneObject.Name, tube.SceneObject.Layer) = ($"Tube {_started++}", SceneObject.Layer);
        (tube.Transform.Position, tube.Transform.LocalScale) = (Transform.Position, new(scale));
        tube.Transform.SetParent(root);
        tube.Extrude(isActive: true);
        // Tubes come round again, and a second subscription would report the same strand twice.
        if (!allTubes.Contains(tube))
        {
            allTubes.Add(tube);
            tube.OnCreated += created => OnTubeCreated?.Invoke(created);
        }
        OnBeginExtrude?.Invoke(tube);
    }
}
