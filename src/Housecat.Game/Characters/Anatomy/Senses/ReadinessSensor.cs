/*
 * Adds up frame time and reports under the subclass's Key whether the sum has reached its Delay.
 */
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Senses;

/// <summary>A clock that turns true a while after each reset, and stays so.</summary>
public abstract class ReadinessSensor : ActorBaseSensor
{
    internal bool isReadyOnStart;

    private float _waited;

    /// <summary>Seconds.</summary>
    protected abstract float Delay { get; }

    protected abstract int Key { get; }

    /// <summary>
    /// Delay is read at each query: 3 seconds waited are enough for a Delay of 3, but not for 4.
    /// </summary>
    public override void GetData(StateMap world) => world.TryAdd(Key, _waited >= Delay);

    public override void ResetSensor() => _waited = 0f;

    protected void SkipTheWait() => _waited = Delay;

    protected override void OnStart() => _waited = isReadyOnStart ? Delay : 0f;

    protected override void OnFrame() => _waited += Time.DeltaTime;
}
