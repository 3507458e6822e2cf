/*
 * Hashes animator names once, when the class is initialised, so that callers pass an int instead
 * of a string. Names made with nameof follow their field, so renaming the field changes the hash.
 * Armchair names join the TV prefix to a literal, and spaces and capitals count.
 */
using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Characters.Granny;

/// <summary>The states and parameters of Granny's animator.</summary>
public static class GrannyAnimations
{
    /// <summary>Begins the name of every state in the armchair.</summary>
    public const string TV = "Wilmora WatchTV ";

    public static readonly int Sweeping = Animator.Hash(nameof(Sweeping));
    public static readonly int TalkPhone = Animator.Hash(nameof(TalkPhone));
    public static readonly int TVStayToSit = Animator.Hash(TV + "StayToSit");
    /// <summary>
    /// Hashes "Wilmora WatchTV StayToSit Right"; the prefix brings its own trailing space.
    /// </summary>
    public static readonly int TVStayToSitRight = Animator.Hash(TV + "StayToSit Right");
    public static readonly int TVStayToSitLeft = Animator.Hash(TV + "StayToSit Left");
    public static readonly int TVSitToStay = Animator.Hash(TV + "SitToStay");
    public static readonly int TVUseRemote = Animator.Hash(TV + "UseRemote");
    public static readonly int TVIdle = Animator.Hash(TV + "Idle");
    public static readonly int TVLaugh = Animator.Hash(TV + "Laugh");
    public static readonly int TVCute = Animator.Hash(TV + "Cute");
    public static readonly int TVWhy = Animator.Hash(TV + "WHY");
    public static readonly int TVFallSleep = Animator.Hash(TV + "FallSleep");
    public static readonly int TVIdleSleep = Animator.Hash(TV + "IdleSleep");
    public static readonly int TVWakeUp = Animator.Hash(TV + "WakeUp");
    public static readonly int TVWatchIdleCloseCat = Animator.Hash(TV + "From Idle To Close");
    /// <summary>
    /// A second name for the same hash. It must stay below the field it copies, as static fields
    /// are set in textual order and it would otherwise be 0.
    /// </summary>
    public static readonly int TVWatchIdleToCloseCat = TVWatchIdleCloseCat;
    public static readonly int TVWatchCloseToIdleCat = Animator.Hash(TV + "Transition From Close To Idle");
    public static readonly int CatLift = Animator.Hash(nameof(CatLift));
    public static readonly int CatHold = Animator.Hash(nameof(CatHold));
    public static readonly int CatRelease = Animator.Hash(nameof(CatRelease));
    /// <summary>
    /// A float parameter, not a state: ActorCatLifting sets it.
    /// </summary>
    public static readonly int LiftMotionTime = Animator.Hash(nameof(LiftMotionTime));
}
