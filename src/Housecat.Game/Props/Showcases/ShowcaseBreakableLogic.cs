/*
 * Listens, while enabled, to the break events of the panes below it, and hands the shards of each
 * to a tween that waits before it shrinks them.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Props.Showcases;

/// <summary>Makes the shards of every pane below it shrink away after a break.</summary>
public sealed class ShowcaseBreakableLogic : Component
{
    internal float hideDelay = 0.5f;
    internal float hideDuration = 0.6f;

    private Breakable[] breakables = [];

    /// <summary>
    /// Searched once, so a pane added later is not listened to.
    /// </summary>
    protected override void OnWake() => breakables = GetAllInChildren<Breakable>();

    protected override void OnEnable()
    {
        foreach (var pane in breakables)
            pane.OnBreak += HideShards;
    }

    protected override void OnDisable()
    {
        foreach (var pane in breakables)
            pane.OnBreak -= HideShards;
    }

    private void HideShards(Breakable pane, Rigidbody[] shards) =>
        Tweens.ShrinkAway(shards, hideDelay, hideDuration).For(this);
}
