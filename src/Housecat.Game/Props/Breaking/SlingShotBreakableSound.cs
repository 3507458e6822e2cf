using Housecat.Engine.Audio;

namespace Housecat.Game.Props.Breaking;

/// <summary>The crunch of a slingshot target.</summary>
public sealed class SlingShotBreakableSound : BreakableSound
{
    protected override SoundEvent BreakSound => _audioEventSystem.WallBreak;
}
