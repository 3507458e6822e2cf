/*
 * Runs the life of one reusable flake. EnablePiece frees its body, grows it and starts a timer,
 * and DisablePiece freezes it, shrinks it and switches its object off. The impulse and the turn
 * have to come after EnablePiece, since a kinematic body ignores forces. SetPieceInWater, called
 * by the water that it falls into, turns the fall into a drift.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Aquariums;

/// <summary>A flake of fish food, which drifts in water and shrinks away after a while.</summary>
public sealed class AquariumFoodPiece : Behaviour
{
    private const float LifeSeconds = 5f;
    private const float VanishSeconds = 0.01f;
    private const float GrowSeconds = 0.025f;
    private const float Impulse = 0.3f;
    private const float GreatestSpin = 100f;
    private const float SpeedKeptInWater = 0.05f;
    private const float DragInWater = 0.5f;

    /// <summary>Its full scale, and the seconds that it takes to shrink.</summary>
    internal float targetScale;

    private AudioEventSystem _audioEventSystem;
    private Rigidbody _rigidbody;
    private Collider _collider;
    private Routine? _lifeTimeCoroutine;
    private Tween? _scaling;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void EnablePiece()
    {
        (_rigidbody.IsKinematic, _rigidbody.UsesGravity, _rigidbody.LinearDrag) = (false, true, 0f);
        // Drops the speed left from its last life, so that only the new impulse counts.
        _rigidbody.Velocity = Vector3.Zero;
        _collider.Enabled = true;

        // A flake that was shrinking would be switched off in its new life.
        _scaling?.Kill();
        // A reused flake may have any scale, so it first shrinks to nothing in 0.01 seconds and
        // then grows to full size.
        _scaling = Tweens
            .Sequence()
            .Append(Transform.TweenScale(Vector3.Zero, VanishSeconds))
            .Append(Transform.TweenScale(new Vector3(targetScale), GrowSeconds))
            .For(this);
        // The timer of the earlier life would end the new one too soon.
        _lifeTimeCoroutine?.Stop();
        _lifeTimeCoroutine = After(LifeSeconds, DisablePiece);
    }

    public void DisablePiece()
    {
        (_rigidbody.IsKinematic, _collider.Enabled) = (true, false);
        _scaling?.Kill();
        _scaling = Transform.TweenScale(Vector3.Zero, targetScale).OnComplete(() => SceneObject.SetActive(false));
    }

    /// <summary>Throws it along that transform's up axis.</summary>
    public void SetUpImpulse(Transform direction) => _rigidbody.AddForce(direction.Up * Impulse, ForceMode.Impulse);

    public void SetRandomTurn() =>
        _rigidbody.AddTorque(new(Random.Range(-GreatestSpin, GreatestSpin)), ForceMode.Impulse);

    /// <summary>
    /// Leaves a twentieth of the speed: a flake that falls at 2 metres a second goes on at 0.1, and
    /// the drag slows it further. EnablePiece undoes the gravity and drag.
    /// </summary>
    public void SetPieceInWater()
    {
        (_rigidbody.UsesGravity, _rigidbody.LinearDrag) = (false, DragInWater);
        _rigidbody.Velocity *= SpeedKeptInWater;
    }

    protected override void OnWake()
    {
        (_rigidbody, _collider) = (Require<Rigidbody>(), Require<Collider>());
        // A flake starts out of use, hidden in the same way as at the end of its life.
        DisablePiece();
    }

    protected override void OnCollisionEnter(Collision collision)
    {
        // Sounds only against things that have a surface marker.
        if (collision.SceneObject.Get<SurfaceMarker>() is not null)
            _audioEventSystem.PlayOnObject(_audioEventSystem.BulkBoxPieceFall, SceneObject);
    }
}
