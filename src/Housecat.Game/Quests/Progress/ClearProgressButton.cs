using Housecat.Game.Props.CatHoles;

namespace Housecat.Game.Quests.Progress;

/// <summary>Held, it erases every stored setting, the progress among them, and quits.</summary>
public sealed class ClearProgressButton : HoldAction
{
    protected override void OnHeld()
    {
        Settings.Erase();
        Application.Quit();
    }
}
