/*
 * Poses a lid by how far its two screws are in, and lets a button work it once both are home.
 * While a screw turns, OnFrame follows the mean level; each ScrewedIn event leads to OnScrewIn,
 * which sets _isFixed once, and OnButton does nothing until then. FixGloveBox takes the same path
 * through the events.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.MovedParts;

namespace Housecat.Game.Props.Cars.Screws;

/// <summary>A lid that hangs loose until both of its screws are in, and then opens and shuts by a button.</summary>
public sealed class GloveBoxLogic : Behaviour
{
    internal Screw _screwL;
    internal Screw _screwR;
    internal Transform _lid;

    /// <summary>The lid's local poses.</summary>
    internal Transform _lidBrokenTransform;
    internal Transform _lidFixedTransform;
    internal MoveableObjectLogic _lidMoveableLogic;
    internal PhysicController _controller;

    private bool _isFixed;

    public event Action? OnGloveBoxFixed;

    /// <summary>0 with both screws out, 1 with both in.</summary>
    public float Mended => (_screwL.ScrewLevel + _screwR.ScrewLevel) / 2f;

    public void FixGloveBox()
    {
        _screwL.ScrewIn();
        _screwR.ScrewIn();
    }

    protected override void OnEnable()
    {
        _screwL.ScrewedIn += OnScrewIn;
        _screwR.ScrewedIn += OnScrewIn;
        _controller.OnStateChanged += OnButton;
    }

    protected override void OnDisable()
    {
        _screwL.ScrewedIn -= OnScrewIn;
        _screwR.ScrewedIn -= OnScrewIn;
        _controller.OnStateChanged -= OnButton;
    }

    protected override void OnFrame()
    {
        // With one screw in and the other halfway, Mended is 0.75 and the lid hangs three quarters
        // of the way to its fixed pose.
        if (_screwL.State == Screw.ScrewState.InProgress || _screwR.State == Screw.ScrewState.InProgress)
            PlaceLid(Mended);
    }

    private void PlaceLid(float mended) => _lid.LerpLocalPose(_lidBrokenTransform, _lidFixedTransform, mended);

    private void OnScrewIn()
    {
        // The first screw home returns here, as the other is not in yet. A screw sets its state
        // before it raises the event, so the second one passes.
        if (_isFixed || _screwL.State != Screw.ScrewState.ScrewedIn || _screwR.State != Screw.ScrewState.ScrewedIn)
            return;
        _isFixed = true;
        OnGloveBoxFixed?.Invoke();
        // A screw goes from in progress straight to screwed in, so OnFrame may never place the
        // last stretch.
        PlaceLid(1f);

        // They hold the lid, and open with it.
        _screwL.Transform.SetParent(_lid);
        _screwR.Transform.SetParent(_lid);
    }

    private void OnButton(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (state != 1 || !_isFixed)
            return;
        if (_lidMoveableLogic.IsInInitialPos)
            _lidMoveableLogic.MoveToTargetPos();
        else
            _lidMoveableLogic.MoveToInitialPos();
    }
}
