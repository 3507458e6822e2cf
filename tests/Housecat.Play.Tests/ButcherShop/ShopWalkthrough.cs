namespace Housecat.Play.Tests.ButcherShop;

internal sealed partial class ShopWalkthrough(TestGame game) : Walkthrough(game)
{
    public void Leave() => LeaveFor(SceneType.OutsideScene);

    protected override Action? StepFor(QuestTask task) => null;
}
