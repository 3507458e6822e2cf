/*
 * Uses the radio button's push sound for a fitted part.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Props.Attachers.Slots;

public sealed class LawnmoverAttachSlotSound : AttachSlotSound
{
    protected override SoundEvent AttachSound => _audioEventSystem.RadioButtonPush;
}
