using Housecat.Engine.UI;

namespace Housecat.Game.Hud;

internal static class UiGroups
{
    /// <summary>Opaque and usable, or neither.</summary>
    public static void SetShown(this UiGroup group, bool isShown) =>
        (group.Alpha, group.Interactable, group.BlocksPointer) = (isShown ? 1f : 0f, isShown, isShown);
}
