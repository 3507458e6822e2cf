namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>Makes an actor slip on any banana peel of the scene.</summary>
public sealed class BananaAffector : ActorAffector<Banana>
{
    internal float _bananaImpulse = 5;

    private Banana[] bananas = [];

    protected override Banana[] Traps => bananas;

    protected override float? TrapImpulse => _bananaImpulse;

    protected override void OnWake() => bananas = Scene.FindAll<Banana>(includeInactive: true);
}
