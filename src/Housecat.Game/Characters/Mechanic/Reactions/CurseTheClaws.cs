using Housecat.Engine.Audio;
using Housecat.Game.Characters.People.Glances;

namespace Housecat.Game.Characters.Mechanic.Reactions;

/// <summary>Starts at a paw on his leg, with the curse that he has for sawn cars.</summary>
public sealed class CurseTheClaws : StartAtSwipe
{
    protected override SoundEvent Cry => Voice.AngryCatFindingSound;
}
