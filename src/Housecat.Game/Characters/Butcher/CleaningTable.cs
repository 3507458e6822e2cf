/*
 * Runs the counter-wiping chore. Prepare brings out the cleaning prop, Work turns him, picks a
 * clip and starts the looping sound, and TidyUp undoes both. The base's Prepare runs first and its
 * TidyUp last, so the chore's own steps nest inside them.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.HeldProps;

namespace Housecat.Game.Characters.Butcher;

/// <summary>Wipes the counter, in one of two ways.</summary>
public sealed class CleaningTable : AbsorbingChore
{
    internal int tableCleaningState;
    internal int tableCleanedState;
    internal float _duration;

    /// <summary>He faces along its forward axis.</summary>
    internal Transform _direction;

    private readonly LoopingSound _wiping = new();

    protected override int DoingState => tableCleaningState;
    protected override int DoneState => tableCleanedState;

    protected override void Prepare()
    {
        base.Prepare();
        Module<CleaningWeapon>().Show();
    }

    protected override IEnumerator<Wait> Work()
    {
        Mover.StopMoving();
        yield return TurnAlong(_direction.Forward);
        // Even odds between the two clips; both are held for the same _duration.
        Play(Random.Chance(0.5f) ? ButcherAnimations.CleaningTable : ButcherAnimations.CleaningTable2);

        // The sound stays at the counter, and does not swing with his head.
        _wiping.Play(Voice.FirstActionSound, Ragdoll.Rig.Head);
        // Has to follow Play, which starts the sound that Instance refers to.
        _wiping.Instance.PlaceAt(Ragdoll.Rig.Head.Position);
        yield return Pause(_duration);
    }

    protected override void TidyUp()
    {
        _wiping.FadeOut();
        Module<CleaningWeapon>().Hide();
        base.TidyUp();
    }

    /// <summary>
    /// Covers an actor who is destroyed in mid-wipe, while the loop still sounds.
    /// </summary>
    protected override void OnDestroy() => _wiping.Stop();
}
