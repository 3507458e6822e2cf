namespace Housecat.Game.Characters.Anatomy.Actions;

/// <summary>
/// A chore whose clips have the whole body to themselves: the actor looks at nothing else while it lasts.
/// </summary>
public abstract class AbsorbingChore : Chore
{
    protected override void Prepare() => IK.SetGlobalWeight(0f);

    protected override void TidyUp() => RestoreIK();
}
