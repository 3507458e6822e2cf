using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.Dog.Splashes;

/// <summary>The bees have reached the dog. Its time-out must outlast the flight, which resets it.</summary>
public sealed class DogBeesAttackSensor : BaseSensorWithTimeout
{
    private DogSplashModule _splashModule;

    public void Construct(DogSplashModule splashModule) => _splashModule = splashModule;

    protected override void OnStart() => _splashModule.OnBeesAttacked += ActivateSensor;

    protected override void OnDestroy() => _splashModule.OnBeesAttacked -= ActivateSensor;
}
