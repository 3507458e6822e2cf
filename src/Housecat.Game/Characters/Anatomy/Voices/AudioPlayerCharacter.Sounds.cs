/*
 * Fills the sound slots of a character from the shared bank, once its personality is known.
 * ChooseSounds runs when the module wakes and passes each slot's candidates to Own, which returns
 * the one for this personality. The rest of the class and its callers then use the slots without
 * asking who the character is. The seventh slot is the exception: its value is put in from
 * outside, and ChooseSounds only keeps or clears it.
 */
using Housecat.Engine.Audio;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Sound;

namespace Housecat.Game.Characters.Anatomy.Voices;

// Who sounds like what. A sound that a character lacks is empty, and plays nothing.
public sealed partial class AudioPlayerCharacter
{
    public SoundEvent FootstepSound { get; private set; }
    public SoundEvent ChewingSound { get; private set; }
    public SoundEvent VomitSound { get; private set; }
    public SoundEvent AngryCatFindingSound { get; private set; }
    public SoundEvent FistTalkSound { get; private set; }
    public SoundEvent HitWooshSound { get; private set; }
    public SoundEvent HitImpactSound { get; private set; }
    public SoundEvent GreetingSound { get; private set; }
    public SoundEvent FallSound { get; private set; }
    /// <summary>
    /// The numbered slots have no common meaning: the first is a grumble at the TV for Granny,
    /// nails for the mechanic, table cleaning for the butcher and idling for the dog. Code that
    /// plays one has to know whose it is.
    /// </summary>
    public SoundEvent FirstActionSound { get; private set; }
    public SoundEvent SecondActionSound { get; private set; }
    public SoundEvent ThirdActionSound { get; private set; }
    public SoundEvent FourthActionSound { get; private set; }
    public SoundEvent FifthActionSound { get; private set; }
    public SoundEvent SixthActionSound { get; private set; }

    /// <summary>Only the butcher has one, from his template.</summary>
    public SoundEvent SeventhActionSound { get; internal set; }

    /// <summary>At a paw in the back. The butcher has the groan from his knives.</summary>
    public SoundEvent StartSound { get; private set; }

    public SoundEvent CatDamageSound { get; private set; }

    /// <summary>
    /// Reads the personality once, so a change to it afterwards leaves the slots as they are.
    /// </summary>
    private void ChooseSounds(AudioEventSystem bank)
    {
        // The cat's cry is the same whoever hits it, so it doesn't go through Own.
        CatDamageSound = bank.MeowHit;
        FootstepSound = Own(bank.GrannyFootstep, bank.MechanicFootstep, bank.ButcherFootstep, bank.DogFootsteps);
        // No fourth sound is given, so the dog's slot stays empty; the same goes for vomit, fist
        // talk and greeting.
        ChewingSound = Own(bank.GrannyChew, bank.MechanicChew, bank.ButcherChew);
        VomitSound = Own(bank.GrannyVomit, bank.MechanicVomit, bank.ButcherVomit);
        AngryCatFindingSound = Own(
            bank.GrannyAngryCatFinding,
            bank.MechanicAngryCatFinding,
            bank.ButcherAngryCatFinding,
            bank.DogBarking
        );
        FistTalkSound = Own(bank.GrannyFistTalk, bank.MechanicFistTalk, bank.ButcherFistTalk);
        // The dog borrows Granny's swing, but has an impact of its own below.
        HitWooshSound = Own(bank.GrannyHitWoosh, bank.MechanicHitWoosh, bank.ButcherHitWoosh, bank.GrannyHitWoosh);
        HitImpactSound = Own(bank.GrannyHitImpact, bank.MechanicHitImpact, bank.ButcherHitImpact, bank.DogHit);
        GreetingSound = Own(bank.GrannyGreeting, bank.MechanicGreeting, bank.ButcherGreeting);
        FallSound = Own(bank.GrannyFall, bank.MechanicFall, bank.ButcherFall, bank.DogFall);
        FirstActionSound = Own(bank.GrannyTVGrumble, bank.MechanicBeatNails, bank.ButcherTableCleaning, bank.DogIdle);
        SecondActionSound = Own(bank.GrannyTVLaugh, bank.MechanicCarBook, bank.ButcherEating, bank.DogShaking);
        ThirdActionSound = Own(
            bank.GrannyTVPleasure,
            bank.MechanicCarCrashed,
            bank.ButcherSharpingKnife,
            bank.DogSleeping
        );
        FourthActionSound = Own(
            bank.GrannyTVSleep,
            bank.MechanicCarRepaired,
            bank.ButcherSharpingKnifeFinish,
            bank.DogGrowl
        );
        FifthActionSound = Own(bank.GrannyCleaning, bank.MechanicDrink, bank.ButcherStudyingPicture, bank.DogStudy);
        SixthActionSound = Own(bank.GrannyTelephone, bank.MechanicCrate, bank.ButcherSweetingFood, bank.DogBeesAttack);
        // Keeps what the butcher was given and empties the slot for anybody else. The value must
        // be there before this runs, because the start sound below copies it.
        SeventhActionSound = Own(default, default, SeventhActionSound);
        StartSound = Own(bank.GrannyTVGrumble, bank.MechanicAngryCatFinding, SeventhActionSound, bank.DogGrowl);
    }

    /// <summary>
    /// The order is Granny, mechanic, butcher, dog. All are of one type, so the compiler won't
    /// notice two that are swapped. Any other personality gets an empty sound.
    /// </summary>
    private SoundEvent Own(SoundEvent granny, SoundEvent mechanic, SoundEvent butcher, SoundEvent dog = default) =>
        _characterPersonality switch
        {
            ActorPersonality.Granny => granny,
            ActorPersonality.Mechanic => mechanic,
            ActorPersonality.Butcher => butcher,
            ActorPersonality.OutsideDog => dog,
            _ => default,
        };
}
