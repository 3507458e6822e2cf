using Housecat.Engine.Physics;

namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>Makes an actor slip on any banana peel of the scene.</summary>
public sealed class BananaAffector : ActorAffector
{
    internal float _bananaImpulse = 5;

    private Banana[] bananas = [];

    protected override void OnWake() => bananas = Scene.FindAll<Banana>(includeInactive: true);

    protected override void OnEnable()
    {
        foreach (var banana in bananas)
            banana.OnCharacterTouched += OnCharacterTouchedBanana;
    }

    protected override void OnDisable()
    {
        foreach (var banana in bananas)
            banana.OnCharacterTouched -= OnCharacterTouchedBanana;
    }

    private void OnCharacterTouchedBanana(Banana banana, Rigidbody body) =>
        Trip(body, banana.Rigidbody, _bananaImpulse);
}
