using Housecat.Engine.Scenes;
using Housecat.Game.Props.Computers.Screens;

namespace Housecat.Game.Props.Computers;

/// <summary>The part of the screen that shows what is on a flash drive.</summary>
public sealed class ComputerDrive : Component
{
    public ScreenElement[] ScreenElements = [];

    /// <summary>Shows the elements of that kind, and only those.</summary>
    public void EnableScreenElement(SpecialsContentType type)
    {
        foreach (var element in ScreenElements)
            Show(element, element.SpecialContentType == type);
    }

    public void DisableScreenElement(SpecialsContentType type)
    {
        foreach (var element in ScreenElements)
            if (element.SpecialContentType == type)
                Show(element, false);
    }

    private static void Show(ScreenElement element, bool isShown) =>
        element.SceneObject.SetActive(element.IsActive = isShown);
}
