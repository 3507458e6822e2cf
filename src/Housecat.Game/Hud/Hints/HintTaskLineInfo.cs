using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Hints;

/// <summary>The line on a task panel that tells the colour of its markers.</summary>
public sealed class HintTaskLineInfo : Component
{
    internal Image image;

    public void ActivateLine(Colour colour)
    {
        SceneObject.SetActive(true);
        image.Colour = colour;
    }

    public void HideLine() => SceneObject.SetActive(false);
}
