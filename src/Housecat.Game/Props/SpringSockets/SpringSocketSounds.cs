/*
 * Chooses the sounds for several kinds of socket, while SpringSocketSound does the listening and
 * playing. Only the bucket cap has a release sound of its own; the others repeat their attach
 * sound when the plug comes out.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Props.SpringSockets;

public sealed class BucketCapSpringSocketSound : SpringSocketSound
{
    protected override SoundEvent AttachSound => _audioEventSystem.CanCapAttach;
    protected override SoundEvent DeattachSound => _audioEventSystem.CanCapDettach;
}

public sealed class PipeSlotSpringSocketSound : SpringSocketSound
{
    protected override SoundEvent AttachSound => _audioEventSystem.MoleGameButtonPush;
}

public sealed class VegetableSpringSocketSound : SpringSocketSound
{
    protected override SoundEvent AttachSound => _audioEventSystem.PlantTake;
}

public sealed class WatergunMagSpringSocketSound : SpringSocketSound
{
    protected override SoundEvent AttachSound => _audioEventSystem.CanCapAttach;
}
