using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.Granny.Lifting;

// The cat in her arms.
public sealed partial class CatLiftDriver
{
    // Seconds. She holds it that long, and coos at it.
    private const float HoldTime = 8f;
    private const float RemarkTime = 1.4f;
    private const float SilentTime = 1.2f;

    /// <summary>Seconds for which a slap hurts her feelings.</summary>
    private const float Offence = 5f;

    // Metres a second with which it wriggles free: up, and away from her.
    private const float WriggleSpeed = 1.6f;
    private const float BreakAwaySpeed = 1.2f;

    private LayerMask _catIgnores;
    private Vector3 _startPosition;
    private Quaternion _startRotation;
    private Routine? _cooing;

    /// <summary>From the moment her hands close until they open.</summary>
    public bool IsCarrying { get; private set; }

    private IEnumerator<Wait> Coo()
    {
        while (true)
        {
            yield return Wait.Seconds(SilentTime);
            _face.ChangeTo(Emotions.TalkHappy, 1f, RemarkTime);
            _voice.PlayOneShotCharacterSound(_voice.GreetingSound, _ragdoll.Rig.Head);
            yield return Wait.Seconds(RemarkTime);
            _face.ChangeTo(Emotions.Happy, 1f, HoldTime);
        }
    }

    /// <summary>She doesn't hit back at what she holds, but the cuddle is over.</summary>
    private void TakeSlap()
    {
        if (!IsCarrying)
            return;
        _cooing?.Stop();
        _face.Startle();
        _face.ChangeTo(Emotions.Sad, 1f, Offence);
        _voice.PlayOneShotCharacterSound(_voice.FirstActionSound, _ragdoll.Rig.Head);
        if (_stage == Stage.Holding)
            _elapsed = MathF.Max(_elapsed, HoldTime);
    }

    private void Carry(float lerp, float animatorLerp) =>
        _lifting.UpdateLift(lerp, animatorLerp, _startPosition, _startRotation);

    private void Grasp()
    {
        foreach (var paw in CatsPaws)
            paw.Release();
        var body = _cat.Rigidbody;
        (_startPosition, _startRotation) = (body.Position, body.Rotation);
        _catIgnores = body.ExcludedLayers;
        body.ExcludedLayers = LayerMask.All;
        body.IsKinematic = true;
        _audio.PlayPurring();
        IsCarrying = true;
    }

    private void Open()
    {
        Carry(0f, 0f);
        IsCarrying = false;
        _audio.StopPurring();
        var body = _cat.Rigidbody;
        body.IsKinematic = false;
        body.ExcludedLayers = _catIgnores;
    }

    private void WriggleFree()
    {
        if (!IsCarrying)
            return;
        LetGo();
        _audio.PlayJumpStart();
        var away = (_cat.Transform.Position - _ragdoll.Rig.MovingBody.Position).WithY(0f).Normalized;
        _cat.Rigidbody.Velocity = Vector3.Up * WriggleSpeed + away * BreakAwaySpeed;
    }
}
