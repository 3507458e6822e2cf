/*
 * Catches a toy mouse that enters the trigger, slides it into place and then holds it there for a
 * second. _occupant is set from the moment of entry until LetOut, which runs when the toy leaves
 * the trigger or the hole is disabled. Each catch and release is announced by an event.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.MouseGames;

/// <summary>A trigger that draws in one toy mouse and pins it.</summary>
public sealed class MouseHole : Behaviour
{
    // Seconds.
    private const float DrawInTime = 0.1f;
    private const float MagnetTime = 1f;

    private Collider[] _colliders = [];
    private MouseToy? _occupant;
    private Routine? _magnet;
    private Tween? _drawIn;

    public event Action<MouseToy>? OnMouseReturned;
    public event Action<MouseToy>? OnMouseRunaway;

    public bool IsHoleBusy => _occupant is not null;

    protected override void OnWake() => _colliders = GetAll<Collider>();

    protected override void OnEnable() => Array.ForEach(_colliders, collider => collider.Enabled = true);

    protected override void OnDisable()
    {
        // Switched off before the toy is let out, so that the hole cannot catch it again.
        Array.ForEach(_colliders, collider => collider.Enabled = false);
        LetOut();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // Also turns away a toy that another hole already has.
        if (IsHoleBusy || other.Get<MouseToy>() is not { IsInHole: false } toy)
            return;
        _occupant = toy;
        (toy.IsEnabled, toy.IsInHole) = (false, true);
        toy.Require<SurfaceMarker>().ReleaseFromPaws();
        OnMouseReturned?.Invoke(toy);
        // Moves, then turns: 0.2 seconds in all before the pinning begins.
        _drawIn = Tweens
            .Sequence()
            .Append(toy.Transform.TweenPosition(Transform.Position, DrawInTime))
            .Append(toy.Transform.TweenRotation(Transform.Rotation, DrawInTime))
            .OnComplete(() => _magnet = StartRoutine(Pin(toy)))
            .For(this);
    }

    protected override void OnTriggerExit(Collider other)
    {
        // Other objects may pass through without freeing the toy.
        if (other.SceneObject == _occupant?.SceneObject)
            LetOut();
    }

    private void LetOut()
    {
        // An empty hole announces nothing, so disabling it and a later exit do not report the same
        // toy twice.
        if (_occupant is not { } toy)
            return;
        // The toy may leave during either stage. A draw-in left running would go on to pin a toy
        // that has gone.
        _drawIn?.Kill();
        _magnet?.Stop();
        (_occupant, toy.IsInHole) = (null, false);
        OnMouseRunaway?.Invoke(toy);
    }

    private IEnumerator<Wait> Pin(MouseToy toy)
    {
        for (var seconds = 0f; seconds < MagnetTime; seconds += Time.DeltaTime)
        {
            // Set anew each frame, so that whatever else moves the toy cannot carry it off during
            // this time.
            toy.Transform.SetPose(Transform.Position, Transform.Rotation);
            yield return Wait.Frame;
        }
    }
}
