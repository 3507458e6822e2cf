/*
 * Carries _targetEmotion over into CurrentEmotion and shows it. Reactions only set the target;
 * TryChangeEmotion, called once a frame, makes the change when no earlier one is running, then
 * starts the eye animation, recolours the material and sets off the new emotion's sound, gesture
 * or particles, if it has them. PlayChangeEmotionTo keeps its sequence in _changeEmotionSequence,
 * which holds back the next change until it is done.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Robots;

// The shape and colour of its eyes.
public sealed partial class PetRobot
{
    private const int ShapeCount = 5;
    private const float ChangeTime = 0.1f;

    private static readonly ShaderProperty BaseColor = "_BaseColor";
    private static readonly ShaderProperty Emission = "_Emission";
    private static readonly Shake Flicker = new(0.2f, vibrato: 20) { FadesOut = false };

    public Colour NeutralEmotionColor = new(0.16f, 1f, 0f);
    public Colour AngryEmotionColor = new(1f, 0.24f, 0f);
    public Colour FunEmotionColor = new(0f, 0.64f, 1f);
    public Colour SuspicionEmotionColor = new(1f, 0.74f, 0f);
    public Colour LoveEmotionColor = new(1f, 0f, 0.31f);
    public Colour SleepEmotionColor = new(0.34f, 0f, 1f);

    /// <summary>Its parent is what blinks and glances.</summary>
    internal SkinnedMeshRenderer _emotionsRenderer;

    /// <summary>
    /// Null until the first change, which counts as not running.
    /// </summary>
    private Sequence? _changeEmotionSequence;

    /// <summary>A newer emotion waits for this to end.</summary>
    public bool IsEmotionChangeProcess => _changeEmotionSequence is { IsDone: false };

    private Transform Eyes => _emotionsRenderer.Transform.Parent!;

    private Colour EmotionColour =>
        CurrentEmotion switch
        {
            PetRobotEmotion.Angry => AngryEmotionColor,
            PetRobotEmotion.Fun => FunEmotionColor,
            PetRobotEmotion.Suspicion => SuspicionEmotionColor,
            PetRobotEmotion.Love => LoveEmotionColor,
            PetRobotEmotion.Sleep => SleepEmotionColor,
            _ => NeutralEmotionColor,
        };

    /// <summary>
    /// A shape's index is one less than its emotion's value. Value 0 gives -1, which matches no
    /// shape, so all five go to weight 0.
    /// </summary>
    private static int ShapeOf(PetRobotEmotion emotion) => (int)emotion - 1;

    private void TryChangeEmotion()
    {
        // A target set while the eyes are still changing is kept but not queued: if another
        // replaces it before they finish, it never shows.
        if (CurrentEmotion == _targetEmotion || IsEmotionChangeProcess)
            return;
        // Otherwise the sleepy nodding, which loops for a long time, would go on under the new
        // emotion.
        _sleepingSequence?.Kill();
        _emotionParticles.Stop();
        Eyes.LocalScale = Vector3.One;
        // Must be set before the colours below, since EmotionColour reads it.
        CurrentEmotion = _targetEmotion;
        OnEmotionChanged?.Invoke(CurrentEmotion);

        PlayChangeEmotionTo(CurrentEmotion);
        _emotionsRenderer.Material.SetColour(BaseColor, EmotionColour);
        _emotionsRenderer.Material.SetColour(Emission, EmotionColour);
        switch (CurrentEmotion)
        {
            case PetRobotEmotion.Angry:
                Say(_audioEventSystem.PetRobotAnger);
                break;
            case PetRobotEmotion.Fun:
                Agree();
                break;
            case PetRobotEmotion.Love:
                Say(_audioEventSystem.PetRobotLove);
                _emotionParticles.Play();
                break;
            case PetRobotEmotion.Sleep:
                Sleeping();
                break;
        }
    }

    /// <summary>The eyes flicker and narrow for a moment on their way to the new shape.</summary>
    private void PlayChangeEmotionTo(PetRobotEmotion emotion)
    {
        var narrowed = ShapeOf(PetRobotEmotion.Suspicion);
        // With ChangeTime at 0.1 the shake runs for 0.3 seconds and the shapes morph between 0.1
        // and 0.2, so the next change waits 0.3 seconds.
        _changeEmotionSequence = Tweens
            .Sequence()
            .Append(Eyes.ShakeScale(Flicker, 3f * ChangeTime))
            .Insert(ChangeTime, Morph(narrowed, BlendShape.FullWeight, ChangeTime / 2f))
            .Insert(1.5f * ChangeTime, Morph(narrowed, 0f, ChangeTime / 2f))
            .For(this);
        // Each shape gets a tween, so that the one the last emotion left raised sinks while the
        // new one rises.
        for (var shape = 0; shape < ShapeCount; shape++)
            _changeEmotionSequence.Insert(
                ChangeTime,
                Morph(shape, shape == ShapeOf(emotion) ? BlendShape.FullWeight : 0f, ChangeTime)
            );
    }

    private Tween Morph(int shape, float weight, float duration) =>
        Tweens.Value(
            _emotionsRenderer.GetBlendShapeWeight(shape),
            weight,
            duration,
            value => _emotionsRenderer.SetBlendShapeWeight(shape, value)
        );
}
