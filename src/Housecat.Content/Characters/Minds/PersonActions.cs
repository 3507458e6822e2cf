using Housecat.Engine.Scenes;
using Housecat.Game.Characters.People.Chasing;
using Housecat.Game.Characters.People.Glances;
using Housecat.Game.Characters.People.Recoveries;
using static Housecat.Content.Characters.Minds.PersonFacts;

namespace Housecat.Content.Characters.Minds;

/// <summary>The settings of the reactions that people share. Times are seconds, distances metres.</summary>
internal static class PersonActions
{
    public static PukingFromPoisonAction BeSick(bool standing) =>
        new()
        {
            idleAnimationOnBegin = standing,
            _wasPoisonedState = WasSick,
            _pukeDuration = 1.6f,
        };

    public static AngryAfterPuking BlameTheCat() => new() { _wasPoisonedState = WasSick };

    /// <param name="self">As the cat is told of it: "The butcher".</param>
    /// <param name="givesUpAfter">Seconds.</param>
    public static PunishCatAction Chase(string self, float givesUpAfter) =>
        new()
        {
            catDetectionPovRadius = 3f,
            catPositionOffset = new(0.8f, 0.3f),
            followTimeout = givesUpAfter,
            Hunter = self,
        };

    /// <param name="missile">"salami"</param>
    /// <param name="spin">Radians a second.</param>
    /// <param name="flight">Seconds, however far it goes, so one allowance for its fall fits every throw.</param>
    public static PunishCatDistance Throw(
        WrenchWeapon weapon,
        Transform hand,
        string self,
        string missile,
        float spin,
        float flight
    ) =>
        new()
        {
            _spawnPoint = hand,
            _wrenchWeapon = weapon,
            Hunter = self,
            Missile = missile,
            _throwForce = 1 / flight,
            _offset = Vector3.UnitY * (4.9f * flight * flight),
            _torqueSpeed = spin,
        };

    /// <param name="busy">The blackboard flag that forbids a wave.</param>
    /// <param name="mayLift">Whether to offer the cat a cuddle, half of the times.</param>
    public static LookAtWalkingCatSideAction Greet(Fact busy = default, bool mayLift = false) =>
        new()
        {
            isOnlyWaving = !mayLift,
            busyBlackboardState = busy,
            isHandWavingState = Waving,
            reloadTimer = ReadyToGreet,
            cooldown = new(8f, 14f),
            wavingCooldown = new(12f, 20f),
        };
}
