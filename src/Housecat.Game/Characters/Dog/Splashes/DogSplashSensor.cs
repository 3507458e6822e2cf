/*
 * Activates on each OnSplashDetected of the splash module, which Splash raises at every physics
 * step of a stream and SplashFull once a call.
 */
using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.Dog.Splashes;

/// <summary>A stream has hit the dog.</summary>
public sealed class DogSplashSensor : BaseSensorWithTimeout
{
    private DogSplashModule _splashModule;

    public void Construct(DogSplashModule splashModule) => _splashModule = splashModule;

    protected override void OnStart() => _splashModule.OnSplashDetected += ActivateSensor;

    protected override void OnDestroy() => _splashModule.OnSplashDetected -= ActivateSensor;
}
