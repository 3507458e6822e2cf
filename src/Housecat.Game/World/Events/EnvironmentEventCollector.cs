using Housecat.Game.Application.Scenes;

namespace Housecat.Game.World.Events;

/// <summary>
/// The hub: it re-raises the events of whatever props the loaded scene has, so that tasks and characters need no
/// reference to them. Its events are in four groups, one to a file, and all four are wired in every scene. It never
/// drops a listener.
/// </summary>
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
        InitButcherShop(_butcherShop = new(Scene));
        InitHouse(_house = new(Scene));
        InitGarage(_garage = new(Scene));
        InitCar(_garage);
        InitOutside(_outside = new(Scene));
    }

    protected override void LeaveScene()
    {
        EraseDataButcherShop();
        EraseDataHouse();
        EraseDataGarage();
        EraseDataOutside();
    }
}
