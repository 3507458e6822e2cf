/*
 * Gives BatteredDoor the door and the two sounds it works with, and adds a way to open the grille
 * without battering: the colliders go off first, then each part is hidden at once.
 */
using Housecat.Engine.Audio;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Doors;

/// <summary>A ventilation grille that can be battered in.</summary>
public sealed class VentDoor : BatteredDoor, IOpenable, ITag
{
    internal KillableDoor killableDoor;
    internal KillableDoorPart[] parts = [];

    protected override KillableDoor Battered => killableDoor;

    protected override SoundEvent HitSound => _audioEventSystem.VentWallHit;

    protected override SoundEvent BreakSound => _audioEventSystem.VentWallBreak;

    public void Open()
    {
        killableDoor.DisableColliders();
        foreach (var part in parts)
            part.ImmediateHide();
    }
}
