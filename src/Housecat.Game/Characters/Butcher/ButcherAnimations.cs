/*
 * Hashes the butcher's state names once, so that his chores can hand Play a ready int. Where
 * nameof supplies the text, the field must be spelled as the state is, since renaming it changes
 * the hash.
 */
using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Characters.Butcher;

/// <summary>The states of the butcher's animator.</summary>
public static class ButcherAnimations
{
    public static readonly int SharpingKnife = Animator.Hash(nameof(SharpingKnife));
    public static readonly int SharpingKnifeComplete = Animator.Hash(nameof(SharpingKnifeComplete));
    public static readonly int CleaningTable = Animator.Hash(nameof(CleaningTable));
    /// <summary>
    /// The state's name holds a space, which no identifier can, so it is written out.
    /// </summary>
    public static readonly int CleaningTable2 = Animator.Hash("CleaningTable 2");
    public static readonly int StudingPicture = Animator.Hash(nameof(StudingPicture));
    public static readonly int EatingMeat = Animator.Hash(nameof(EatingMeat));
    public static readonly int Sweeting = Animator.Hash(nameof(Sweeting));
}
