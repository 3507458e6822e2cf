/*
 * Passes on each finished step of the car's repair, and its starting, as events of the collector.
 * They carry no arguments, so a listener learns that a step is done but not by which object.
 * WireCar hooks them all at once, each part through wire.One as a single object, and no order
 * between the steps is kept here.
 */
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Cars.Screws;
using Housecat.Game.Props.Cars.Tyres;
using Housecat.Game.Props.Cranes;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action? OnTireInflationCompleted;
    public event Action? OnWheelAttached;
    public event Action? OnWheelBoltsScrewedIn;
    public event Action? OnEnginePlaced;
    public event Action? OnGloveBoxFixed;
    public event Action? OnSpoilerSawedOff;
    public event Action? OnCarDentFixed;
    public event Action? OnCarStarted;
    public event Action? OnTransistorFixed;

    private void WireCar(PropWiring wire)
    {
        wire.One<TireInflator>(prop => prop.OnInflationCompleted += () => wire.To(OnTireInflationCompleted)?.Invoke());
        // The axle reports two stages, the wheel going on and its bolts being screwed in. The
        // first is raised for an inflated wheel, which the collector's shorter name,
        // OnWheelAttached, doesn't say.
        wire.One<WheelAxleLogic>(prop =>
        {
            prop.OnInflatedWheelAttached += () => wire.To(OnWheelAttached)?.Invoke();
            prop.OnWheelBoltsScrewedIn += () => wire.To(OnWheelBoltsScrewedIn)?.Invoke();
        });
        wire.One<EngineLiftLogic>(prop => prop.OnEnginePlaced += () => wire.To(OnEnginePlaced)?.Invoke());
        wire.One<GloveBoxLogic>(prop => prop.OnGloveBoxFixed += () => wire.To(OnGloveBoxFixed)?.Invoke());
        wire.One<SpoilerLogic>(prop => prop.OnSpoilerSawedOff += () => wire.To(OnSpoilerSawedOff)?.Invoke());
        wire.One<CarDentLogic>(prop => prop.OnCarDentFixed += () => wire.To(OnCarDentFixed)?.Invoke());
        wire.One<CarLogic>(prop => prop.CarStarted += () => wire.To(OnCarStarted)?.Invoke());
        wire.One<TransistorLogic>(prop => prop.TransistorFixed += () => wire.To(OnTransistorFixed)?.Invoke());
    }
}
