using Housecat.Engine.Audio;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.People.Glances;

/// <summary>Starts at a paw in the clothes, looks down at the cat and grumbles.</summary>
public class StartAtSwipe : AnswerCat
{
    protected override int Emotion => Emotions.TalkAngry;

    protected override SoundEvent Cry => Voice.FirstActionSound;

    protected override void OnActionBegin()
    {
        Face.Startle();
        base.OnActionBegin();
    }
}
