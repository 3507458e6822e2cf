/*
 * Gathers the scene's banana peels when it wakes, hands them with a slip impulse to ActorAffector,
 * and plays the slide sound at the peel that OnTripped is given.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>Makes an actor slip on any banana peel of the scene.</summary>
public sealed class BananaAffector : ActorAffector<Banana>
{
    [SetByContent]
    internal float _bananaImpulse = 5;

    private Banana[] bananas = [];
    private AudioEventSystem _audioEventSystem;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override Banana[] Traps => bananas;

    protected override float? TrapImpulse => _bananaImpulse;

    protected override void OnTripped(Banana trap) =>
        _audioEventSystem.PlayOnObject(_audioEventSystem.BananaSlide, trap.SceneObject);

    /// <summary>
    /// Inactive peels are included, so that one switched on later is already in the array.
    /// </summary>
    protected override void OnWake() => bananas = Scene.FindAll<Banana>(includeInactive: true);
}
