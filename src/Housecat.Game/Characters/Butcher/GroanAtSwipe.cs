using Housecat.Engine.Audio;
using Housecat.Game.Characters.People.Glances;

namespace Housecat.Game.Characters.Butcher;

/// <summary>Starts at a paw on his leg. He has the groan from his knives.</summary>
public sealed class GroanAtSwipe : StartAtSwipe
{
    protected override SoundEvent Cry => Voice.SeventhActionSound;
}
