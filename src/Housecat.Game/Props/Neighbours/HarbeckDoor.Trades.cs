using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Neighbours;

// What he takes, what he gives for it, and the bubble that asks.
public sealed partial class HarbeckDoor
{
    private const int IdleShape = 0;
    private const int DelightShape = 1;
    private const float BubbleTime = 0.5f;

    /// <summary>The share of a delivery's way in that his arm takes to get hold of it.</summary>
    private const float Grasp = 0.35f;

    public TradeItems[] Trades = [];

    /// <summary>Seconds for a delivery to slide in.</summary>
    public float SpawnWaitDuration = 1f;

    /// <summary>Seconds for its reward to slide out.</summary>
    public float WithdrawDuration = 1f;

    internal Transform _itemTarget;

    /// <summary>His arm, which lies back from its origin in the paw. It comes out for a delivery.</summary>
    internal Transform _arm;
    internal SkinnedMeshRenderer _harbeckRenderer;
    internal Animator _harbeckAnimator;
    internal Transform _bubbleHint;
    internal SceneObject _mailIcon;
    internal SceneObject _catnipIcon;

    private Tween? _bubbleAnimTween;
    private Tween? _bubbleScaleTween;

    public bool IsCanBeTraded(SurfaceMarker marker) => TradeFor(marker) >= 0;

    public void ShowMailHint() => ShowHint(isMail: true);

    public void ShowCatnipHint() => ShowHint(isMail: false);

    public void HideHint()
    {
        _bubbleScaleTween?.Kill();
        _bubbleScaleTween = _bubbleHint
            .TweenScale(0f, BubbleTime)
            .Eased(Ease.InBack)
            .OnComplete(() => _bubbleHint.SceneObject.SetActive(false));
    }

    private static void WakeUp(Transform reward)
    {
        foreach (var controller in reward.SceneObject.GetAllInChildren<ObjectActivityController>())
        {
            controller.IsCatNearby = true;
            controller.ActivateObject();
        }
    }

    /// <summary>Leaves it fit for use, since a bud of catnip goes back to its plant's pool.</summary>
    private static void PutAway(SurfaceMarker item)
    {
        item.SceneObject.SetActive(false);
        SetLoose(item, true);
    }

    private static void SetLoose(SurfaceMarker item, bool isLoose)
    {
        foreach (var collider in item.SurfaceColliders)
            collider.Enabled = isLoose;
        item.SurfaceRigidbodies.FirstOrDefault()?.IsKinematic = !isLoose;
    }

    private void ShowHint(bool isMail)
    {
        _bubbleHint.SceneObject.SetActive(true);
        _mailIcon.SetActive(isMail);
        _catnipIcon.SetActive(!isMail);
        _bubbleScaleTween?.Kill();
        _bubbleHint.LocalScale = Vector3.Zero;
        _bubbleScaleTween = _bubbleHint.TweenScale(1f, BubbleTime).Eased(Ease.OutBack);
        _bubbleAnimTween ??= _bubbleHint.PunchPosition(Vector3.Forward * 0.01f, 2f, vibrato: 0).Looped();
    }

    private int TradeFor(SurfaceMarker marker)
    {
        var tags = marker.GetAll<ITag>();
        return Array.FindIndex(
            Trades,
            trade => !trade.IsTraded && Array.Exists(tags, tag => tag.GetType() == trade.Type)
        );
    }

    private void OnItemEnterMailBox(SurfaceMarker item)
    {
        if (TradeFor(item) is not (>= 0 and var index))
            return;
        Trades[index].IsTraded = true;
        _markersNearby.RemoveAll(nearby => nearby == item || !IsCanBeTraded(nearby));
        StartRoutine(Trade(item, Trades[index]));
    }

    private IEnumerator<Wait> Trade(SurfaceMarker item, TradeItems trade)
    {
        HideHint();
        item.ReleaseFromPaws();
        item.GetInChildren<MouthAttach>()?.ForceMouthRelease();

        // Or it could be snatched back on its way in.
        SetLoose(item, false);
        StartRoutine(Fetch(item.Transform));
        Slide(item.Transform, _itemTarget, SpawnWaitDuration).Eased(Ease.InCubic).OnComplete(() => PutAway(item));
        _harbeckAnimator.Enabled = false;
        _harbeckRenderer.SetBlendShapeWeight(IdleShape, 0f);
        Delight(0f, BlendShape.FullWeight, 0.75f).Eased(Ease.OutBack);
        yield return Wait.Seconds(SpawnWaitDuration);

        var reward = trade.ObjectToTrade;
        reward.SetPose(trade.MoveFrom.Position, trade.MoveFrom.Rotation);
        reward.SceneObject.SetActive(true);
        reward.TweenPosition(trade.MoveTo.Position, WithdrawDuration).OnComplete(() => WakeUp(reward));
        Delight(BlendShape.FullWeight, 0f, 0.25f).Delayed(1f).OnComplete(() => _harbeckAnimator.Enabled = true);
    }

    /// <summary>So that it doesn't leave the cat's paw by itself.</summary>
    private IEnumerator<Wait> Fetch(Transform item)
    {
        _arm.SceneObject.SetActive(true);
        for (var start = Time.Now; Time.Now - start < SpawnWaitDuration; )
        {
            var reach = Scalar.Clamp01((Time.Now - start) / (SpawnWaitDuration * Grasp));
            _arm.SetPose(
                Vector3.Lerp(_itemTarget.Position, item.Position, reach),
                Quaternion.LookRotation(item.Position - _itemTarget.TransformPoint(Vector3.Forward))
            );
            yield return Wait.Frame;
        }
        _arm.SceneObject.SetActive(false);
    }

    private Tween Delight(float from, float to, float duration) =>
        Tweens
            .Value(from, to, duration, weight => _harbeckRenderer.SetBlendShapeWeight(DelightShape, weight))
            .For(this);

    /// <summary>One exchange, which happens once.</summary>
    /// <param name="Type">The exact class of the tag that the delivery carries.</param>
    /// <param name="ObjectToTrade">The reward, inactive and kinematic until it is handed out.</param>
    public record struct TradeItems(
        Type Type,
        Transform ObjectToTrade,
        Transform MoveFrom,
        Transform MoveTo,
        bool IsTraded = false
    );
}
