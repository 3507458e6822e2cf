using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Foods;

/// <summary>
/// A cat that keeps its nose in this meal eats one piece after another. A mouth bites only what comes to it, and what
/// lay there during a bite would wait until the cat had stepped back.
/// </summary>
public sealed class Nibbling : Behaviour
{
    /// <summary>Seconds, in which the mouth is done with the last bite.</summary>
    private const float BiteTime = 0.2f;

    internal Edible[] _pieces = [];

    private Routine? _next;

    protected override void OnEnable()
    {
        foreach (var piece in _pieces)
            piece.OnEdibleEaten += OfferNext;
    }

    protected override void OnDisable()
    {
        foreach (var piece in _pieces)
            piece.OnEdibleEaten -= OfferNext;
    }

    private void OfferNext(Edible eaten)
    {
        _next?.Stop();
        _next = StartRoutine(OfferRest());
    }

    private IEnumerator<Wait> OfferRest()
    {
        yield return Wait.Seconds(BiteTime);
        SetBites(false);
        yield return Wait.PhysicsStep;
        yield return Wait.PhysicsStep;
        SetBites(true);
    }

    private void SetBites(bool isOn)
    {
        foreach (var piece in _pieces)
            if (!piece.IsDestroyed && !piece.IsEaten)
                piece.Require<SphereCollider>().Enabled = isOn;
    }
}
