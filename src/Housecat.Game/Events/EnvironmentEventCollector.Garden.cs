/*
 * Relays potted plants, mowing, angle detectors, crops, digging and dandelions to the hub. Flower
 * pots and plants are wired with the house group and the rest with the outside group, so after
 * EraseDataHouse the garden is still heard. The outside kinds are wired even when hidden or
 * disabled on entry, whereas pots and plants must be in play by then.
 */
using Housecat.Game.Props.FlowerPots;
using Housecat.Game.Props.Garden;
using Housecat.Game.Props.Mowers;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    [Uncalled]
    public event Action<FlowerPot>? OnPotGetPlant;

    [Uncalled]
    public event Action<FlowerPot>? OnPotLostPlant;
    public event Action<Plant, FlowerPot>? OnPlantAttached;
    public event Action<Plant, FlowerPot>? OnPlantDeAttached;
    public event Action<FuelTank>? OnFuelTankFill;
    public event Action<LawnMoverCutter>? OnLawnCutterCut;
    public event Action<AngleDetector, bool>? OnAngleDetector;
    public event Action<PlantGrowController>? OnPlantHarvest;
    public event Action<PlantGrowController>? OnPlantGrow;
    public event Action<DiggingSurface>? OnDiggingComplete;
    public event Action<Dandelion>? OnDandelionBlow;

    private void WireFlowerPots(PropWiring wire)
    {
        wire.All<FlowerPot>(prop =>
        {
            prop.OnPotGetPlant += pot => wire.To(OnPotGetPlant)?.Invoke(pot);
            prop.OnPotLostPlant += pot => wire.To(OnPotLostPlant)?.Invoke(pot);
        });
        // The plant's events carry both the plant and the pot, while the pot's own events carry
        // only the pot, so a listener that needs the pair has to use these.
        wire.All<Plant>(prop =>
        {
            prop.OnPlantAttached += (plant, pot) => wire.To(OnPlantAttached)?.Invoke(plant, pot);
            prop.OnPlantDeAttached += (plant, pot) => wire.To(OnPlantDeAttached)?.Invoke(plant, pot);
        });
    }

    private void WireMowers(PropWiring wire)
    {
        // Tanks and cutters are searched for separately, so either kind is relayed even if the
        // scene lacks the other.
        wire.All<FuelTank>(prop => prop.OnTankFill += tank => wire.To(OnFuelTankFill)?.Invoke(tank), inactiveToo: true);
        wire.All<LawnMoverCutter>(
            prop => prop.OnLawncutterCut += cutter => wire.To(OnLawnCutterCut)?.Invoke(cutter),
            inactiveToo: true
        );
    }

    /// <summary>
    /// One hub event serves both directions of change, and the bool tells them apart.
    /// </summary>
    private void WireAngleDetectors(PropWiring wire) =>
        wire.All<AngleDetector>(
            prop => prop.OnStateChange += (detector, isOn) => wire.To(OnAngleDetector)?.Invoke(detector, isOn),
            inactiveToo: true
        );

    /// <summary>
    /// Both handlers are attached in one pass over the controllers. OnPlantGrow is fed by
    /// OnGrowComplete, so it marks the end of growth and not a step of it.
    /// </summary>
    private void WireCrops(PropWiring wire) =>
        wire.All<PlantGrowController>(
            prop =>
            {
                prop.OnHarvested += plant => wire.To(OnPlantHarvest)?.Invoke(plant);
                prop.OnGrowComplete += plant => wire.To(OnPlantGrow)?.Invoke(plant);
            },
            inactiveToo: true
        );

    private void WireSoilAndDandelions(PropWiring wire)
    {
        wire.All<DiggingSurface>(
            prop => prop.OnDiggingComplete += patch => wire.To(OnDiggingComplete)?.Invoke(patch),
            inactiveToo: true
        );
        wire.All<Dandelion>(
            prop => prop.OnBlow += flower => wire.To(OnDandelionBlow)?.Invoke(flower),
            inactiveToo: true
        );
    }
}
