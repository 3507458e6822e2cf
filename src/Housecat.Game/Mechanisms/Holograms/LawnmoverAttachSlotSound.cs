/*
 * Sets the attach sound of the inherited slot behaviour to RadioButtonPush.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Mechanisms.Holograms;

public sealed class LawnmoverAttachSlotSound : AttachSlotSound
{
    protected override SoundEvent AttachSound => _audioEventSystem.RadioButtonPush;
}
