/*
 * Base of the potted plants: it finds their bodies and surface marker on first use, and on a hard
 * collision bursts crumbs of soil, unless SetSoilEmissionOpportunity has turned that off.
 */
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.FlowerPots;

/// <summary>A jointed plant with a ball of soil, which sheds some when it is knocked hard.</summary>
public abstract class RootedPlant : Behaviour
{
    /// <summary>Metres a second.</summary>
    private const float HardHit = 3f;
    private const float HardFall = 2f;
    private const int FewestCrumbs = 2;
    private const int MostCrumbs = 14;

    public Collider SoilCollider;
    public Collider[] StemColliders = [];
    public ParticleSystem SoilParts;

    private bool _isCanPartsEmission = true;

    public SurfaceMarker SurfaceMarker => field ??= Require<SurfaceMarker>();

    /// <summary>The one that a pot holds.</summary>
    public ArticulationBody ConnectBody => field ??= Require<ArticulationBody>();
    /// <summary>
    /// Gathered on the first read and then kept, so a body added below it later is missing.
    /// </summary>
    public ArticulationBody[] ArticulationBodies => field ??= GetAllInChildren<ArticulationBody>();

    public void SetSoilEmissionOpportunity(bool isCanEmission) => _isCanPartsEmission = isCanEmission;

    protected override void OnCollisionEnter(Collision collision)
    {
        // Without a Speedometer the comparison is with null and gives false, so either side may
        // lack one.
        var isHard =
            collision.SceneObject.Get<Speedometer>()?.WorldLinearSpeed > HardHit
            || Get<Speedometer>()?.WorldLinearSpeed > HardFall;
        if (!isHard || !_isCanPartsEmission)
            return;
        // Needs at least one burst set up on the particles. Only its count changes; the + 1 lets
        // 14 come up where the range leaves out its upper end.
        SoilParts.Bursts[0] = SoilParts.Bursts[0] with { Count = Random.Range(FewestCrumbs, MostCrumbs + 1) };
        SoilParts.Play();
    }
}
