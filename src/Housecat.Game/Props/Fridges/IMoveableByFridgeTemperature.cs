namespace Housecat.Game.Props.Fridges;

/// <summary>Ice or snow that can grow and shrink with a fridge's temperature.</summary>
public interface IMoveableByFridgeTemperature
{
    bool CanMoveByFridgeTemperature { get; }

    void OnChangeFridgeTemperature(float temperatureStep);
}
