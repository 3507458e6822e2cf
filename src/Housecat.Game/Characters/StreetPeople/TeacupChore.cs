using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.HeldProps;

namespace Housecat.Game.Characters.StreetPeople;

/// <summary>What the smoker or the tea man does on the spot: one clip, with the cigarette or the cup in hand.</summary>
public abstract class TeacupChore : Chore
{
    protected abstract int State { get; }

    protected override void Prepare()
    {
        if (Module<TeacupWeapon>() is { IsShowed: false } prop)
            prop.Show();
        Play(State);
    }
}
