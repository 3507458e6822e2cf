using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Cat.Paws;

/// <summary>Gives the events of the paws' clips their sounds.</summary>
public sealed class CatAnimationHandler : Behaviour
{
    /// <summary>The least seconds between two footfalls.</summary>
    internal float stepDelay = 0.15f;

    private AudioEventSystem _audioEventSystem;
    private float currentStepDelay;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void Step()
    {
        if (currentStepDelay > 0f)
            return;

        currentStepDelay = stepDelay;
        _audioEventSystem.PlayOnObject(_audioEventSystem.PawTouch, SceneObject);
    }

    public void Grab() => _audioEventSystem.PlayOnObject(_audioEventSystem.PawTouch, SceneObject);

    public void ClawsHit() => _audioEventSystem.PlayOnObject(_audioEventSystem.ClawsScratch, SceneObject);

    protected override void OnEnable() => Require<Animator>().OnClipEvent += Hear;

    protected override void OnDisable() => Get<Animator>()?.OnClipEvent -= Hear;

    protected override void OnFrame() => currentStepDelay = MathF.Max(currentStepDelay - Time.DeltaTime, 0f);

    private void Hear(string clipEvent)
    {
        if (clipEvent == nameof(Step))
            Step();
        else if (clipEvent == nameof(Grab))
            Grab();
        else if (clipEvent == nameof(ClawsHit))
            ClawsHit();
    }
}
