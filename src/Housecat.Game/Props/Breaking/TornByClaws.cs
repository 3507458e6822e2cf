/*
 * Breaks the Breakable on the same object one frame after a hit, or after a paw with open claws
 * touches its SurfaceMarker, which is listened to only while the behaviour is enabled.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Breaking;

/// <summary>Wrapping paper: claws and swipes open the breakable beside it.</summary>
public sealed class TornByClaws : Behaviour, IHitInteractable
{
    private SurfaceMarker Paper => field ??= Require<SurfaceMarker>();

    public void OnHitInteract() => Open();

    protected override void OnEnable() => Paper.OnSurfaceTouch += Tear;

    protected override void OnDisable() => Paper.OnSurfaceTouch -= Tear;

    private void Tear(SurfaceDetector paw, SurfaceMarker paper)
    {
        if (paw.PawStatePoser.CurrentClawState == ClawState.Open)
            Open();
    }

    /// <summary>
    /// Require runs at once and only Break waits, so the break happens after the hit or touch
    /// callback has returned.
    /// </summary>
    private void Open() => After(Wait.Frame, Require<Breakable>().Break);
}
