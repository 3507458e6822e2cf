using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Walking;

namespace Housecat.Game.Characters.Anatomy.Animations;

/// <summary>
/// An actor's handle on its animator: it remembers what each layer was asked to play, and fades the layers' weights.
/// </summary>
public sealed class ActorAnimator : ActorModule
{
    /// <summary>Seconds.</summary>
    public const float UsualFade = 0.5f;

    /// <summary>A weight this close to its target arrives, so that a layer that fades out ends up off.</summary>
    private const float CloseEnough = 0.001f;

    internal Animator _animator;
    internal AttackAnimator _attackAnimator;
    internal MovementAnimator movementAnimator;

    /// <summary>Per second.</summary>
    [SetByContent]
    internal float _layerWeightSpeed = 3;

    private readonly Dictionary<string, int> _layerIds = [];
    private readonly Dictionary<int, int> _layerStates = [];
    private readonly Dictionary<int, float> _layerTargetWeights = [];
    private PelvisPositionConstraint[] _pelvisOffsetCorrectors = [];
    private Transform? _pelvisBone;
    private Vector3 _pelvisOverridePosition;

    /// <summary>Raised with the name of each event of the clips.</summary>
    public event Action<string>? OnReceivedEvent;

    public Animator Animator => _animator;
    public AttackAnimator AttackAnimator => _attackAnimator;
    public MovementAnimator MovementAnimator => movementAnimator;

    [Uncalled]
    public SkinnedMeshRenderer[] SkinnedRenderers { get; private set; } = [];

    public void ChangeTo(int stateID, string layerName, float weight, float crossFadeDuration) =>
        ChangeTo(stateID, GetLayerID(layerName), weight, crossFadeDuration);

    /// <summary>With a weight of zero it fades the layer out, and forgets the state.</summary>
    public void ChangeTo(int stateID, int layerID, float weight, float crossFadeDuration)
    {
        if (weight > 0)
            ChangeTo(stateID, layerID, crossFadeDuration);
        else
            _layerStates[layerID] = 0;
        _layerTargetWeights[layerID] = weight;
    }

    /// <summary>Asking again for the same state does nothing.</summary>
    public void ChangeTo(int stateID, int layerID, float crossFadeDuration)
    {
        if (_layerStates[layerID] == stateID)
            return;
        _layerStates[layerID] = stateID;
        _animator.CrossFade(stateID, _animator.GetLayerWeight(layerID) == 0 ? 0 : crossFadeDuration, layerID);
    }

    public int GetLayerID(string layerName) => _layerIds[layerName];

    public float GetLayerWeight(string layerName) => _animator.GetLayerWeight(GetLayerID(layerName));

    /// <summary>Whether it is the state last asked for, whatever is playing.</summary>
    public bool IsState(int state, string layerName) => _layerStates[GetLayerID(layerName)] == state;

    public bool HasTag(int tagHash, string layerName) => _animator.CurrentState(GetLayerID(layerName)).HasTag(tagHash);

    public void SendAnimationEvent(string name) => OnReceivedEvent?.Invoke(name);

    /// <summary>Waits until the layer has played its state out, unless that loops.</summary>
    [Uncalled]
    public IEnumerator<Wait> WaitCurrentTransition(string layerName)
    {
        var layer = GetLayerID(layerName);
        if (_animator.CurrentState(layer).Loops)
            yield break;
        while (_animator.IsInTransition(layer) || _animator.CurrentState(layer).NormalisedTime < 1)
            yield return Wait.Frame;
    }

    protected override void OnWake()
    {
        for (var layer = 0; layer < _animator.LayerCount; layer++)
        {
            var name = _animator.GetLayerName(layer);
            if (!name.Contains("Movement", StringComparison.Ordinal))
                (_layerIds[name], _layerStates[layer], _layerTargetWeights[layer]) = (
                    layer,
                    0,
                    _animator.GetLayerWeight(layer)
                );
        }

        _pelvisOffsetCorrectors = _animator.GetBehaviours<PelvisPositionConstraint>();
        _pelvisBone = _animator.Bone(HumanBone.Hips);
        SkinnedRenderers = _animator.GetAllInChildren<SkinnedMeshRenderer>();
        _animator.OnClipEvent += SendAnimationEvent;
    }

    protected override void OnDestroy() => _animator.OnClipEvent -= SendAnimationEvent;

    protected override void OnFrame()
    {
        foreach (var (layer, target) in _layerTargetWeights)
        {
            var weight = Scalar.Lerp(_animator.GetLayerWeight(layer), target, Time.DeltaTime * _layerWeightSpeed);
            _animator.SetLayerWeight(layer, MathF.Abs(weight - target) < CloseEnough ? target : weight);
        }
    }

    protected override void OnLateFrame()
    {
        if (_pelvisBone is null)
            return;
        if (Array.Exists(_pelvisOffsetCorrectors, static corrector => corrector.NeedToCorrect))
            _pelvisBone.Position = _pelvisOverridePosition;
        _pelvisOverridePosition = _pelvisBone.Position;
    }
}
