using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Props.Cranes;

/// <summary>A junction box that is mended, and shuts its lid, when both of its wires are plugged in.</summary>
public sealed class TransistorLogic : Component
{
    private const int Wires = 2;
    private const float LidSeconds = 2f;

    internal RigidbodyAttacher _firstAttacher;
    internal RigidbodyAttacher _secondAttacher;
    internal Transform _lid;

    /// <summary>The lid when shut.</summary>
    internal Transform _lidTargetTransform;

    private int _numOfAttaches;

    public event Action? TransistorFixed;

    [Uncalled]
    public bool IsFixed { get; private set; }

    protected override void OnEnable()
    {
        foreach (var socket in new[] { _firstAttacher, _secondAttacher })
        {
            socket.OnChildAttachedRb += OnPlugged;
            socket.OnChildDetachedRb += OnUnplugged;
        }
    }

    protected override void OnDisable()
    {
        foreach (var socket in new[] { _firstAttacher, _secondAttacher })
        {
            socket.OnChildAttachedRb -= OnPlugged;
            socket.OnChildDetachedRb -= OnUnplugged;
        }
    }

    private void OnPlugged(RigidbodyAttacher wire)
    {
        if (++_numOfAttaches != Wires)
            return;
        TransistorFixed?.Invoke();
        IsFixed = true;

        // It falls against the box and not past that, or the wires would come through it.
        _lid.TweenRotation(_lidTargetTransform.Rotation, LidSeconds).Eased(Ease.OutBounce);
    }

    private void OnUnplugged(RigidbodyAttacher wire) => _numOfAttaches--;
}
