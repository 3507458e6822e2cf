using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Characters.Granny.Lifting;

// The parts of a cuddle. A plan repeats each until its effect holds, and that is what keeps the driver going.

public sealed class CatLift : OneStepAction
{
    protected override void OnActionBegin() => Module<CatLiftDriver>().Lift();
}

public sealed class CatHold : OneStepAction
{
    protected override void OnActionBegin() => Module<CatLiftDriver>().Hold();
}

public sealed class CatRelease : OneStepAction
{
    protected override void OnActionBegin() => Module<CatLiftDriver>().Release();
}
