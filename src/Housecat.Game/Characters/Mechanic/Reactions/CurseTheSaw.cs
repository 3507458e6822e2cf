using Housecat.Engine.Audio;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Mechanic.Senses;

namespace Housecat.Game.Characters.Mechanic.Reactions;

/// <summary>Glares and curses at whoever saws his car, without leaving what he is doing.</summary>
public sealed class CurseTheSaw : OutcryAction
{
    protected override int Emotion => Emotions.Angry;

    protected override SoundEvent Cry => Voice.AngryCatFindingSound;

    protected override void LookThere() => Look.SetLookAtTarget(Module<SawingSensor>().Cut);
}
