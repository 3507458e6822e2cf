/*
 * Names the sounds of the people, the dog and the ducks for callers to hand to PlayOnObject or
 * CreateSoundInstance. An event gets nothing here but its name: the volume and the object it
 * follows are given when it is played. The names come from nameof, so renaming a field also
 * changes the string its event is built with.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Sound;

// People, the dog and the ducks.
public sealed partial class AudioEventSystem
{
    /// <summary>
    /// Granny, mechanic and butcher share nine endings, from Footstep to Fall, in the same order.
    /// Nothing ties the three sets together, so a new sound common to all of them needs three
    /// fields, and the caller picks the one for its character.
    /// </summary>
    public readonly SoundEvent GrannyFootstep = new(nameof(GrannyFootstep));
    public readonly SoundEvent GrannyChew = new(nameof(GrannyChew));
    public readonly SoundEvent GrannyVomit = new(nameof(GrannyVomit));
    public readonly SoundEvent GrannyAngryCatFinding = new(nameof(GrannyAngryCatFinding));
    public readonly SoundEvent GrannyFistTalk = new(nameof(GrannyFistTalk));
    public readonly SoundEvent GrannyHitWoosh = new(nameof(GrannyHitWoosh));
    /// <summary>
    /// Separate from GrannyHitWoosh, so a swing can be heard without a hit; a blow that lands needs
    /// two calls.
    /// </summary>
    public readonly SoundEvent GrannyHitImpact = new(nameof(GrannyHitImpact));
    public readonly SoundEvent GrannyGreeting = new(nameof(GrannyGreeting));
    public readonly SoundEvent GrannyFall = new(nameof(GrannyFall));
    /// <summary>
    /// The four TV moods are separate events with no rule here for choosing among them, so the
    /// caller decides which one fits.
    /// </summary>
    public readonly SoundEvent GrannyTVLaugh = new(nameof(GrannyTVLaugh));
    public readonly SoundEvent GrannyTVGrumble = new(nameof(GrannyTVGrumble));
    public readonly SoundEvent GrannyTVPleasure = new(nameof(GrannyTVPleasure));
    public readonly SoundEvent GrannyTVSleep = new(nameof(GrannyTVSleep));
    public readonly SoundEvent GrannyTelephone = new(nameof(GrannyTelephone));
    public readonly SoundEvent GrannyCleaning = new(nameof(GrannyCleaning));
    public readonly SoundEvent MechanicFootstep = new(nameof(MechanicFootstep));
    public readonly SoundEvent MechanicChew = new(nameof(MechanicChew));
    public readonly SoundEvent MechanicVomit = new(nameof(MechanicVomit));
    public readonly SoundEvent MechanicAngryCatFinding = new(nameof(MechanicAngryCatFinding));
    public readonly SoundEvent MechanicFistTalk = new(nameof(MechanicFistTalk));
    public readonly SoundEvent MechanicHitWoosh = new(nameof(MechanicHitWoosh));
    public readonly SoundEvent MechanicHitImpact = new(nameof(MechanicHitImpact));
    public readonly SoundEvent MechanicGreeting = new(nameof(MechanicGreeting));
    public readonly SoundEvent MechanicFall = new(nameof(MechanicFall));
    public readonly SoundEvent MechanicBeatNails = new(nameof(MechanicBeatNails));
    public readonly SoundEvent MechanicCarBook = new(nameof(MechanicCarBook));
    /// <summary>
    /// Not the same event as CarCrash, which belongs to the machines: playing one does not play the
    /// other.
    /// </summary>
    public readonly SoundEvent MechanicCarCrashed = new(nameof(MechanicCarCrashed));
    public readonly SoundEvent MechanicCarRepaired = new(nameof(MechanicCarRepaired));
    public readonly SoundEvent MechanicDrink = new(nameof(MechanicDrink));
    public readonly SoundEvent MechanicCrate = new(nameof(MechanicCrate));

    [Uncalled]
    public readonly SoundEvent MechanicPosters = new(nameof(MechanicPosters));
    public readonly SoundEvent ButcherFootstep = new(nameof(ButcherFootstep));
    public readonly SoundEvent ButcherChew = new(nameof(ButcherChew));
    public readonly SoundEvent ButcherVomit = new(nameof(ButcherVomit));
    public readonly SoundEvent ButcherAngryCatFinding = new(nameof(ButcherAngryCatFinding));
    public readonly SoundEvent ButcherFistTalk = new(nameof(ButcherFistTalk));
    public readonly SoundEvent ButcherHitWoosh = new(nameof(ButcherHitWoosh));
    public readonly SoundEvent ButcherHitImpact = new(nameof(ButcherHitImpact));
    public readonly SoundEvent ButcherGreeting = new(nameof(ButcherGreeting));
    public readonly SoundEvent ButcherFall = new(nameof(ButcherFall));
    public readonly SoundEvent ButcherTableCleaning = new(nameof(ButcherTableCleaning));
    public readonly SoundEvent ButcherEating = new(nameof(ButcherEating));
    /// <summary>
    /// The finish is an event of its own. Nothing in this class plays ButcherSharpingKnifeFinish
    /// when this one ends, so the caller has to time the two.
    /// </summary>
    public readonly SoundEvent ButcherSharpingKnife = new(nameof(ButcherSharpingKnife));
    public readonly SoundEvent ButcherSharpingKnifeFinish = new(nameof(ButcherSharpingKnifeFinish));
    public readonly SoundEvent ButcherStudyingPicture = new(nameof(ButcherStudyingPicture));
    public readonly SoundEvent ButcherSweetingFood = new(nameof(ButcherSweetingFood));

    [Uncalled]
    public readonly SoundEvent ButcherSharpingKnifeGroan = new(nameof(ButcherSharpingKnifeGroan));
    public readonly SoundEvent DogBarking = new(nameof(DogBarking));
    public readonly SoundEvent DogIdle = new(nameof(DogIdle));
    public readonly SoundEvent DogGrowl = new(nameof(DogGrowl));
    public readonly SoundEvent DogHit = new(nameof(DogHit));
    public readonly SoundEvent DogShaking = new(nameof(DogShaking));
    public readonly SoundEvent DogSleeping = new(nameof(DogSleeping));
    public readonly SoundEvent DogStudy = new(nameof(DogStudy));
    public readonly SoundEvent DogBeesAttack = new(nameof(DogBeesAttack));
    /// <summary>
    /// Ends in the plural, unlike GrannyFootstep, so a name put together from a character and
    /// "Footstep" would not match it.
    /// </summary>
    public readonly SoundEvent DogFootsteps = new(nameof(DogFootsteps));
    public readonly SoundEvent DogFall = new(nameof(DogFall));
    /// <summary>
    /// Some of the duck names begin with Duck and others with Ducks, as in DuckSwim and DucksIdle.
    /// The difference is part of the string, so copy the prefix exactly when adding one.
    /// </summary>
    public readonly SoundEvent DuckFall = new(nameof(DuckFall));
    public readonly SoundEvent DuckGrab = new(nameof(DuckGrab));
    public readonly SoundEvent DuckEat = new(nameof(DuckEat));
    public readonly SoundEvent DucksHungry = new(nameof(DucksHungry));
    public readonly SoundEvent DucksIdle = new(nameof(DucksIdle));
    public readonly SoundEvent DuckSwim = new(nameof(DuckSwim));
    public readonly SoundEvent DuckWaterSplash = new(nameof(DuckWaterSplash));
}
