/*
 * Plays a sound for each clip event of the Animator that bears the name of Step, Grab or ClawsHit.
 * Footfalls are held apart by a countdown and depend on the ground below, while the other two play
 * at once on this object. Construct has to supply the audio system before the first event arrives.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Sound;
using Housecat.Game.Sound.Contacts;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Paws;

/// <summary>Gives the events of the paws' clips their sounds.</summary>
public sealed class CatAnimationHandler : Behaviour
{
    /// <summary>The least seconds between two footfalls.</summary>
    internal float stepDelay = 0.15f;

    /// <summary>Metres. The paws hang from the eyes, which are higher when it stands up.</summary>
    private const float FeetWithin = 1.2f;

    private AudioEventSystem _audioEventSystem;
    /// <summary>
    /// Seconds until the next footfall may sound; zero means at once.
    /// </summary>
    private float currentStepDelay;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void Step()
    {
        // With a delay of 0.15, of steps at 0, 0.1 and 0.2 seconds the second is dropped. It
        // doesn't restart the countdown, so the third sounds.
        if (currentStepDelay > 0f)
            return;

        currentStepDelay = stepDelay;
        var step = _audioEventSystem.CreateSoundInstance(_audioEventSystem.PawTouch);
        step.SetParameter(SoundParameters.SurfaceType, SurfaceSounds.UnderPaw(FindGround()));
        step.Follow(Transform);
        step.Start();
        step.Release();
    }

    public void Grab() => _audioEventSystem.PlayOnObject(_audioEventSystem.PawTouch, SceneObject);

    public void ClawsHit() => _audioEventSystem.PlayOnObject(_audioEventSystem.ClawsScratch, SceneObject);

    protected override void OnEnable() => Require<Animator>().OnClipEvent += Hear;

    /// <summary>
    /// Unlike OnEnable, this puts up with an Animator that is already gone.
    /// </summary>
    protected override void OnDisable() => Get<Animator>()?.OnClipEvent -= Hear;

    protected override void OnFrame() => currentStepDelay = MathF.Max(currentStepDelay - Time.DeltaTime, 0f);

    /// <summary>
    /// None stands both for no ground within reach and for ground without a marker.
    /// </summary>
    private SurfaceMaterial FindGround() =>
        Physics.Raycast(
            Transform.Position,
            Vector3.Down,
            out var hit,
            FeetWithin,
            GameLayers.SceneryAndProps,
            QueryTriggers.Ignore
        )
            ? hit.Transform.SceneObject.Get<SurfaceMarker>()?.MaterialAt(hit.Point) ?? SurfaceMaterial.None
            : SurfaceMaterial.None;

    private void Hear(string clipEvent)
    {
        // The match is exact, so renaming one of these methods means renaming the event in the
        // clips. Other events are ignored.
        if (clipEvent == nameof(Step))
            Step();
        else if (clipEvent == nameof(Grab))
            Grab();
        else if (clipEvent == nameof(ClawsHit))
            ClawsHit();
    }
}
