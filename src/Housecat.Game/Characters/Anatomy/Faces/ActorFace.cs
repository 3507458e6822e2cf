using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Faces;

/// <summary>Shows an emotion for a while, and tells the planner whether it is anger.</summary>
public sealed class ActorFace : ActorModule, IStateDataProvider
{
    // Seconds that a start lasts, and in which nothing startles again after it.
    private const float StartTime = 0.3f;
    private const float Composure = 6f;

    internal BlendshapeAnimator _blendshapeAnimator;
    internal BlinkController _blinkController;

    // Seconds.
    internal float _crossFadeDuration = 0.2f;
    internal float _layerFadeOutOffset = 0.5f;
    internal float _defaultEmotionTimeout = 40;

    internal int targetState;

    private ActorAnimator _actorAnimator;
    private Routine? _emotionTimeoutCoroutine;
    private float _calmAt;

    public int Order => 4;
    public BlendshapeAnimator BlendshapeAnimator => _blendshapeAnimator;
    public BlinkController BlinkController => _blinkController;

    public void Construct(ActorAnimator actorAnimator) => _actorAnimator = actorAnimator;

    public void GetData(StateMap world) =>
        world.TryAdd(targetState, IsState(Emotions.Angry) || IsState(Emotions.TalkAngry));

    public bool IsState(int stateID) => _actorAnimator.IsState(stateID, SharedAnimatorLayers.Face);

    /// <param name="timeout">Seconds; zero takes the default.</param>
    public void ChangeTo(int stateID, float weight = 1, float timeout = 0)
    {
        TryStopTimer();
        _actorAnimator.ChangeTo(stateID, SharedAnimatorLayers.Face, weight, _crossFadeDuration);
        if (weight > 0)
            _emotionTimeoutCoroutine = StartRoutine(
                Timer(stateID, (timeout == 0 ? _defaultEmotionTimeout : timeout) - _layerFadeOutOffset)
            );
    }

    /// <summary>
    /// The moment of seeing the cat, before the mood shows: a player who sees it still has time to run.
    /// </summary>
    public void Startle()
    {
        if (Time.Now < _calmAt)
            return;

        _calmAt = Time.Now + Composure;
        StartRoutine(Gasp());
    }

    /// <summary>The same at a blow, which nobody gets used to.</summary>
    public void Wince()
    {
        _calmAt = Time.Now;
        Startle();
    }

    public void TryStopTimer()
    {
        _emotionTimeoutCoroutine?.Stop();
        _emotionTimeoutCoroutine = null;
    }

    public IEnumerator<Wait> Timer(int stateID, float duration)
    {
        yield return Wait.Seconds(duration);
        ChangeTo(stateID, 0);
    }

    private IEnumerator<Wait> Gasp()
    {
        const float FadeTime = 0.06f;
        var end = Time.Now + StartTime + FadeTime;
        try
        {
            while (Time.Now < end)
            {
                _blendshapeAnimator.Start = Scalar.MoveTowards(
                    _blendshapeAnimator.Start,
                    Time.Now < end - FadeTime ? 1 : 0,
                    Time.DeltaTime / FadeTime
                );
                yield return Wait.Frame;
            }
        }
        finally
        {
            _blendshapeAnimator.Start = 0;
        }
    }
}
