/*
 * Holds the paint data of one bucket, ripples the paint's surface and tells brushes where to be
 * clipped. Initialize stores the data; on a dip, PaintBucketColorChanger reads it and then calls
 * Slap, which passes the blow to the material. Brushes that enter or leave detectAgentArea have
 * their BucketClipper set or released. OnWake has to fetch the material before OnStart makes the
 * first Slap.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Paints;

/// <summary>
/// The surface of the paint in a bucket. It wobbles when slapped, and can't be reached under its lid.
/// </summary>
public sealed class PaintBucketColorArea : AreaListener
{
    /// <summary>Two, so that the last slap dies away while the next begins.</summary>
    private static readonly (
        ShaderProperty Position,
        ShaderProperty Power,
        ShaderProperty Time,
        ShaderProperty Radius
    )[] Slots =
    [
        ("_HitPosition", "_SlapPower", "_HitTime", "_SoftBodyHitRadius"),
        ("_HitPosition1", "_SlapPower1", "_HitTime1", "_SoftBodyHitRadius1"),
    ];

    /// <summary>A brush in this area is clipped by this bucket.</summary>
    internal DistanceCheckArea detectAgentArea;
    internal Transform clipCenter;
    internal Transform topPoint;

    /// <summary>Metres.</summary>
    [SetByContent]
    internal float clipRadius = 0.073f;

    /// <summary>Where the lid goes.</summary>
    internal SpringSocket? _springSocket;

    private Material _material;
    private int slapId;

    public PaintBucketColorData? PaintData { get; private set; }

    public bool IsInitialized => PaintData is not null;

    /// <summary>
    /// Without a socket the paint counts as reachable; only a plugged one closes it.
    /// </summary>
    public bool IsAccessable => _springSocket is not { IsPlugged: true };

    public void Initialize(PaintBucketColorData paintData) => PaintData = paintData;

    public void Slap(Vector3 position, float power, float range)
    {
        // The slots take turns, so a third slap overwrites the first. The slap of no power in
        // OnStart takes a turn too: if it comes first it fills slot 0, and the next slap goes to
        // slot 1.
        var slot = Slots[slapId];
        _material.SetVector(slot.Position, position);
        _material.SetFloat(slot.Power, power);
        _material.SetFloat(slot.Time, Time.Now);
        _material.SetFloat(slot.Radius, range);
        slapId = 1 - slapId;
    }

    [Uncalled]
    public void SetupClipDataToBrush() => Hide(Scene.Find<BucketClipper>());

    protected override void OnWake() => _material = Require<MeshRenderer>().SharedMaterial;

    protected override void OnStart() => Slap(Vector3.Zero, 0, 0);

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (area != detectAgentArea)
            return;

        // An agent without a marker or a clipper gives null here, and both branches then do
        // nothing.
        var clipper = agent.Get<SurfaceMarker>()?.Get<BucketClipper>();
        if (entered)
            Hide(clipper);
        else
            clipper?.UnBucket();
    }

    private void Hide(BucketClipper? clipper) =>
        clipper?.BucketHide(clipCenter.Position, topPoint.Position, clipRadius);
}
