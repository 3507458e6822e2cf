using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Events;

/// <summary>
/// The hub: it re-raises the events of whatever props the loaded scene has, so that tasks and characters need no
/// reference to them. It never drops a listener.
/// </summary>
/// <remarks>
/// Each subject has a file, with its events and the methods that wire them to the props. This one has the order: four
/// groups, all wired in every scene. A new prop's method is called at the end of a group.
/// </remarks>
public sealed partial class EnvironmentEventCollector : SceneBoundService
{
    private PropWiring? _butcherShop;
    private PropWiring? _house;
    private PropWiring? _garage;
    private PropWiring? _outside;

    public void EraseDataButcherShop() => _butcherShop?.Cut();

    public void EraseDataHouse() => _house?.Cut();

    public void EraseDataGarage() => _garage?.Cut();

    public void EraseDataOutside() => _outside?.Cut();

    protected override void EnterScene()
    {
        InitButcherShop(_butcherShop = new(Scene, _sceneLoadingService));
        InitHouse(_house = new(Scene, _sceneLoadingService));
        InitGarage(_garage = new(Scene, _sceneLoadingService));
        InitOutside(_outside = new(Scene, _sceneLoadingService));
    }

    protected override void LeaveScene()
    {
        EraseDataButcherShop();
        EraseDataHouse();
        EraseDataGarage();
        EraseDataOutside();
    }

    private void InitButcherShop(PropWiring wire)
    {
        WireLightGame(wire);
        WireElectroPlugs(wire);
        WireOctopus(wire);
        WireSnowballs(wire);
        WireBurning(wire);
        WireFoodMachines(wire);
        WireTills(wire);
        WireRigidbodyAttachers(wire);
        WireShowcaseFood(wire);
        WireGrabs(wire);
        WireSignAndBin(wire);
        WireStickers(wire);
        WireKillableDoors(wire);
        WireEggs(wire);
        WirePasswords(wire);
        WireShowcases(wire);
    }

    private void InitHouse(PropWiring wire)
    {
        WireBalloons(wire);
        WireBasketballAndRobot(wire);
        WireDishesAndHobs(wire);
        WireTelevisionAndRadio(wire);
        WireGamesAndPiano(wire);
        WireComputer(wire);
        WireDinoGame(wire);
        WireFlowerPots(wire);
        WireAquarium(wire);
        WireStreamsAndContainers(wire);
        WireCooking(wire);
        WireClawLines(wire);
        WireEating(wire);
        WireTransitions(wire);
        WireArticulationAttachers(wire);
        WireTouchesAndFalls(wire);
        WireBreakables(wire);
        WireVoice(wire);
    }

    private void InitGarage(PropWiring wire)
    {
        WirePigeons(wire);
        WireGym(wire);
        WireDrinks(wire);
        WireInstantCamera(wire);
        WireNailGun(wire);
        WireCar(wire);
        WirePaintables(wire);
    }

    private void InitOutside(PropWiring wire)
    {
        WireDucksAndDog(wire);
        WireHydrants(wire);
        WireMowers(wire);
        WirePipes(wire);
        WireAngleDetectors(wire);
        WireCrops(wire);
        WireWaterGuns(wire);
        WireSoilAndDandelions(wire);
        WireFireplaces(wire);
        WireStreetCase(wire);
        WireFruitBlenders(wire);
        WireSpringSockets(wire);
        WireScratchesAndGraffiti(wire);
        WireSelfies(wire);
        WireSlots(wire);
        WireSlingshots(wire);
        WireGreenhouse(wire);
    }
}
