using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.Ducks;

// The beak, and what goes into it.
public sealed partial class DuckStates
{
    internal TriggerEnterListener _eaterTrigger;

    /// <summary>Its local x position is how far the beak is open, 0 to 1.</summary>
    internal Transform _mouth;

    // Per second.
    [SetByContent]
    internal float _mouthSmoothSpeed = 1f;

    [SetByContent]
    internal float _mouthSinSpeed = 1f;

    /// <summary>Seconds.</summary>
    internal float _mouthChewDuration = 0.3f;

    /// <summary>A piece may have several colliders.</summary>
    private Edible? _eaten;
    private float _targetMouthValue;
    private float _mouthSinSeed;

    /// <summary>At each piece in the beak, also if another duck has it, too.</summary>
    public event Action<DuckStates>? OnEat;

    private void MoveBeak() =>
        _mouth.LocalPosition =
            Vector3.Right * Scalar.Lerp(_mouth.LocalPosition.X, _targetMouthValue, Time.DeltaTime * _mouthSmoothSpeed);

    private void OnEaterTriggered(Collider collider)
    {
        if (collider.GetInParent<Edible>() is not { IsCanBeEaten: true } edible || (edible.IsEaten && edible == _eaten))
            return;
        _eaten = edible;
        edible.Eat(Transform);
        Log.Info("Actor Eat");
        edible.SceneObject.Parent?.Get<SurfaceMarker>()?.FirstTouchedSurfaceDetector?.Grabber.Release();
        Bite();
        _duckSounds.PlayOneShotCharacterSound(_duckSounds.DuckEat, Body);
        OnEat?.Invoke(this);
    }

    private void Bite() =>
        Tweens.Value(0f, 2f, _mouthChewDuration, phase => _targetMouthValue = Scalar.PingPong(phase, 1f)).For(this);
}
