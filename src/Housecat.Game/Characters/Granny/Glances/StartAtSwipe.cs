using Housecat.Engine.Audio;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.Granny.Glances;

/// <summary>Starts at a paw in her skirt, looks down at the cat and grumbles.</summary>
public sealed class StartAtSwipe : AnswerCat
{
    protected override int Emotion => Emotions.TalkAngry;

    protected override SoundEvent Cry => Voice.FirstActionSound;

    protected override void OnActionBegin()
    {
        Face.Startle();
        base.OnActionBegin();
    }
}
